import { plainText } from '@/core/numbers/decimalText'
import type { Figure } from '@/core/numbers/math'
import { parseTopDigit, toDigit } from '@/core/numbers/steps'

/** The powers of ten from the figure's first digit down to 1, except those shorter than a text: 100, 10, 1 for 345.6. */
export function getIntegerPrecisionList(value: Figure, minText = ''): string[] {
  const [whole = '0'] = (plainText(value) ?? '0').split('.')
  if (whole === '0') return []
  return Array.from(whole, (_, at) => toDigit(at + 1 - whole.length)).filter(
    (step) => step.length >= minText.length,
  )
}

/** The place value of the figure's first digit that is not 0: 100 for 345.6, 0.01 for 0.0345. */
export const getMaxPrecision = <Fallback>(value: Figure, fallback: Fallback): string | Fallback =>
  /[1-9]/.test(plainText(value) ?? '') ? toDigit(parseTopDigit(value)) : fallback

/** "0.1", "0.01" and so on down to `digits` decimals. */
export const decimalSteps = (digits: number): string[] =>
  Array.from({ length: Math.max(0, digits) }, (_, at) => toDigit(at + 1))

/** The list from a given step on; only the last entry if the step is not in it. */
export const stepsFrom = (list: string[], step: Figure): string[] => list.slice(list.indexOf(String(step)))

/** The entry after the current one; after the last comes the first. */
export const stepAfter = (list: string[], step: Figure): string | undefined =>
  list[(list.indexOf(String(step)) + 1) % list.length]
