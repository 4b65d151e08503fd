import { getFullNum } from '@/core/numbers/format'
import { decimalOf } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import { getRangeNumStr, typedDecimal } from '@/core/numbers/typedDecimal'

type Rule = { digits: number; range: { max: number }; step?: number }

function onStep(text: string, step?: number) {
  if (!step) return text
  const snapped = parseStep(decimalOf(text), step)
  return decimalOf(text).eq(snapped) ? text : getFullNum(snapped)
}

/**
 * The text that a price or amount field keeps; undefined when the input is rejected. The minimum is not
 * applied while typing, because the first digits of a number are usually below it.
 */
export function fieldText(typed: string, { digits, range, step }: Rule): string | undefined {
  const text = typedDecimal(typed, digits)
  return text && onStep(getRangeNumStr(text, 0, range.max), step)
}
