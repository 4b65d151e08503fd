import { fullText, readNumber } from './decimalText'
import { type Figure, math } from './math'

export type StepMode = 'trunc' | 'ceil' | 'floor' | 'round'

const modes = {
  trunc: math.ROUND_DOWN,
  ceil: math.ROUND_CEIL,
  floor: math.ROUND_FLOOR,
  round: math.ROUND_HALF_CEIL,
} as const

/** The place of a figure's leading digit after the point: 2 for 0.05, 0 for 5, -2 for 123.4. */
export function parseTopDigit(value: Figure): number {
  const size = Math.abs(readNumber(value))
  if (!Number.isFinite(size) || size === 0) return 0
  return -(new math(size).e ?? 0) || 0
}

/** Ten to the power of minus the digits, as text: 2 gives "0.01", -3 gives "1000". */
export function toDigit(digits: Figure): string {
  const exponent = Math.trunc(readNumber(digits)) || 0
  return exponent > 0 ? `0.${'0'.repeat(exponent - 1)}1` : `1${'0'.repeat(-exponent)}`
}

/** The figure snapped to a whole multiple of a step. */
export function parseStep(value: Figure, step: Figure, mode: StepMode = 'trunc'): number {
  const [number, size] = [readNumber(value), readNumber(step)]
  if (!Number.isFinite(number) || !Number.isFinite(size) || size === 0) return 0
  return new math(number).div(size).dp(0, modes[mode]).times(size).toNumber() || 0
}

/**
 * The coarse and the fine step of an order form's field, for its maximum value. A leading digit of 5 or more
 * counts as the next power of ten.
 */
export function getMaxPrecisionRange(maximum: Figure, threshold: Figure = 0): [string, string] {
  const text = fullText(String(maximum ?? 0))
  const leading = text.replace('.', '').replace(/^[-0]+/, '')[0] ?? ''
  const top = parseTopDigit(text) - (leading >= '5' ? 1 : 0)
  const unit = new math(toDigit(top))
  const fine = top >= (readNumber(threshold) || 0) ? 0.1 : 0.01
  return [unit.times(0.1).toFixed(), unit.times(fine).toFixed()]
}

/** The same for the width of a price range. */
export function getPricePrecisionRange(low: Figure, high: Figure, threshold: Figure = 0): [string, string] {
  const [from, to] = [new math(low ?? 0), new math(high ?? 0)]
  return getMaxPrecisionRange(math.max(from, to).minus(from), threshold)
}
