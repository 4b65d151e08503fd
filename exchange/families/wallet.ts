/*
 * Builds one route table, keyed by method and path, for the wallet requests. The balance and
 * coin-list routes are answered here, and the three spreads at the end add the tables for moves,
 * histories and daily profit. Building the table has a side effect: it first runs `givePast` for
 * the users of the exchange.
 */
import { givePast } from '../desks/past/givePast'
import type { Exchange } from '../Exchange'
import { take } from '../http'
import { chainsOf, coinByCode, cryptoCodes } from '../market/coins'
import type { Handler, Routes } from '../routes'
import { signedIn } from '../Users'
import { dailyProfitRoutes } from './wallet/dailyProfit'
import { historyRoutes } from './wallet/histories'
import { moveRoutes, transferCodes } from './wallet/moves'

/**
 * The list is fixed when the route table is built, so a request only checks its query.
 */
const listed =
  (codes: string[]): Handler =>
  ({ query }) => {
    // With no names given, `take` refuses every query field except `_`.
    take(query, [])
    return { data: codes }
  }

/** The spot wallet: balances, coin permissions, deposits, withdrawals and histories. */
export const walletRoutes = (exchange: Exchange): Routes => {
  // This covers the users present when the routes are built; the loop does not run again for later
  // ones.
  for (const user of exchange.users.all) givePast(exchange, user)
  return {
    'GET /api/user/asset/list': (call) => {
      take(call.query, [])
      const { spot } = signedIn(call)
      const data = cryptoCodes.map((currency) => ({
        currency,
        fullName: coinByCode.get(currency)!.fullName,
        money: spot.free(currency).toNumber(),
        frozen: spot.frozen(currency).toNumber(),
        game: 0,
        eagle: 0,
        lucky: 0,
        prize: 0,
      }))
      return { data }
    },
    'GET /api/setting/chains': ({ query }) => ({ data: chainsOf(take(query, ['currency']).currency) }),
    'GET /api/setting/recharge-currency': listed(cryptoCodes),
    'GET /api/setting/withdraw-currency': listed(cryptoCodes.filter((code) => code !== 'HBAR')),
    'GET /api/setting/transfer-currency': listed(transferCodes),
    ...moveRoutes(exchange),
    ...historyRoutes(exchange),
    ...dailyProfitRoutes(exchange),
  }
}
