/*
 * Fills a user's account with sample trades on the margin, spot, perpetual and binary desks, and
 * adds an alert. Where a desk needs a past trade as well as a position, one is opened and closed
 * before another is left open. Waiting orders and triggers are derived from the current price, so
 * the exchange must have prices by then, and the user needs funds on these accounts.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import type { User } from '../Users'
import { LONG } from './perpetual/Contract'
import { placeMarginTrade } from './placeMarginTrade'

function giveMargin(exchange: Exchange, user: User, code: string, price: number) {
  for (const isDemo of [false, true]) {
    exchange.margin.close(user, String(placeMarginTrade(exchange, user, code, { isDemo }).id), isDemo)
    placeMarginTrade(exchange, user, code, { isDemo })
  }
  // Five percent under the market keeps the order waiting: at a price of 60000 the limit is 57000.
  placeMarginTrade(exchange, user, code, { limit: Math.round(price * 0.95) })
}

function giveSpot({ spot, market }: Exchange, user: User, code: string, price: number) {
  const ticket = { product: market.instrument(code)!.product, isBuy: true, volume: new BigNumber(0.1) }
  // Without a price this is a market order, which is closed as soon as place() returns and so
  // serves as the past trade.
  spot.place(user, ticket)
  spot.place(user, { ...ticket, price: new BigNumber(Math.round(price * 0.95)) })
}

function givePerpetual({ perpetual }: Exchange, user: User, code: string, price: number) {
  const [account, contract] = [perpetual.account(user), perpetual.contract(code)]
  const request = { side: LONG, volume: new BigNumber(10), attached: [] } satisfies Parameters<
    typeof perpetual.open
  >[2]
  account.isAccepted = true
  perpetual.open(account, contract, request)
  // Closing the full volume leaves no part of the first position, so the next one stands for
  // itself.
  perpetual.close(account, account.holdings.find((held) => held.contract === contract)!, request.volume)
  const takeProfit = { strategyType: 1, priceType: 1, triggerPrice: String(Math.round(price * 2)) }
  perpetual.open(account, contract, { ...request, attached: [takeProfit] })
  perpetual.open(account, contract, { ...request, price: new BigNumber(Math.round(price * 0.97)) })
}

/** Gives a user a position, a waiting order and a past trade of every kind, and an alert, for tests that need full lists. */
export function giveTrades(exchange: Exchange, user: User, coin: 'BTC' | 'ETH' = 'BTC') {
  const code = `${coin}USDT`
  const price = Number(exchange.market.instrument(code)!.price)
  giveMargin(exchange, user, code, price)
  giveSpot(exchange, user, `${code}_CC`, price)
  givePerpetual(exchange, user, `${coin}-USDT`, price)
  exchange.binary.place(user, code, 5, { amount: 10, buy: true, digits: [] })
  const alert = { isOpen: true, model: 1, type: 'FUTURE', rate: 'once', symbol: code }
  exchange.alerts.add(user, { ...alert, price: Math.round(price * 2) })
}
