import { math } from './math'

// Sums and products that are exact in their decimals, for figures that change with every quote. Whole numbers settle
// most of them many times faster than the decimal library, which takes the rest.

/** Below it a figure times a power of ten rounds to the right whole number. */
const mostSteps = 2 ** 50
/** The last power of ten that a double holds exactly. */
const mostDecimals = 22

/** Too many for any sum where the figure is written with an exponent. */
function decimalsOf(value: number) {
  const text = String(value)
  if (text.includes('e')) return Infinity
  const point = text.indexOf('.')
  return point < 0 ? 0 : text.length - point - 1
}

/** 0.1 times 3 is 0.3. */
export function exactProduct(left: number, right: number): number {
  const leftDecimals = decimalsOf(left)
  const rightDecimals = decimalsOf(right)
  const steps = Math.round(left * 10 ** leftDecimals) * Math.round(right * 10 ** rightDecimals)
  const decimals = leftDecimals + rightDecimals
  if (decimals <= mostDecimals && Math.abs(steps) < mostSteps) return steps / Number(`1e${decimals}`)
  return new math(left).times(right).toNumber()
}

/** 0.3 less 0.1 is 0.2. */
export function exactDifference(left: number, right: number): number {
  const decimals = Math.max(decimalsOf(left), decimalsOf(right))
  const step = Number(`1e${decimals}`)
  if (decimals <= mostDecimals && (Math.abs(left) + Math.abs(right)) * step < mostSteps)
    return (Math.round(left * step) - Math.round(right * step)) / step
  return new math(left).minus(right).toNumber()
}
