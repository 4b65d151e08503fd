import { plainText, readNumber } from '@/core/numbers/decimalText'
import { getDigit, numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { parseTopDigit } from '@/core/numbers/steps'

/** A figure cut to so many decimals, never rounded up: an order must not ask for more than was entered. */
export const floatByMinDigit = (value: Figure, digits: number): string | 0 =>
  readNumber(value) > 0 ? numRoundToStr(value, '0', digits, true) : 0

/** The decimals of amounts, from the smallest amount that can be ordered. */
export function amountDigits(smallest: Figure): number {
  const text = plainText(smallest) ?? '0'
  return Number(text) >= 1 ? getDigit(text) : parseTopDigit(text)
}
