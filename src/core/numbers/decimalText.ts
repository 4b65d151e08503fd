import { type Figure, math } from './math'

export type RoundMode = 'CEIL' | 'ROUND' | 'FLOOR' | 'TRUNC'

const modes = {
  CEIL: math.ROUND_CEIL,
  ROUND: math.ROUND_HALF_CEIL,
  FLOOR: math.ROUND_FLOOR,
  TRUNC: math.ROUND_DOWN,
} as const

const lastDigit = '9'.charCodeAt(0)
const literal = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i
const plain = /^-?(0|[1-9]\d*)(\.\d+)?$/

/**
 * Parses a figure leniently: spaces around it are ignored and a blank text is 0. Anything but a decimal
 * literal is NaN, including "0x10", which `Number()` accepts.
 */
export function readNumber(value: Figure): number {
  if (typeof value === 'number') return value
  if (value === null || value === undefined) return Number.NaN
  const text = String(value).trim()
  const number = Number(text)
  // The other finite forms that `Number()` accepts have a letter in second place: "0x10", "0b1", "0o7".
  if (Number.isFinite(number) && !(text.charCodeAt(1) > lastDigit)) return number
  if (literal.test(text)) return Number(text)
  return /^[+-]?Infinity$/.test(text) ? Number(text) : Number.NaN
}

/** The operand as a number, or `neutral` if it isn't one. */
export const numberOr = (value: Figure, neutral: number) => {
  const number = readNumber(value)
  return Number.isNaN(number) ? neutral : number
}

/** A number's text without its exponent. */
export function fullText(value: number | string): string {
  const text = String(value)
  const at = text.search(/e/i)
  if (at < 0) return text
  const exponent = Number(text.slice(at + 1))
  const sign = text.startsWith('-') ? '-' : ''
  const [whole = '', fraction = ''] = text.slice(sign.length, at).split('.')
  if (exponent < 0) return `${sign}0.${'0'.repeat(-exponent - whole.length)}${whole}${fraction}`
  return sign + whole + fraction.padEnd(exponent, '0')
}

/** A number with exactly `digits` decimals, never with an exponent. */
export function fixedText(value: number, digits: number): string {
  const text = value.toFixed(digits)
  if (!text.includes('e')) return text
  return digits > 0 ? `${fullText(text)}.${'0'.repeat(digits)}` : fullText(text)
}

const isZero = (text: string) => !/[1-9]/.test(text)

/** Cuts or rounds a plain decimal text. Cutting, the usual case, is done on the text itself: exact and fast. */
export function roundText(text: string, digits: number, mode: RoundMode, isPadded: boolean): string {
  let rounded = text
  const point = text.indexOf('.')
  if (mode !== 'TRUNC') rounded = new math(text).dp(digits, modes[mode]).toFixed()
  else if (point >= 0) rounded = digits > 0 ? text.slice(0, point + 1 + digits) : text.slice(0, point)
  if (rounded.charCodeAt(0) === 45 && isZero(rounded)) rounded = rounded.slice(1)
  const end = rounded.indexOf('.')
  if (isPadded) {
    if (digits <= 0) return rounded
    const missing = end < 0 ? digits : digits - (rounded.length - end - 1)
    return missing > 0 ? `${rounded}${end < 0 ? '.' : ''}${'0'.repeat(missing)}` : rounded
  }
  return end < 0 ? rounded : rounded.replace(/\.?0+$/, '')
}

/** A figure as a plain decimal text; undefined unless it is a finite number. */
export function plainText(value: Figure): string | undefined {
  const text = typeof value === 'string' ? value : String(value)
  if (plain.test(text)) return text
  const number = readNumber(value)
  if (!Number.isFinite(number)) return undefined
  return text.trim() === '' ? '0' : new math(text.trim()).toFixed()
}

const isDigit = (text: string, at: number) => {
  const code = text.charCodeAt(at)
  return code >= 48 && code <= 57
}

/** Puts "," between every three digits of the part before the point. */
export function groupText(text: string): string {
  let start = 0
  while (start < text.length && text[start] !== '.' && !isDigit(text, start)) start += 1
  let end = start
  while (isDigit(text, end)) end += 1
  if (end - start <= 3) return text
  const first = start + ((end - start) % 3 || 3)
  let grouped = text.slice(0, first)
  for (let at = first; at < end; at += 3) grouped += `,${text.slice(at, at + 3)}`
  return grouped + text.slice(end)
}
