import { cutPadded } from '@/core/numbers/cut'
import type { Deal } from '@/models/perpetual/deal/Deal'

/** Sets the amount to close, and its field's text. */
export function setCloseAmount(deal: Deal, amount: number) {
  const text = cutPadded(amount, deal.precisionDealDetailCloseAmount)
  deal.setAmount(text)
  deal.setInput({ amount: text })
}
