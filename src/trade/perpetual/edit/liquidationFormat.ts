import type { FigureOptions } from '@/core/numbers/figure'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { isLong } from '../isLong'

/** A liquidation price is rounded toward the market, so that it never looks further away than it is. */
export const liquidationFormat = (deal: Deal): FigureOptions => ({
  digits: deal.precisionDealDetailPositionLiquidationPrice,
  round: isLong(deal.position.side) ? 'CEIL' : 'FLOOR',
})
