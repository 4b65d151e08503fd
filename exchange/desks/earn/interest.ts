import BigNumber from 'bignumber.js'
import { day } from '../../serverTime'

export type EarnOrder = {
  id: number
  productId: number
  currency: string
  type: number
  apr: number
  period: number
  status: number
  purchasedAmount: number
  purchasedTime: number
  startTime: number
  /** 0 for a flexible order. */
  endTime: number
  redeemedTime?: number
  /** The part of the amount that earns a bonus, its extra annual rate, and its duration in days. */
  bonus: { amount: number; apr: number; days: number }
}

/**
 * What an order has earned up to a time. Only whole days count; a fixed term redeemed early earns nothing.
 */
export function interestOf(order: EarnOrder, time = Date.now()) {
  const { purchasedAmount, apr, startTime, endTime, redeemedTime = Infinity, bonus } = order
  if (redeemedTime < endTime) return 0
  const days = Math.max(0, Math.floor((Math.min(time, redeemedTime, endTime || Infinity) - startTime) / day))
  const plain = new BigNumber(purchasedAmount).times(apr).times(days)
  const extra = new BigNumber(bonus.amount).times(bonus.apr).times(Math.min(days, bonus.days))
  return plain.plus(extra).div(365).dp(8, BigNumber.ROUND_DOWN).toNumber()
}
