import { cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import type { Deal } from '@/models/perpetual/deal/Deal'

/** The typed amount rounded down to whole contracts: 10 for 15, when a contract is 10 coins. */
export const sendableAmount = (deal: Deal): number =>
  decimalOf(cutPadded(deal.calcOrderQty, deal.precisionBaseOrderQty)).times(deal.contractFactorNum).toNumber()
