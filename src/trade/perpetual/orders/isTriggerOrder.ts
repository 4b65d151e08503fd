import { PERPETURL } from '@/core/trading/PERPETURL'
import type { OrderRecord } from '@/models/perpetual/lists/Order'

const { TAKE_PROFIT, STOP_LOSS } = PERPETURL.STRATEGY_TYPES

/**
 * The take-profit or stop-loss of a position. It closes the whole position, so the server sends its size as
 * 0.
 */
export const isTriggerOrder = ({ strategyType }: OrderRecord) =>
  [TAKE_PROFIT, STOP_LOSS].some((type) => type === Number(strategyType))
