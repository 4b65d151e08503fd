import { fixedText, readNumber } from './decimalText'
import { numberWithCommas } from './format'
import { type Figure, math } from './math'
import './builtinExtensions'

type FixedOptions = {
  value?: unknown
  digit?: number
  prefix?: string
  suffix?: string
  defaultValue?: string
  /** A custom formatter. */
  customize?: (figure: { absValue: number; isRise: boolean; isFall: boolean }) => string
}

/** A rounded figure with its prefix and suffix, or "--" when it is missing. */
export function safeToFixed(options?: FixedOptions, fallback = '--'): string {
  if (!options) return fallback
  const { value, digit = 0, prefix = '', suffix = '', defaultValue = '--', customize } = options
  const number = readNumber(value as Figure)
  if (Number.isNaN(number)) return defaultValue
  if (customize) return customize({ absValue: Math.abs(number), isRise: number > 0, isFall: number < 0 })
  return prefix + fixedText(number, digit) + suffix
}

/** A figure rounded to at most the given decimals, without trailing zeros. */
export function customFixed(options?: { value?: unknown; digit?: number }, fallback?: string) {
  const number = Number.parseFloat(String(options?.value))
  if (Number.isNaN(number)) return fallback
  const text = fixedText(number, options?.digit ?? 0)
  return text.includes('.') ? text.replace(/\.?0+$/, '') : text
}

/** Expands exponent notation, truncated to 8 decimals. Other values are returned unchanged. */
export const parseScientificNotation = <Value>(value: Value): Value | string =>
  /e/i.test(String(value)) && !Number.isNaN(readNumber(value as Figure))
    ? new math(value as Figure & {}).toFixed(8, math.ROUND_DOWN)
    : value

/** A figure with "+" unless it is negative; undefined for a missing value or zero. */
export function plusSign(value?: number | string | null): string | undefined {
  if (!value) return undefined
  const text = String(value)
  return text.startsWith('-') ? text : `+${text}`
}

/** A volume in millions, such as "12.3457M". */
export const readableVolume = <Value extends number | string | null | undefined>(value: Value) =>
  value ? `${numberWithCommas(fixedText(value.div(1000000), 4))}M` : value
