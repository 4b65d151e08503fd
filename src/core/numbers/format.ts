import { fullText, groupText, plainText, type RoundMode, readNumber, roundText } from './decimalText'
import { type Figure, math } from './math'

const readDigits = (digits: Figure) => {
  const number = typeof digits === 'number' ? digits : readNumber(digits)
  return Number.isFinite(number) ? number : undefined
}

/**
 * A figure as text: truncated toward zero by default, padded to its digits, without an exponent or a negative
 * zero. A non-finite value gives the fallback text, which is padded too if it is a number.
 */
export function numRoundToStr(
  value: Figure,
  fallback = '0',
  digits: Figure = 0,
  isUnpadded = false,
  isAsIs = false,
  mode: RoundMode = 'TRUNC',
  fallbackDigits: Figure = 0,
): string {
  const wanted = Math.max(0, Math.trunc(readDigits(digits) ?? readDigits(fallbackDigits) ?? 0))
  const text = value === null || value === undefined ? undefined : plainText(value)
  if (text !== undefined) return isAsIs ? (value as string) : roundText(text, wanted, mode, !isUnpadded)
  const fallbackText = plainText(fallback)
  return fallbackText === undefined ? fallback : roundText(fallbackText, wanted, 'ROUND', !isUnpadded)
}

const units: [string, number][] = [
  ['Y', 1e24],
  ['Z', 1e21],
  ['E', 1e18],
  ['P', 1e15],
  ['T', 1e12],
  ['B', 1e9],
  ['M', 1e6],
]

/** A rounded figure with commas and, from a million on, a unit; "NONE" leaves it whole. */
export function toCommaUint(
  value: string,
  digits: Figure = 0,
  unit = 'AUTO',
  fallback = '0',
  isUnpadded = false,
  isAsIs = false,
  mode: RoundMode = 'TRUNC',
  fallbackDigits: Figure = 0,
): string {
  const text = plainText(value) ?? '0'
  const rounded = (figure: string) =>
    numRoundToStr(figure, fallback, digits, isUnpadded, isAsIs, mode, fallbackDigits)
  const size = Math.abs(Number(text))
  const row = units.find(([name, from]) => (unit === 'AUTO' ? size >= from : name === unit && name !== 'Y'))
  if (row) return `${groupText(rounded(new math(text).div(row[1]).toFixed()))} ${row[0]}`
  return groupText(unit === 'AUTO' ? rounded(text) : text)
}

/** A figure's text with "," between every three digits before the point. */
export function numberWithCommas(value: Figure): string
export function numberWithCommas(value: null | undefined): undefined
export function numberWithCommas(value: Figure): string | undefined {
  return value === null || value === undefined ? undefined : groupText(String(value))
}

/** How many decimals a figure's text has. */
export function getDigit(value: Figure): number {
  const text = value === null || value === undefined ? '' : String(value)
  const point = text.indexOf('.')
  return point < 0 ? 0 : text.length - point - 1
}

export const getFullNum = (value: number | string): string => fullText(value)

export type RiseFall = {
  isRise: boolean
  isFall: boolean
  valueText: string
  absValueText: string
  absValue?: number
}

export const defaultRiseFallCommasRoundText: RiseFall = {
  isRise: false,
  isFall: false,
  valueText: '--',
  absValueText: '--',
}

/** A signed figure ready for a rise or fall colour. */
export function getRiseFallCommasRoundText(value: Figure, fallback = '0', digits: Figure = 0): RiseFall {
  const number = readNumber(value)
  if (Number.isNaN(number)) return defaultRiseFallCommasRoundText
  const absValue = Math.abs(number)
  return {
    isRise: number > 0,
    isFall: number < 0,
    absValue,
    valueText: numberWithCommas(numRoundToStr(number, fallback, digits)),
    absValueText: numberWithCommas(numRoundToStr(absValue, fallback, digits)),
  }
}
