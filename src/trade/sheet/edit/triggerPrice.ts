import { type Decimal, type Figure, math } from '@/core/numbers/math'

/** What a caller's opening data holds: trigger prices, or amounts of profit and loss. */
export const BASE = { PRICE: 'PRICE', PNL: 'PNL' } as const
/** The price that a trigger watches. */
export const PRICE = { LAST: 'LAST', MARK: 'MARK' } as const
/** What a P&L field shows; the values are the labels. */
export const UNIT = { RATE: '%', USDT: 'USDT' } as const

export type Base = (typeof BASE)[keyof typeof BASE]
export type PriceType = (typeof PRICE)[keyof typeof PRICE]
export type Unit = (typeof UNIT)[keyof typeof UNIT]

// Results get cut toward zero, and after a quotient that never ends 10 would come out as 9.99. So the work is done
// with more digits than a result keeps, and the result is rounded.
const Wide = math.clone({ DECIMAL_PLACES: 50, EXPONENTIAL_AT: 1e9, STRICT: false })
const asPrice = (value: Decimal) => new math(value.dp(30, math.ROUND_HALF_UP).toFixed())
const asPnl = (value: Decimal) => new math(value.dp(12, math.ROUND_HALF_UP).toFixed())

function wide(value: Figure): Decimal {
  const decimal = new Wide(String(value ?? 0))
  return decimal.isFinite() ? decimal : new Wide(0)
}

const zero = new math(0)
const signOf = (isBuy?: boolean) => (isBuy ? 1 : -1)

/** A perpetual position's size is its amount in coins, a margin position's its value in USDT. */
function pnlAt(entry: Decimal, size: Decimal, price: Decimal, isBuy?: boolean, isPerp?: boolean) {
  const gain = price.minus(entry).times(size).times(signOf(isBuy))
  if (isPerp) return gain
  return entry.isZero() ? wide(0) : gain.div(entry)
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
  return asPnl(pnlAt(wide(entryPrice), wide(totalOrPositionAmount), wide(triggerPrice), isBuy, isPerp))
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
  if (wide(margin).isZero()) return zero
  const pnl = pnlAt(wide(entryPrice), wide(totalOrPositionAmount), wide(triggerPrice), isBuy, isPerp)
  return asPnl(pnl.times(100).div(wide(margin)))
}

/** The price at which the position makes so many USDT. */
export function getPnlToTriggerPrice(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  pnl: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  return priceAt(wide(entryPrice), wide(totalOrPositionAmount), wide(pnl), isBuy, isPerp)
}

/** The price at which the position makes so many percent of its margin. */
export function getPnlRateToTriggerPrice(
  entryPrice: Figure,
  totalOrPositionAmount: Figure,
  margin: Figure,
  pnlRate: Figure,
  isBuy?: boolean,
  isPerp = false,
): Decimal {
  if (!isPerp && wide(margin).isZero()) return zero
  const pnl = wide(pnlRate).times(wide(margin)).div(100)
  return priceAt(wide(entryPrice), wide(totalOrPositionAmount), pnl, isBuy, isPerp)
}
