import { haptics } from '@/platform/haptics'
import { isFormHeld } from '@/trade/shared/tradeKinds'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { type BookSource, bookText } from './BookSource'

/** Puts a level's price into the order form, but never under an order that waits for its confirmation. */
export function syncLimitPrice(source: BookSource, price: string) {
  const { panel, chart, panelFunction } = source.panel
  const isOnForm = Panel.funcType === Modal.FUNC_TRADE && panelFunction === TicketPanel.PANEL_TRADE
  if (panel !== chart || !isOnForm || isFormHeld(source.panel)) return
  if (source.takePrice(bookText(price, source.priceDigit(), false))) haptics.tap()
}
