import { math } from './math'

// Exact decimal arithmetic for figures that change with every quote. Integer maths handles most cases many
// times faster than the decimal library, which is the fallback.

/** Below this limit, a figure times a power of ten rounds to the correct integer. */
const maxSteps = 2 ** 50
/** The largest power of ten that a double holds exactly. */
const maxDecimals = 22

/** Infinity for a number that is written with an exponent, which forces the fallback. */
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
  if (decimals <= maxDecimals && Math.abs(steps) < maxSteps) return steps / Number(`1e${decimals}`)
  return new math(left).times(right).toNumber()
}

/** 0.3 minus 0.1 is 0.2. */
export function exactDifference(left: number, right: number): number {
  const decimals = Math.max(decimalsOf(left), decimalsOf(right))
  const step = Number(`1e${decimals}`)
  if (decimals <= maxDecimals && (Math.abs(left) + Math.abs(right)) * step < maxSteps)
    return (Math.round(left * step) - Math.round(right * step)) / step
  return new math(left).minus(right).toNumber()
}
