import { cutPadded } from '@/core/numbers/cut'
import type { Deal } from '@/models/perpetual/deal/Deal'

/**
 * Sets the leverage that the model shows and calculates with. Only the engine changes the account's leverage.
 */
export function applyLeverage(deal: Deal, leverage: number | string) {
  const text = cutPadded(leverage || 1, deal.precisionDealDetailOpenLeverage)
  deal.setLeverage(text)
  deal.setInput({ leverage: text })
}
