import * as is from '@/core/net/answers'
import type { RoundMode } from '@/core/numbers/decimalText'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'

type Sent = number | string | null

/** The quote card of one product, as every quote channel sends it. */
export type Card = {
  symbol: string
  price?: Sent
  /** The reference price for the change: the first of these that is present and not 0. */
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

const [amount, number] = [is.maybe(is.figure), is.maybe(is.number)]
const cardShape = is.record({
  symbol: is.key,
  price: is.where(is.figure, (price) => Number(price) >= 0),
  prev: amount,
  settle_price_yes: amount,
  close: amount,
  max: amount,
  min: amount,
  volume: number,
  one_hour_percentage: number,
  eight_hour_percentage: number,
  seven_day_percentage: number,
  thirty_day_percentage: number,
  now: is.maybe(is.where(is.number, (seconds) => seconds > 0)),
})

/**
 * Parses a card frame. Undefined for one without a price, which would put a price of 0 into the order form.
 */
export function readCard(text = ''): Card | undefined {
  try {
    return is.read(cardShape, JSON.parse(text))
  } catch {
    return undefined
  }
}

/** The card's price and change as they are shown: "+1.20%", "-1.23%", and "0.00%" for none. */
export function cardFigures(card: Card, digits: Figure, mode: RoundMode = 'TRUNC') {
  const price = decimalOf(card.price)
  const candidates = [card.prev, card.settle_price_yes, card.close].map(decimalOf)
  const reference = candidates.find((candidate) => !candidate.isZero()) ?? decimalOf(0)
  const isUp = price.gt(reference)
  const change = reference.isZero() ? reference : price.minus(reference).times(100).div(reference)
  const shown = (value: Figure, places: Figure) =>
    figure(value, { digits: Number(places ?? 0), round: mode, commas: false, missing: 0 })
  return { price: shown(price, digits), isUp, rate: `${isUp ? '+' : ''}${shown(change, 2)}%` }
}
