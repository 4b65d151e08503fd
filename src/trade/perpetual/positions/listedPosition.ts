import type { Deal } from '@/models/perpetual/deal/Deal'
import { getPerp } from '../getPerp'

/** The latest record of the position that a contract's model holds; none once the position is gone. */
export const listedPosition = (deal: Deal) =>
  getPerp().position.rawData.find(({ positionId }) => positionId === deal.position.positionId)
