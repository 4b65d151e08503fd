import type { Reply } from '@/core/net/answers'
import { decimalOf } from '@/core/numbers/math'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { type Order, outcomeLog } from '../../shared/sendOrder'
import { reloadAccount } from '../reloadAccount'

/** The order that a checked ticket holds. */
export function orderOf(ticket: Ticket, engine: MarginEngine): Order<Reply> {
  // The field holds the amount as typed, and the server rejects "12." and ".5".
  if (/^\.|\.$/.test(String(ticket.amount))) ticket.setAmount(decimalOf(ticket.amount).toFixed())
  const isMarket = ticket.orderType === MARKET
  return {
    price: isMarket ? ticket.price : ticket.targetPrice,
    amount: ticket.amount,
    isPriceOld: isMarket && !engine.hasLivePrices,
    keepsFigures: true,
    send: () => ticket.order(),
    messageOf: ({ message }) => message,
    // The margin has left the free money; until the position is listed, the account would look poorer.
    follow: () => engine.position.refresh(),
    reload: () => reloadAccount(engine),
    empty: () => ticket.empty(),
    log: outcomeLog('marginTrade'),
  }
}
