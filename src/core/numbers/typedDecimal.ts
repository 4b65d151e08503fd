import { decimalOf, type Figure } from './math'

type Options = {
  /** A second point refuses the whole text by default; "drop" leaves it out, so 1.2.3 reads 1.23. */
  secondPoint?: 'refuse' | 'drop'
  /** A text that begins with the point is cut like any other by default. */
  leadingPoint?: 'cut' | 'uncut' | 'clear'
  /** 007 reads 7. */
  trimZeros?: boolean
  /** Allows a leading minus, and refuses other characters instead of dropping them. */
  signed?: boolean
  /** The field writes thousands separators while the user types: only a comma at the end is a decimal point. */
  writesCommas?: boolean
}

const thousands = /^\D*[1-9]\d{0,2},\d{3}\D*$/
const dottedThousands = /^\D*\d{1,3}(\.\d{3})+,\d+\D*$/

/**
 * Chinese keyboards write points and commas of their own: dropped, they would turn 1.5 into 15. Wide digits stay out: a
 * keyboard is still composing them, and would add to whatever the field makes of them.
 */
const narrow = (typed: string) => typed.replace(/[。．]/g, '.').replaceAll('，', ',')

/**
 * The typed text with a decimal point. Many countries write a comma, and their number pads have no point. A comma
 * also separates thousands, as in "1,000", but never as the last character.
 */
function withPoint(typed: string): string {
  if (dottedThousands.test(typed)) return typed.replace(/\./g, '').replace(',', '.')
  const isLone = typed.split(',').length === 2 && !typed.includes('.')
  return isLone && !thousands.test(typed) ? typed.replace(',', '.') : typed.replace(/,$/, '.')
}

/**
 * The text that a number field keeps: digits and one point, with at most `digits` decimals. A trailing point
 * stays, since the user is still typing. Returns undefined for rejected input: the field keeps its old text.
 */
export function typedDecimal(entered: string, digits: number, options: Options = {}): string | undefined {
  const { secondPoint = 'refuse', leadingPoint = 'cut', trimZeros = false, signed = false } = options
  const typed = narrow(entered)
  const text = options.writesCommas ? typed.replace(/,$/, '.') : withPoint(typed)
  if (signed && !/^-?\d*\.?\d*$/.test(text)) return undefined
  if (leadingPoint === 'clear' && text.startsWith('.')) return ''
  const [whole = '', ...fractions] = text.replace(/[^\d.]/g, '').split('.')
  if (fractions.length > 1 && secondPoint === 'refuse') return undefined
  const sign = signed && text.startsWith('-') ? '-' : ''
  const start = sign + (trimZeros ? whole.replace(/^0+(?=\d)/, '') : whole)
  if (!fractions.length) return start
  const fraction = fractions.join('')
  return `${start}.${!whole && leadingPoint === 'uncut' ? fraction : fraction.slice(0, digits)}`
}

/** The first decimal in a typed text, as it was typed: "12" of "12abc", "1" of "1,000". Nothing without a digit. */
export const firstDecimal = (typed: string): string | undefined =>
  withPoint(typed).match(/\d+\.?\d*|\.\d+/)?.[0]

/** The text itself while its number lies within the bounds, else the bound that it passed. */
export function getRangeNumStr(text: string, min: Figure, max: Figure): string {
  const value = decimalOf(text)
  if (value.lt(decimalOf(min))) return decimalOf(min).toFixed()
  return value.gt(decimalOf(max)) ? decimalOf(max).toFixed() : text
}
