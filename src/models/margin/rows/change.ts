import '@/core/numbers/builtinExtensions'
import type { Figure } from '@/core/numbers/math'

const rounded = (value: number) => value.numRound(2, '0', false, false, 'ROUND')
const sign = (isUp: boolean) => (isUp ? '+' : '-')

/** A price's change against its reference price, such as "+12.30"; an unmoved one reads "-0.00". */
export const changeText = (price: Figure, prev: Figure, isUp: boolean) =>
  sign(isUp) + rounded(Math.abs(Number(price) - Number(prev)))

/** The same in percent, such as "-1.20%". Without a reference price there is no change. */
export function rateText(price: Figure, prev: Figure, isUp: boolean): string {
  const reference = Number(prev)
  if (!(reference > 0)) return '0.00%'
  const difference = Math.abs(Number(price) - reference)
  return `${sign(isUp)}${rounded(difference.div(reference).mul(100))}%`
}
