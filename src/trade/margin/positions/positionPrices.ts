import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Item as Position } from '@/models/margin/position/Item'
import { lossPrice } from '@/models/margin/triggerPrice'
import type { TradeMode } from '../../shared/TradeMode'
import { getPnlToTriggerPrice } from '../../sheet/edit/triggerPrice'
import { triggerText, worthOf } from '../marginTexts'

/** Where the position ends at the latest. For a cross position it may lie below zero. */
export function liquidationPrice(position: Position): number {
  const { marginType, isBuy, stopLoss, stopLossPrice } = position
  // Only its own margin stands behind an isolated position: without a stop-loss it ends when all of that is gone.
  if (marginType !== TRADE_TYPE_CROSS) return stopLoss ? stopLossPrice : lossPrice(position, 1)
  const { crossLiquidationPrice } = position
  if (isBuy) return Math.max(crossLiquidationPrice, stopLossPrice)
  return stopLossPrice ? Math.min(crossLiquidationPrice, stopLossPrice) : crossLiquidationPrice
}

/** The prices of the take-profit and of the stop-loss. */
export function triggerTexts(
  position: Position,
  { engine, isDemo }: TradeMode,
  { commas }: { commas: boolean },
) {
  const { code, opPrice, mgOR, leverOR, isBuy } = position
  const digits = engine.trade.store[code]?.priceDigit ?? 0
  return [position._stopProfit, position._stopLoss].map((amount) => {
    const price = Number(amount) ? getPnlToTriggerPrice(opPrice, worthOf(mgOR, leverOR), amount, isBuy) : null
    return triggerText(price, { digits, commas, missing: isDemo ? '--' : 0 })
  })
}
