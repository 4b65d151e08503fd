import { cutPadded } from '@/core/numbers/cut'
import { getFullNum } from '@/core/numbers/format'
import { decimalOf } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import { getRangeNumStr, typedDecimal } from '@/core/numbers/typedDecimal'
import { Panel } from '../../sheet/panels/Panel'

type Rule = { digits: number; range: { min: number; max: number }; step?: number }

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
  if (text === undefined) return undefined
  const isTyping = Panel.keyboard
  const kept = text && onStep(getRangeNumStr(text, isTyping ? 0 : range.min, range.max), step)
  return isTyping ? kept : cutPadded(decimalOf(kept), digits)
}
