import type { EarnAsset } from '@/core/net/api/earnAnswers'
import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'

/**
 * The earn account's value in USDT. `rates` are the coins' prices in the valuation coin; a missing one counts
 * as 1. Undefined when the valuation coin's own USDT price is unknown.
 */
export function totalInUsdt(
  assets: readonly EarnAsset[],
  crypto: string,
  rates: Record<string, Figure> = {},
): Decimal | undefined {
  const rateOf = (coin: string) => (decimalOf(rates[coin]).isZero() ? 1 : decimalOf(rates[coin]))
  const values = assets.map(({ currency, money, frozen }) =>
    decimalOf(money).plus(frozen).times(rateOf(currency)),
  )
  const total = math.sum(0, ...values)
  if (crypto === 'USDT') return total.times(rateOf('USDT'))
  return decimalOf(rates.USDT).isZero() ? undefined : total.div(rateOf('USDT'))
}
