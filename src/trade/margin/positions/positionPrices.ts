import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Position } from '@/models/margin/trades'
import { lossPrice } from '@/models/margin/triggerPrice'
import type { TradeMode } from '../../shared/TradeMode'
import { getPnlToTriggerPrice } from '../../sheet/edit/triggerPrice'
import { notionalOf, triggerText } from '../marginTexts'

/**
 * The price at which the position is force-closed. For a cross position it may be below zero, and is undefined until the
 * account behind it is known.
 */
export function liquidationPrice(position: Position, { engine }: TradeMode): number | undefined {
  const { marginType, isBuy, stopLoss, stopLossPrice } = position
  // An isolated position is backed only by its own margin: without a stop-loss it closes when that is lost.
  if (marginType !== TRADE_TYPE_CROSS) return stopLoss ? stopLossPrice : lossPrice(position, 1)
  if (!engine.position.isCoverKnown) return undefined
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
    const price = Number(amount)
      ? getPnlToTriggerPrice(opPrice, notionalOf(mgOR, leverOR), amount, isBuy)
      : null
    return triggerText(price, { digits, commas, missing: isDemo ? '--' : 0 })
  })
}
