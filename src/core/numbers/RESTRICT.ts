import { cut } from './cut'
import { fullText, readNumber } from './decimalText'
import type { Figure } from './math'

export const RESTRICT = {
  /** The figure truncated toward zero to `digits` decimals; NaN for a non-number. */
  float(value: Figure, digits = 0): number {
    const number = readNumber(value)
    return Number.isFinite(number) ? cut(number, digits) : Number.NaN
  },
  /** A number as it is, or the full text of one that would be written with an exponent. */
  full(value: number | string): number | string {
    return /e/i.test(String(value)) ? fullText(value) : Number(value)
  },
}
