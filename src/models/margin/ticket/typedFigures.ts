import { cutText } from '@/core/numbers/cut'
import { fullText } from '@/core/numbers/decimalText'
import { decimalOf, type Figure } from '@/core/numbers/math'

export type Input = number | string

/** Whether the text ends with its point, like "12." while the user types "12.5". */
export const isUnfinished = (value: Input) => {
  const text = String(value)
  return text.indexOf('.') === text.length - 1 && text !== ''
}

/**
 * Truncates to `digits` decimals, but a tiny figure keeps its first non-zero digit: 0.000004 stays as it is.
 */
export function floatByMinDigit(value: Figure, digits: number): number | string {
  const figure = decimalOf(value)
  if (!figure.gt(0)) return 0
  const fraction = fullText(figure.toFixed()).split('.')[1] ?? ''
  return cutText(figure, Math.max(digits, fraction.search(/[1-9]/) + 1))
}
