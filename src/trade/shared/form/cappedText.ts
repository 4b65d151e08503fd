import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

/** Cleans a typed number and limits it to the cap, if there is one. A text with two decimal points gives undefined. */
export function cappedText(typed: string, digits: number, cap?: Figure) {
  const text = typedDecimal(typed, digits)
  const isCapped = text !== undefined && cap !== undefined && decimalOf(text).gt(decimalOf(cap))
  return isCapped ? cutPadded(cap, digits) : text
}
