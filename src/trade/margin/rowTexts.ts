import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { account } from '@/models/margin/account'
import { profitRate } from './marginTexts'

export const signedUsdt = (value: Figure) => ({
  value,
  text: figure(value, { digits: account.usdtScale, signed: true, missing: 0 }),
})

export const signedRate = (value: Figure) => ({
  value,
  text: figure(value, { digits: 2, signed: true, suffix: '%', missing: 0 }),
})

/** A row's profit and its rate. */
export function rowProfit(income: Figure, margin: Figure) {
  const rate = profitRate(income, margin)
  return { amount: signedUsdt(income), rate: rate.isZero() ? { value: 0, text: '0%' } : signedRate(rate) }
}

export const rowMargin = (margin: Figure) =>
  figure(margin, { digits: account.usdtScale, commas: false, missing: 0 })
