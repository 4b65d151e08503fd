import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

/** What a field keeps of a typed text: nothing of one with two points, and the cap in place of more. */
export function cappedText(typed: string, digits: number, cap: Figure) {
  const text = typedDecimal(typed, digits)
  return text !== undefined && decimalOf(text).gt(decimalOf(cap)) ? numRoundToStr(cap, '0', digits) : text
}
