import type { Funding } from '@/core/net/api/perpetualAnswers'

/**
 * A contract's current prices and funding, under the names that its configuration uses. What the answer leaves
 * out is missing here too, so that it replaces nothing.
 */
export function fundingOf({ flagPrice, indexPrice, fundRate, nextFundTime, thirdPriceWeight }: Funding) {
  const info = { flagPrice, indexPrice, fundRate, nextFundRateTime: nextFundTime, thirdPriceWeight }
  const known = Object.entries(info).filter(([, value]) => value !== undefined)
  return Object.fromEntries(known) as Partial<typeof info>
}
