import { type Decimal, type Figure, math } from '@/core/numbers/math'

/** A figure of the servers' as a decimal; what is missing or no figure counts nothing. */
export function decimalOf(value: Figure): Decimal {
  const decimal = new math(value ?? 0)
  return decimal.isFinite() ? decimal : new math(0)
}
