import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf } from '@/core/numbers/math'
import type { Deal } from '@/models/perpetual/deal/Deal'

/** What is left of the typed amount in a request, which counts whole contracts: 10 of 15, where a contract is 10 coins. */
export const sendableAmount = (deal: Deal): number =>
  decimalOf(numRoundToStr(deal.calcOrderQty, '0', deal.precisionBaseOrderQty))
    .times(deal.contractFactorNum)
    .toNumber()
