import { decimalOf, type Figure } from '@/core/numbers/math'

export const OPEN = -1
export const WON = 1
const LOST = 0

/** What settles a bet: its side, the price it was placed at, and the last digits it names, joined by ",". */
type Wager = { buy: boolean; price: Figure; digits?: string | null }

/** A bet on all ten digits counts as having none: plain bets are sent that way. */
const namedDigits = (digits?: string | null) => {
  const named = new Set(digits?.match(/\d/g))
  return named.size < 10 ? named : new Set<string>()
}

/** How a bet ends at a round's end price. An unmoved price loses either way. */
export function resultOf({ buy, price, digits }: Wager, endPrice: number | string): typeof WON | typeof LOST {
  const named = namedDigits(digits)
  const [start, end] = [decimalOf(price), decimalOf(endPrice)]
  const isWon = named.size ? named.has(String(endPrice).slice(-1)) : buy ? start.lt(end) : end.lt(start)
  return isWon ? WON : LOST
}

type Identity = { createTime: number; amount: number; buy: boolean }

/** A unique key for a bet in the server's responses. */
export const betKey = (id: number | string | null, price: Figure, { createTime, amount, buy }: Identity) =>
  [id, createTime, price, amount, Number(buy)].join('_')
