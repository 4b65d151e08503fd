import BigNumber from 'bignumber.js'

/** The app's decimals: exact sums and products, quotients to 30 places, and never exponent notation as text. */
export const math = BigNumber.clone({ DECIMAL_PLACES: 30, EXPONENTIAL_AT: 1e9, STRICT: false })

export type Decimal = BigNumber
/** What counts as a figure anywhere in the app: a number, a decimal text, or nothing yet. */
export type Figure = number | string | Decimal | null | undefined

/** A figure as an exact decimal. Missing and non-numeric values count as 0. */
export function decimalOf(value: Figure): Decimal {
  const decimal = new math(value ?? 0)
  return decimal.isFinite() ? decimal : new math(0)
}
