import { numRoundToStr } from '@/core/numbers/format'
import type { Deal } from '@/models/perpetual/deal/Deal'

/** Sets the amount to close, and its field's text. */
export function setCloseAmount(deal: Deal, amount: number) {
  const text = numRoundToStr(amount, '0', deal.precisionDealDetailCloseAmount)
  deal.setAmount(text)
  deal.setInput({ amount: text })
}
