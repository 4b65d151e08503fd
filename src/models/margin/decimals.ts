import { cut } from '@/core/numbers/cut'
import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'

/** The figure as a divisor: 1 when it is missing or 0. */
export function divisor(value: Figure): Decimal {
  const figure = decimalOf(value)
  return figure.isZero() ? new math(1) : figure
}

export const sum = <Item>(list: Item[], figureOf: (item: Item) => Figure): Decimal =>
  list.reduce((total, item) => total.plus(decimalOf(figureOf(item))), new math(0))

const maxSteps = 2 ** 50

/**
 * Cuts a result of fast `number` arithmetic, for figures that change with every quote. Undefined when its rounding
 * error could change the last digit: the caller must then use decimals. `size` is the largest term of the calculation.
 */
export function cutIfClear(value: number, digits: number, size = Math.abs(value)): number | undefined {
  const step = 10 ** digits
  const steps = value * step
  const isClear = size * step < maxSteps && Math.abs(steps - Math.round(steps)) > size * step * 1e-14
  return isClear ? Math.trunc(steps) / step || 0 : undefined
}

/** The factors multiplied, divided by `whole`, and cut toward zero. */
export function cutShare(factors: number[], whole: number, digits: number): number {
  let product = 1
  for (const factor of factors) product *= factor
  if (!product) return 0
  return (
    cutIfClear(product / (whole || 1), digits) ??
    cut(factors.reduce((result, factor) => result.times(factor), new math(1)).div(divisor(whole)), digits)
  )
}
