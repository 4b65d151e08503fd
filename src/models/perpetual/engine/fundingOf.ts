import type { Funding } from '@/core/net/api/perpetualAnswers'

/** A contract's current prices and funding, under the names that its configuration uses. */
export const fundingOf = ({ flagPrice, indexPrice, fundRate, nextFundTime, thirdPriceWeight }: Funding) => ({
  flagPrice,
  indexPrice,
  fundRate,
  nextFundRateTime: nextFundTime,
  thirdPriceWeight,
})
