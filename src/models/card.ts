import type { RoundMode } from '@/core/numbers/decimalText'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'

type Sent = number | string | null

/** The quote card of one product, as every quote channel sends it. */
export type Card = {
  symbol: string
  price?: Sent
  /** What the change is measured against: the first of these that is there and not 0. */
  prev?: Sent
  settle_price_yes?: Sent
  close?: Sent
  volume?: number
  /** Changes in percent. */
  one_hour_percentage?: number
  eight_hour_percentage?: number
  seven_day_percentage?: number
  thirty_day_percentage?: number
  /** Seconds. */
  now?: number
}

/** The card's price and change as they are shown: "+1.20%", "-1.23%", and "0.00%" for none. */
export function cardFigures(card: Card, digits: Figure, mode: RoundMode = 'TRUNC') {
  const price = decimalOf(card.price)
  const candidates = [card.prev, card.settle_price_yes, card.close].map(decimalOf)
  const reference = candidates.find((candidate) => !candidate.isZero()) ?? decimalOf(0)
  const isUp = price.gt(reference)
  const change = reference.isZero() ? reference : price.minus(reference).times(100).div(reference)
  const shown = (figure: Figure, places: Figure) => numRoundToStr(figure, '0', places, false, false, mode)
  return { price: shown(price, digits), isUp, rate: `${isUp ? '+' : ''}${shown(change, 2)}%` }
}
