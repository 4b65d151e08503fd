import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { ClosedTrade } from '@/models/margin/trades'
import { triggerText } from '../marginTexts'

/** The take-profit and stop-loss prices of a closed trade. A cross trade may have had none. */
export const closedTriggerTexts = ({ marginType, stopProfitPrice, stopLossPrice }: ClosedTrade) =>
  [stopProfitPrice, stopLossPrice].map((price) =>
    marginType === TRADE_TYPE_CROSS && !price ? '--' : triggerText(price),
  )
