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
 * A result of double arithmetic, cut toward zero; nothing where its error could reach over a step, so that decimals
 * must settle it. `size` is that of the largest term in it. For figures that change with every quote.
 */
export function cutIfClear(value: number, digits: number, size = Math.abs(value)): number | undefined {
  const step = 10 ** digits
  const steps = value * step
  const isClear = size * step < mostSteps && Math.abs(steps - Math.round(steps)) > size * step * 1e-14
  return isClear ? Math.trunc(steps) / step || 0 : undefined
}

/** A product's share, cut toward zero. */
export function cutShare(factors: number[], whole: number, digits: number): number {
  let product = 1
  for (const factor of factors) product *= factor
  if (!product) return 0
  return (
    cutIfClear(product / (whole || 1), digits) ??
    cut(factors.reduce((result, factor) => result.times(factor), new math(1)).div(divisor(whole)), digits)
  )
}
