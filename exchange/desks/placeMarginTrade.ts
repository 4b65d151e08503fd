/*
 * Places a margin order from a few terms, fills in defaults for the rest and returns the result of
 * the margin desk's place. The contract code must be a known one.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { productByCode } from '../market/products'
import type { User } from '../Users'

export type Terms = Partial<
  Record<'isDemo' | 'isCross' | 'isBuy', boolean> & Record<'margin' | 'lever' | 'limit' | 'stopLoss', number>
>

/** Gives a user a position, or with `limit` a pending order, for tests that begin with one. */
export function placeMarginTrade(exchange: Exchange, user: User, contractCode: string, terms: Terms = {}) {
  const { isDemo = false, isCross = false, isBuy = true, margin = 100, lever = 10, limit } = terms
  const price = limit ?? exchange.market.instrument(contractCode)!.price
  // The volume is cut to 4 decimals: 100 at 10 times and a price of 30000 gives 0.0333. A given
  // stop loss wins, even 0; otherwise it is 0 for cross and 0.9 for isolated.
  return exchange.margin.place(user, {
    product: productByCode.get(contractCode)!,
    isDemo,
    isCross,
    isBuy,
    isOvernight: !isDemo,
    margin: new BigNumber(margin),
    lever: new BigNumber(lever),
    volume: new BigNumber(margin).times(lever).div(price).dp(4, BigNumber.ROUND_DOWN),
    stopLoss: new BigNumber(terms.stopLoss ?? (isCross ? 0 : 0.9)),
    stopProfit: new BigNumber(isCross ? 0 : 5),
    limit: limit === undefined ? undefined : new BigNumber(limit),
  })
}
