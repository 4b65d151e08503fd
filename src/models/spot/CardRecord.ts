import { numRoundToStr } from '@/core/numbers/format'
import { math } from '@/core/numbers/math'

/** The quote card of one pair as the channel sends it. */
export type CardRecord = {
  symbol: string
  price: number
  /** What the change is measured against: the first of these that is there and not 0. */
  prev?: number
  settle_price_yes?: number
  close?: number
  volume?: number
  /** Changes in percent. */
  one_hour_percentage?: number
  eight_hour_percentage?: number
  seven_day_percentage?: number
  thirty_day_percentage?: number
}

export const referenceOf = ({ prev, settle_price_yes, close }: CardRecord) =>
  Number(prev || settle_price_yes || close || 0)

/** The card's price rounded as it is shown. */
export const shownPrice = ({ price }: CardRecord, digits: number) =>
  numRoundToStr(price, '0', digits, false, false, 'ROUND')

/** The card's change, such as "+1.26%", "-0.50%" or "0.00%". */
export function rateOf(record: CardRecord) {
  const reference = referenceOf(record)
  const change = reference ? new math(record.price).minus(reference).div(reference).times(100) : 0
  return `${record.price > reference ? '+' : ''}${numRoundToStr(change, '0', 2, false, false, 'ROUND')}%`
}
