/*
 * Turns a ticket and the terms into one plain order object, reading the ticket's values as they
 * are at the call and changing nothing in it.
 */
import { getIdentity } from '@/core/net/getIdentity'
import { getFullNum } from '@/core/numbers/format'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Terms } from '../terms'
import type { Modal } from './Modal'
import { MARKET } from './orderTypes'

/** The body of an order. Names, values and order are as the server wants them: "Android" from every platform. */
export function orderFields(ticket: Modal, { isSimulated, tradeType }: Terms) {
  // A cross order goes out with both ratios at 0. Otherwise the loss is always sent as negative,
  // so 0.5 and -0.5 both become -0.5, while the profit ratio keeps its sign.
  const isCross = ticket.tradeType === TRADE_TYPE_CROSS
  return {
    identity: getIdentity(16),
    tradeType: isSimulated ? tradeType : ticket.tradeType,
    leverType: 2,
    source: '下单',
    commodity: ticket.id,
    contract: ticket.code,
    isBuy: ticket.isBuy,
    margin: ticket.margin,
    lever: ticket.lever,
    price: ticket.orderType === MARKET ? 0 : ticket.targetPrice,
    defer: !isSimulated && ticket.defer,
    deferFee: ticket.deferFee,
    serviceCharge: ticket.charge,
    eagleDeduction: 0,
    volume: getFullNum(ticket.amount),
    moneyType: 0,
    platform: 'Android',
    currency: 'USDT',
    stopProfit: isCross ? 0 : ticket.stopProfit,
    stopLoss: isCross ? 0 : -Math.abs(ticket.stopLoss),
  }
}
