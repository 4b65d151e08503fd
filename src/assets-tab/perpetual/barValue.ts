import type { Decimal } from '@/core/numbers/math'
import { percentOf } from './accountParts'

/** A part of the equity in whole percent. What is there at all shows as one at least. */
export function barValue(amount: Decimal, equity: Decimal) {
  const share = percentOf(amount, equity).toNumber()
  return Math.trunc(share) || Math.sign(share) || 0
}
