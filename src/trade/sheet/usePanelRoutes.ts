import { useContext, useEffect } from 'react'
import { PANEL_PAGES } from '@/core/PageView'
import { RouteContext } from '@/navigation/route/RouteContext'
import type { Modal } from './panels/Panel'

const hidingRoutes = ['loginPage', 'forgetPage', 'registerPage', 'twitterOauth', 'transferPage']

/**
 * Hides the panel for sign-in and transfers, and shows it again if the previous page asked for that. It waits
 * for a page that allows the panel: a transfer may lead on to a history or a deposit first.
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
