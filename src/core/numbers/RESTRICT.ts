import { fullText, readNumber } from './decimalText'
import { type Figure, math } from './math'

export const RESTRICT = {
  /** The figure cut toward zero to so many decimals. */
  float(value: Figure, digits = 0): number {
    const number = readNumber(value)
    return Number.isFinite(number) ? new math(number).dp(digits, math.ROUND_DOWN).toNumber() : Number.NaN
  },
  /** A number as it is, or the full text of one that would be written with an exponent. */
  full(value: number | string): number | string {
    return /e/i.test(String(value)) ? fullText(value) : Number(value)
  },
}
