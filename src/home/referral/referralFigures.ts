/*
 * Turns raw referral numbers into the texts shown on both the referral page and the dashboard.
 */
import type { Agent } from '@/account/Agent'
import { figure } from '@/core/numbers/figure'
import { decimalOf, math } from '@/core/numbers/math'
import { coinDigits } from '@/core/trading/coinDigits'

/**
 * Adds the three commission parts of the agent; the digits are those of USDT, and "-" stands for a
 * missing sum.
 */
export const totalCommission = ({ hcommission, tcommission, ycommission }: Agent) =>
  figure(math.sum(hcommission, tcommission, ycommission), { digits: coinDigits('USDT'), missing: '-' })

/** A fraction in percent, without the sign: "7" for 0.07. */
export const percentOf = (ratio: number) => decimalOf(ratio).times(100).toFixed()
