import type { Decimal } from '@/core/numbers/math'
import { percentOf } from './accountParts'

/** A share of the equity in whole percent. A non-zero amount shows as at least 1. */
export function barValue(amount: Decimal, equity: Decimal) {
  const share = percentOf(amount, equity).toNumber()
  return Math.trunc(share) || Math.sign(share) || 0
}
