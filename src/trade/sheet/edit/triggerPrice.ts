import { type Decimal, type Figure, math } from '@/core/numbers/math'

/** Whether the initial data holds trigger prices or amounts of profit and loss. */
export const BASE = { PRICE: 'PRICE', PNL: 'PNL' } as const
/** The price that a trigger watches. */
export const PRICE = { LAST: 'LAST', MARK: 'MARK' } as const
/** What a P&L field shows; the values are the labels. */
export const UNIT = { RATE: '%', USDT: 'USDT' } as const

export type Base = (typeof BASE)[keyof typeof BASE]
export type PriceType = (typeof PRICE)[keyof typeof PRICE]
export type Unit = (typeof UNIT)[keyof typeof UNIT]

// Results are truncated later, and after a repeating quotient 10 would become 9.99. So calculate with extra
// digits, and round the result.
const PreciseNumber = math.clone({ DECIMAL_PLACES: 50, EXPONENTIAL_AT: 1e9, STRICT: false })
const asPrice = (value: Decimal) => new math(value.dp(30, math.ROUND_HALF_UP).toFixed())
const asPnl = (value: Decimal) => new math(value.dp(12, math.ROUND_HALF_UP).toFixed())

function precise(value: Figure): Decimal {
  const decimal = new PreciseNumber(String(value ?? 0))
  return decimal.isFinite() ? decimal : new PreciseNumber(0)
}

const zero = new math(0)
const signOf = (isBuy?: boolean) => (isBuy ? 1 : -1)

/** A perpetual position's size is its amount in coins, a margin position's its value in USDT. */
function pnlAt(entry: Decimal, size: Decimal, price: Decimal, isBuy?: boolean, isPerp?: boolean) {
  const gain = price.minus(entry).times(size).times(signOf(isBuy))
  if (isPerp) return gain
  return entry.isZero() ? precise(0) : gain.div(entry)
}

function priceAt(entry: Decimal, size: Decimal, pnl: Decimal, isBuy?: boolean, isPerp?: boolean) {
  if (size.isZero()) return zero
  const move = pnl.times(signOf(isBuy)).times(isPerp ? 1 : entry)
  return asPrice(entry.plus(move.div(size)))
}

/** The profit or loss in USDT at a trigger price. */
export function getTriggerPriceToPnl(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  triggerPrice: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  return asPnl(
    pnlAt(precise(entryPrice), precise(totalOrPositionAmount), precise(triggerPrice), isBuy, isPerp),
  )
}

/** The profit or loss at a trigger price, in percent of the margin. */
export function getTriggerPriceToPnlRate(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  margin: Figure,
  triggerPrice: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  if (precise(margin).isZero()) return zero
  const pnl = pnlAt(precise(entryPrice), precise(totalOrPositionAmount), precise(triggerPrice), isBuy, isPerp)
  return asPnl(pnl.times(100).div(precise(margin)))
}

/** The price at which the position's profit is the given amount of USDT. */
export function getPnlToTriggerPrice(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  pnl: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  return priceAt(precise(entryPrice), precise(totalOrPositionAmount), precise(pnl), isBuy, isPerp)
}

/** The price at which the position's profit is the given percentage of its margin. */
export function getPnlRateToTriggerPrice(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  margin: Figure,
  pnlRate: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  if (!isPerp && precise(margin).isZero()) return zero
  const pnl = precise(pnlRate).times(precise(margin)).div(100)
  return priceAt(precise(entryPrice), precise(totalOrPositionAmount), pnl, isBuy, isPerp)
}
