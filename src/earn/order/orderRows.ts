/*
 * Turns an order into titled rows of finished text for OrderPage to draw. Amounts are written in
 * full, dates and rates are formatted, and titles are translated. The detail and the confirmation
 * get their lists from the same call, so the number and the type read alike on both.
 */
import type { TFunction } from 'i18next'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { dateConvertWithFormat } from '@/core/time/dateHelpers'
import { ASSETS_EARN_DETAIL_FLAT_LIST_ITEM_TYPE } from '../Assets'
import { isFixedTerm, termKey } from '../earnConstants'
import { orderAprText } from '../orderAprText'

export type OrderRow = { type: string; title: string; text: string }

const { COPYBOARD, TITLE_LIST } = ASSETS_EARN_DETAIL_FLAT_LIST_ITEM_TYPE

const inFull = (value: Figure) => figure(value, { commas: false })
/**
 * An unset time, a time of 0 and an empty result of the formatting all give the dashes.
 */
const dayText = (time?: number) => (time && dateConvertWithFormat(time)) || '--'

/** What the detail tells of an order, and what the confirmation of its redemption repeats. */
export function orderRows(order: EarnOrder, t: TFunction) {
  const row = (name: string, text: string, type: string = TITLE_LIST): OrderRow => ({
    type,
    title: t(`assets.earn.detail.${name}`),
    text,
  })
  const number = row('orderNumber', String(order.id), COPYBOARD)
  const term = row('type', t(termKey(order)))
  // The total is added as decimals, so 0.1 and 0.0000002 make exactly 0.1000002. The duration row
  // exists for fixed terms only, and a rate of 0 leaves its text empty.
  return {
    detail: [
      number,
      row('total', inFull(decimalOf(order.historyInterest).plus(order.purchasedAmount))),
      ...(isFixedTerm(order) ? [row('duration', order.period ? `${order.period} Days` : '')] : []),
      row('subscribedAmount', inFull(order.purchasedAmount)),
      row('accruedInterest', inFull(order.historyInterest)),
      row('subscriptionDate', dayText(order.purchasedTime)),
      row('endTime', dayText(order.endTime)),
      term,
      row('apr', order.apr ? orderAprText(order.apr) : ''),
    ],
    confirmation: [number, term],
  }
}
