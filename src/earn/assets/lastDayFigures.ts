import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'

const smallestShare = 0.0001

/** The last day's interest, and its share of the total if large enough to show. Undefined for zero. */
export function lastDayFigures(lastDayInterest: Figure, totalBalance: Figure) {
  const [interest, total] = [decimalOf(lastDayInterest), decimalOf(totalBalance)]
  if (interest.isZero()) return undefined
  const sign = interest.isNegative() ? '-' : ''
  const rounded = (value: Figure) => figure(value, { digits: 2, round: 'ROUND', commas: false })
  const share = interest.abs().div(total)
  return {
    isRise: interest.isPositive(),
    value: `${sign}$${rounded(interest.abs())}`,
    ratio: total.gt(0) && share.gt(smallestShare) ? `${sign}${rounded(share.times(100))}%` : undefined,
  }
}
