import { useContext, useEffect } from 'react'
import { RouteContext } from '@/navigation/route/RouteContext'
import type { Modal } from './panels/Panel'

const hidingRoutes = ['loginPage', 'forgetPage', 'registerPage', 'twitterOauth', 'transferPage']

/** Hides the panel for signing in and for a transfer, and brings it back where the page that left asked for that. */
export function usePanelRoutes(panel: Modal) {
  const { route } = useContext(RouteContext)
  useEffect(() => {
    if (hidingRoutes.includes(route)) panel.setVisible(false)
    else if (panel.prevVisible && !panel.visible) {
      panel.setVisible(true)
      panel.setPrevVisible(false)
    }
  }, [route, panel])
}
