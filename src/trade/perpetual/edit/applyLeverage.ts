import { numRoundToStr } from '@/core/numbers/format'
import type { Deal } from '@/models/perpetual/deal/Deal'

/** The leverage that the model shows and reckons with. The account's own changes only through the engine. */
export function applyLeverage(deal: Deal, leverage: number | string) {
  const text = numRoundToStr(leverage, '1', deal.precisionDealDetailOpenLeverage)
  deal.setLeverage(text)
  deal.setInput({ leverage: text })
}
