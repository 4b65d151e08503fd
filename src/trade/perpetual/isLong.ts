import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Raw } from '@/models/perpetual/raw'

/** A side comes as a number or as a text. A missing one counts as long. */
export const isLong = (side: Raw) => Number(side) !== PERPETURL.SIDE_TYPES.SHORT
