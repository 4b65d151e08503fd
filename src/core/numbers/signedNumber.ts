import { numberWithCommas } from './format'
import { decimalOf, type Figure } from './math'

const placeholder = '--'

/** The figure itself, or "--" where there is none. */
export function getValue(value: unknown, missing = placeholder): number | string {
  if (typeof value === 'number' && !Number.isNaN(value)) return value
  return typeof value === 'string' && value !== '' ? value : missing
}

export const isNegativeNum = (value: Figure): boolean => decimalOf(value).isLessThan(0)

/** A figure with "+" before what is above zero. */
export function toSignedNum(value: Figure, hasCommas = true): string {
  if (value === placeholder) return placeholder
  const text = hasCommas ? (numberWithCommas(value) ?? '') : String(value)
  return decimalOf(value).isGreaterThan(0) ? `+${text}` : text
}
