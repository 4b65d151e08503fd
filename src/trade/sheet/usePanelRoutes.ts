import { useContext, useEffect } from 'react'
import { PANEL_PAGES } from '@/core/PageView'
import { RouteContext } from '@/navigation/route/RouteContext'
import type { Modal } from './panels/Panel'

const hidingRoutes = ['loginPage', 'forgetPage', 'registerPage', 'twitterOauth', 'transferPage']

/**
 * Hides the panel for signing in and for a transfer, and brings it back where the page that left asked for that. It
 * waits for a page that shows the panel: a transfer may lead on to a history or a deposit first.
 */
export function usePanelRoutes(panel: Modal) {
  const { route } = useContext(RouteContext)
  useEffect(() => {
    if (hidingRoutes.includes(route)) panel.setVisible(false)
    else if (PANEL_PAGES.includes(route) && panel.prevVisible && !panel.visible) {
      panel.setVisible(true)
      panel.setPrevVisible(false)
    }
  }, [route, panel])
}
