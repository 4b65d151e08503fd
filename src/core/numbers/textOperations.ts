/*
 * The text counterparts of the number methods, with the text passed as `this`. Arithmetic turns it
 * into a double first, with unreadable text counting as 0 in sums and 1 in products and quotients.
 * Formatting and steps receive the text itself, so digits beyond a double's precision are not lost
 * on the way in.
 */
import { groupText, numberOr, readNumber } from './decimalText'
import { numRoundToStr, toCommaUint } from './format'
import { type Figure, math } from './math'
import { numberOperations } from './numberOperations'
import { parseStep, parseTopDigit, type StepMode, toDigit } from './steps'

/**
 * A blank text passes, because readNumber reads it as 0.
 */
const isFiniteText = (text: string) => Number.isFinite(readNumber(text))

export const textOperations = {
  add(this: string, value?: Figure) {
    return numberOr(String(this), 0) + numberOr(value, 0)
  },
  sub(this: string, value?: Figure) {
    return numberOr(String(this), 0) - numberOr(value, 0)
  },
  mul(this: string, value?: Figure) {
    // A plain binary product, unlike the exact one for numbers: '0.1' times 3 is
    // 0.30000000000000004.
    return numberOr(String(this), 1) * numberOr(value, 1)
  },
  div(this: string, value?: Figure) {
    // Only a non-numeric divisor becomes 1; a zero stays, so '5' by 0 is Infinity.
    return numberOr(String(this), 1) / numberOr(value, 1)
  },
  toFullNum(this: string, digits = 0) {
    return numberOperations.toFullNum.call(numberOr(String(this), 1), digits)
  },
  toCurrency(this: string) {
    return isFiniteText(String(this)) ? groupText(String(this)) : '0'
  },
  numRound(this: string, digits?: Figure, fallback?: string, ...rest: unknown[]) {
    // An empty text is replaced first, so that even the as-is option, which hands back its input,
    // gives "0".
    return numRoundToStr(String(this) || '0', fallback, digits, ...(rest as []))
  },
  toCommaUint(this: string, ...rest: unknown[]) {
    return toCommaUint(String(this), ...(rest as []))
  },
  decimal(this: string) {
    const text = String(this).trim()
    // The decimal library would make NaN of an empty text and 16 of "0x10"; here both are 0.
    return new math(text !== '' && isFiniteText(text) ? text : 0)
  },
  parseTopDigit(this: string) {
    return parseTopDigit(String(this))
  },
  toDigit(this: string) {
    return toDigit(String(this))
  },
  parseStep(this: string, step?: Figure, mode?: StepMode) {
    return parseStep(String(this), step, mode)
  },
  /** Keeps only the digits and the first decimal point of a text. */
  parseNumStr(this: string, fallback = '0') {
    // Signs go too. '12a.3.4' becomes '12.3.4', whose digits '1234' are split again at index 2,
    // giving '12.34'.
    const kept = String(this).replace(/[^\d.]/g, '')
    const digits = kept.replaceAll('.', '')
    if (!digits) return fallback
    const point = kept.indexOf('.')
    // Without a point, or with nothing behind it, the digits are a whole number and lose their
    // leading zeros.
    if (point < 0 || point >= digits.length) return new math(digits).toFixed()
    return point === 0 ? `0.${digits}` : `${digits.slice(0, point)}.${digits.slice(point)}`
  },
  /** Shortens a long text and appends "...". A decimal number may be one character longer. */
  ellipsize(this: string, length = 6) {
    const text = String(this)
    const [whole = '', fraction] = text.split('.')
    if (text.length <= length + (fraction ? 1 : 0)) return text
    // The extra character makes up for the point: '123.45678' keeps '123.456'. When the whole part
    // fills the length, the cut falls before the point.
    return `${text.slice(0, whole.length < length ? length + 1 : length)}...`
  },
  /** A random hex colour. Works only on an empty string; otherwise returns undefined. */
  toRandomHEX(this: string, opacity = 1) {
    // Written as a negated range so that a NaN opacity is refused too.
    if (String(this) !== '' || !(opacity >= 0 && opacity <= 1)) return undefined
    // Math.random stays below 1, so a truncated byte is at most 255. Opacity 0.5 gives 127.5, cut
    // to 7F.
    const bytes = [...Array.from({ length: 3 }, () => Math.random() * 256), 255 * opacity]
    return `#${bytes.map((byte) => Math.trunc(byte).toString(16).padStart(2, '0')).join('')}`.toUpperCase()
  },
}
