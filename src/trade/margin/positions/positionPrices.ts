import { cut } from '@/core/numbers/cut'
import type { Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Position } from '@/models/margin/trades'
import type { TradeMode } from '../../shared/TradeMode'
import { getPnlToTriggerPrice } from '../../sheet/edit/triggerPrice'
import { notionalOf, triggerText } from '../marginTexts'

/** The price at which the position has won the amount, or lost it if it is negative. Without an amount there is none. */
const priceAt = ({ opPrice, mgOR, leverOR, isBuy }: Position, amount: Figure) =>
  Number(amount) ? getPnlToTriggerPrice(opPrice, notionalOf(mgOR, leverOR), amount, isBuy) : null

/**
 * The price at which the position is force-closed. For a cross position it may be below zero, and is undefined until the
 * account behind it is known.
 */
export function liquidationPrice(position: Position, mode: TradeMode): number | undefined {
  const { marginType, isBuy, mgOR, _stopLoss, priceDigit } = position
  const stopAt = (loss: Figure) => cut(priceAt(position, loss), priceDigit)
  // An isolated position is backed only by its own margin: without a stop-loss it closes when that is lost.
  if (marginType !== TRADE_TYPE_CROSS) return stopAt(Number(_stopLoss) ? _stopLoss : -mgOR)
  if (!mode.engine.position.isCoverKnown) return undefined
  const { crossLiquidationPrice } = position
  const stopLossPrice = stopAt(_stopLoss)
  if (isBuy) return Math.max(crossLiquidationPrice, stopLossPrice)
  return stopLossPrice ? Math.min(crossLiquidationPrice, stopLossPrice) : crossLiquidationPrice
}

/** The prices of the take-profit and of the stop-loss. */
export function triggerTexts(position: Position, mode: TradeMode, { commas }: { commas: boolean }) {
  return [position._stopProfit, position._stopLoss].map((amount) =>
    triggerText(priceAt(position, amount), {
      digits: position.priceDigit,
      commas,
      missing: mode.isDemo ? '--' : 0,
    }),
  )
}
