/*
 * Serves the public data of the perpetual contracts and joins it with the account and order routes
 * into one table. The lists run over contracts gathered once when the routes are built, while
 * requests for one contract look it up by the rest of the path. The handlers written out here ask
 * for no signed-in user.
 */
import type { Exchange } from '../Exchange'
import { take } from '../http'
import type { Routes } from '../routes'
import { accountRoutes } from './perpetual/account'
import { orderRoutes } from './perpetual/orders'

/** Public contract data and trader statistics. */
export const perpetualRoutes = (exchange: Exchange): Routes => {
  const { perpetual } = exchange
  // Copied once, so a contract added to the map later would be missing from the lists, though not
  // from the lookups by path.
  const contracts = [...perpetual.contracts.values()]
  const infoOf = (code: string) => {
    const contract = perpetual.contract(code)
    const flagPrice = contract.mark.toFixed(contract.digits)
    const nextFundTime = perpetual.nextFundTime
    // The spread stands after flagPrice and before nextFundTime, so a field of the same name in
    // `prices()` would replace the first but not the second.
    return { symbol: contract.symbol, flagPrice, ...contract.prices(), nextFundTime, thirdPriceWeight: '' }
  }
  return {
    'GET /swap/contract/list': ({ query }) => {
      take(query, [])
      return { data: { contractItemVOs: contracts.map((contract) => contract.names()) } }
    },
    'GET /swap/contract/listAll': () => ({ data: contracts.map((contract) => contract.detail()) }),
    'GET /swap/contract/contractDetail/*': ({ rest }) => ({ data: perpetual.contract(rest).detail() }),
    'GET /swap/contract/commonInfo': () => ({ data: contracts.map(({ code }) => infoOf(code)) }),
    'GET /swap/contract/commonInfo/*': ({ rest }) => ({ data: infoOf(rest) }),
    'GET /swap/contract/contract/risk/list/*': ({ rest }) => ({ data: perpetual.contract(rest).tiers }),
    'GET /swap/contract/contract/risk/detail/*': ({ rest, query }) => {
      const tier = perpetual.contract(rest).tierOf(Number(take(query, ['leverage']).leverage))
      // The answer's leverage is the highest one the tier allows, not the one asked for.
      return { data: { ...tier, leverage: tier.maxUserLeverage } }
    },
    ...accountRoutes(exchange),
    ...orderRoutes(exchange),
  }
}
