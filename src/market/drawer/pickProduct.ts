import { Core } from '@/core/Core'
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import { liveMode } from '@/trade/shared/TradeMode'
import { Binary } from '@/trade/sheet/panels/BinaryPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { followInOrderForm } from '../list/openProduct'
import { products } from '../list/productKinds'

/**
 * Applies a product picked in the market drawer: to the order sheet that opened the drawer, or as a page over
 * `route`.
 */
export function pickProduct(kind: Kind, code: string, route: string, mode = liveMode) {
  const { Panel, MarginPanel, SheetPosition } = mode
  const { page, type, tab } = products[kind]
  const panel = kind === 'margin' ? MarginPanel : products[kind].product
  SheetPosition.keepFocusOn(code)
  if (panel.chart === code) {
    if (Panel.isFormOpen) panel.setPanel(code)
    Panel.setProduct(type)
    return
  }
  const question = kind === 'binary' ? Binary.PANEL_CONFIRMATION : TicketPanel.PANEL_CONFIRM
  const isAsking = panel.panelFunction === question
  if (Panel.panelType !== type || (panel.panel !== code && isAsking))
    panel.setPanelFunction(TicketPanel.PANEL_TRADE)
  // The order form of the new pair keeps the side that the user had chosen.
  if (kind === 'spot') Core.Launcher.spot.trade.store[code]?.changeDirect(SpotPanel.isBuy)
  followInOrderForm(kind, code)
  if (Panel.switchDrawerSource !== Modal.FROM_PAGE_TITLE && !Panel.locked) {
    panel.setPanel(code)
    Panel.setProduct(type)
    return
  }
  const isOtherProduct = route !== page && Object.values(products).some((product) => product.page === route)
  const open = isOtherProduct ? navigator.replace : navigator.navigate
  open(page, { ...tab, panel: code })
}
