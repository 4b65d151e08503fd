import { when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useContext, useEffect } from 'react'
import { PANEL_PAGES } from '@/core/PageView'
import { RouteContext } from '@/navigation/route/RouteContext'
import { useTradeMode } from '../shared/TradeMode'
import { orderSheets } from './lazySheets'
import { Modal } from './panels/Panel'
import { PositionSheet } from './positions/PositionSheet'

const hidingRoutes = ['loginPage', 'forgetPage', 'registerPage', 'twitterOauth', 'transferPage']

/**
 * Hides the panel for sign-in and transfers, and shows it again if the previous page asked for that. It waits
 * for a page that allows the panel: a transfer may lead on to a history or a deposit first.
 */
function usePanelRoutes(panel: Modal) {
  const { route } = useContext(RouteContext)
  useEffect(() => {
    if (hidingRoutes.includes(route)) panel.setVisible(false)
    if (!PANEL_PAGES.includes(route) || !panel.prevVisible) return undefined
    // Whoever comes back at once meets the panel on its way out.
    return when(
      () => !panel.visible,
      () => {
        panel.setVisible(true)
        panel.setPrevVisible(false)
      },
    )
  }, [route, panel])
}

/**
 * The trade panel's content: the positions, or the order sheet of its kind of product, remounted each time.
 */
export const ProductSheetSwitch = observer(() => {
  const { Panel, isDemo } = useTradeMode()
  usePanelRoutes(Panel)
  const { funcType, panelType, visible } = Panel
  if (funcType === Modal.FUNC_POSITION) return <PositionSheet />
  if (!visible || panelType === null) return null
  // The other kinds have no demo mode.
  if (isDemo && panelType !== Modal.TYPE_MARGIN) return null
  const OrderSheet = orderSheets[panelType]
  return OrderSheet ? <OrderSheet /> : null
})
