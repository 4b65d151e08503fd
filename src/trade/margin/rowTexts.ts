/*
 * Formats profits, rates and margins for table rows, pairing each signed text with its raw value
 * so that a row can also judge the sign.
 */
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { account } from '@/models/margin/account'
import { profitRate } from './marginTexts'

export const signedUsdt = (value: Figure) => ({
  value,
  text: figure(value, { digits: account.usdtScale, signed: true }),
})

export const signedRate = (value: Figure) => ({
  value,
  text: figure(value, { digits: 2, signed: true, suffix: '%' }),
})

/** A row's profit and its rate; undefined is an unknown profit. */
export function rowProfit(income: number | undefined, margin: Figure) {
  // Must come first, so that no rate is worked out from an unknown profit. A zero rate then reads
  // a plain "0%", without decimals.
  if (income === undefined) return { amount: signedUsdt(income), rate: signedRate(income) }
  const rate = profitRate(income, margin)
  return { amount: signedUsdt(income), rate: rate.isZero() ? { value: 0, text: '0%' } : signedRate(rate) }
}

export const rowMargin = (margin: Figure) =>
  figure(margin, { digits: account.usdtScale, commas: false, missing: 0 })
