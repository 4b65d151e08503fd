import { cutText } from '@/core/numbers/cut'
import { plainText, readNumber } from '@/core/numbers/decimalText'
import { getDigit } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { parseTopDigit } from '@/core/numbers/steps'

/** An entered figure truncated to `digits` decimals; 0 for anything that is not above zero. */
export const floatByMinDigit = (value: Figure, digits: number): string | 0 =>
  readNumber(value) > 0 ? cutText(value, digits) : 0

/** The decimals of amounts, from the smallest amount that can be ordered. */
export function amountDigits(smallest: Figure): number {
  const text = plainText(smallest) ?? '0'
  return Number(text) >= 1 ? getDigit(text) : parseTopDigit(text)
}
