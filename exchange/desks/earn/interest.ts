import BigNumber from 'bignumber.js'
import { day } from '../../serverTime'

export type EarnOrder = {
  id: number
  productId: number
  currency: string
  type: number
  /** Without the bonus. */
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

/** The annual rate that the whole amount earns at a time. The bonus may be for a part of it, and ends earlier. */
export function aprOf({ apr, purchasedAmount, startTime, bonus }: EarnOrder, time = Date.now()) {
  if (time >= startTime + bonus.days * day) return apr
  return new BigNumber(bonus.amount).times(bonus.apr).div(purchasedAmount).plus(apr).toNumber()
}

/** What an order has earned up to a time. Only whole days count. */
export function interestOf(order: EarnOrder, time = Date.now()) {
  const { purchasedAmount, apr, startTime, endTime, redeemedTime = Infinity, bonus } = order
  const days = Math.max(0, Math.floor((Math.min(time, redeemedTime, endTime || Infinity) - startTime) / day))
  const plain = new BigNumber(purchasedAmount).times(apr).times(days)
  const extra = new BigNumber(bonus.amount).times(bonus.apr).times(Math.min(days, bonus.days))
  return plain.plus(extra).div(365).dp(8, BigNumber.ROUND_DOWN).toNumber()
}
