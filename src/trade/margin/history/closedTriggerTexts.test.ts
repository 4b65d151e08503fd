/*
 * Checks the texts of a closed trade without a stop-loss: "0" for isolated margin, "--" for cross.
 */
import type { ClosedTrade } from '@/models/margin/trades'
import { closedTriggerTexts } from './closedTriggerTexts'

const [isolated, cross] = [1, 3]

it.each([
  [isolated, 0.125, ['65,250.5', '0']],
  [cross, 0.125, ['65,250.5', '--']],
])('names no stop-loss that a closed trade never had (%i)', (marginType, stopProfit, texts) => {
  // Without a stop, its price is the opening price.
  const prices = { stopProfitPrice: 65250.5, stopLossPrice: 60000 }
  // `stopLoss: 0` marks the missing stop, so the 60000 must not appear.
  const trade = { marginType, stopProfit, stopLoss: 0, ...prices } as ClosedTrade
  expect(closedTriggerTexts(trade)).toEqual(texts)
})
