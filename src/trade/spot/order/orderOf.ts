import { Core } from '@/core/Core'
import { reloadBalances } from '@/models/spot/account'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { type Order, outcomeLog } from '../../shared/sendOrder'

/** The order that a ticket holds. Accepted, the ticket clears its amount and total itself. */
export function orderOf(ticket: Ticket): Order<string | undefined> {
  const { order, hasLivePrices } = Core.Launcher.spot
  return {
    price: ticket.showPrice,
    amount: ticket.amount,
    isPriceOld: ticket.isMarketPrice && !hasLivePrices,
    send: () => ticket.setOrder(),
    messageOf: (message) => message,
    follow: () => order.takeChange(),
    reload: () => Promise.all([order.load(), reloadBalances()]),
    empty: () => ticket.reset(),
    log: outcomeLog('spotTrade'),
  }
}
