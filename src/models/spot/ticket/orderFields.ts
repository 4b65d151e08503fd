/*
 * Turns a ticket's state into the fields of an order request, translating the ticket's own order
 * type into the request's constants.
 */
import { getIdentity } from '@/core/net/getIdentity'
import { plainText } from '@/core/numbers/decimalText'
import { SPOT_LIMIT, SPOT_MARKET } from '@/core/trading/commodities'
import { floatByMinDigit } from './cutting'
import type { Modal } from './Modal'

/** The body of the order that a ticket holds. */
export function orderFields(ticket: Modal) {
  const { crypto, currency, isBuy, isMarketPrice } = ticket
  // A purchase spends the quote coin, so the source and destination coins swap with the side.
  // Volume and total are truncated, so neither exceeds what was entered.
  return {
    identity: getIdentity(16),
    commodity: ticket.id,
    buy: isBuy,
    type: isMarketPrice ? SPOT_MARKET : SPOT_LIMIT,
    srcCurrency: isBuy ? currency : crypto,
    desCurrency: isBuy ? crypto : currency,
    price: isMarketPrice ? '0' : plainText(ticket.targetPrice),
    volume: floatByMinDigit(ticket.amount, ticket.volumeMinDigit),
    totalAmount: floatByMinDigit(ticket.total, ticket.currencyDigit),
    platform: 'app',
    chargeEagle: 0,
  }
}
