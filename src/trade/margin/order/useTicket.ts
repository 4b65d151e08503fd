import { type TradeMode, useTradeMode } from '../../shared/TradeMode'
import { SheetSettings } from '../../sheet/stores/SheetSettings'
import { OrderSize } from './OrderSize'

/** The ticket of the sheet's product. The engine replaces its tickets, so don't store the result. */
export function currentTicket({ engine, MarginPanel }: TradeMode) {
  const ticket = engine.trade.store[MarginPanel.panel ?? '']
  return { ticket, size: ticket && new OrderSize(ticket, engine, SheetSettings.isContractOrderMargin) }
}

export const useTicket = () => currentTicket(useTradeMode())
