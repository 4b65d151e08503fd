import { figureJumps } from '@/components/press/figureJumps'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

/** Cleans a typed number and limits it to the cap, if there is one. A text with two decimal points gives undefined. */
export function cappedText(typed: string, digits: number, cap?: Figure) {
  const text = typedDecimal(typed, digits)
  const isCapped = text !== undefined && cap !== undefined && decimalOf(text).gt(decimalOf(cap))
  return isCapped ? cutPadded(cap, digits) : text
}

/** The same for what the user types: the finger may be on its way to Buy, which rests until the lower figure has been read. */
export function enteredText(typed: string, digits: number, cap?: Figure) {
  const text = cappedText(typed, digits, cap)
  if (text) figureJumps.follow(typedDecimal(typed, digits) ?? text, text)
  return text
}
