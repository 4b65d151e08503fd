import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { ClosedTrade } from '@/models/margin/trades'
import { triggerText } from '../marginTexts'

/** The take-profit and stop-loss prices of a closed trade. The price of one that it didn't have is 0. */
export function closedTriggerTexts(trade: ClosedTrade) {
  const prices = [trade.stopProfit && trade.stopProfitPrice, trade.stopLoss && trade.stopLossPrice]
  return prices.map((price) => (trade.marginType === TRADE_TYPE_CROSS && !price ? '--' : triggerText(price)))
}
