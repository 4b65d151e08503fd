import { figure } from '@/core/numbers/figure'
import { type Figure, math } from '@/core/numbers/math'

/**
 * A share of a value, rounded to 2 decimals. This runs for every row of every frame, so exact arithmetic is
 * used only near a rounding tie.
 */
function rounded(value: number, share = 1): string {
  const scaled = value * share * 100
  const hundredths = Math.round(scaled)
  if (!(Math.abs(scaled - hundredths) < 0.49999)) {
    return figure(new math(value).times(share), { digits: 2, round: 'ROUND', commas: false, missing: 0 })
  }
  const rest = hundredths % 100
  return `${(hundredths - rest) / 100}.${rest < 10 ? '0' : ''}${rest}`
}

const sign = (isUp: boolean) => (isUp ? '+' : '-')
const distance = (price: Figure, prev: Figure) => Math.abs(Number(price) - Number(prev))

/** A price's change against its reference price, such as "+12.30"; an unmoved one reads "-0.00". */
export const changeText = (price: Figure, prev: Figure, isUp: boolean) =>
  sign(isUp) + rounded(distance(price, prev))

/** The same in percent, such as "-1.20%". Without a reference price there is no change. */
export const rateText = (price: Figure, prev: Figure, isUp: boolean) =>
  Number(prev) > 0 ? `${sign(isUp)}${rounded(distance(price, prev) / Number(prev), 100)}%` : '0.00%'
