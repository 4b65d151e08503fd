import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'

/** A divisor; there is always one, so a missing figure divides by 1. */
export function divisor(value: Figure): Decimal {
  const figure = decimalOf(value)
  return figure.isZero() ? new math(1) : figure
}

/** Cut toward zero: no cent is ever shown or sent that isn't there. */
export const cut = (value: Decimal, digits: number): number =>
  value.dp(digits, math.ROUND_DOWN).toNumber() || 0

export const sum = <Item>(list: Item[], figureOf: (item: Item) => Figure): Decimal =>
  list.reduce((total, item) => total.plus(decimalOf(figureOf(item))), new math(0))

const mostSteps = 2 ** 50

/**
 * A product's share, cut toward zero, for figures that change with every quote. Doubles settle it, unless their
 * error could reach over a step: then decimals do.
 */
export function cutShare(factors: number[], whole: number, digits: number): number {
  const step = 10 ** digits
  const steps = (factors.reduce((product, factor) => product * factor, 1) / (whole || 1)) * step
  const size = Math.abs(steps)
  const isClear = size < mostSteps && Math.abs(size - Math.round(size)) > size * 1e-14
  if (isClear) return Math.trunc(steps) / step || 0
  const product = factors.reduce((result, factor) => result.times(factor), new math(1))
  return cut(product.div(divisor(whole)), digits)
}
