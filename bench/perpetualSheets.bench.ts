/*
 * Gives the user perpetual holdings spread over the exchange's contracts, then has the shared
 * sheet bench time the amount field and the scrolling list.
 */
import BigNumber from 'bignumber.js'
import { CROSS, Holding, ISOLATED } from '../exchange/desks/perpetual/Holding'
import { benchTradeSheets } from './tradeSheets'

benchTradeSheets({
  kind: 'perpetual',
  route: 'perpetualPage',
  chart: 'BTC-USDT',
  form: { field: 'Amount', typed: '0.', result: 'Cost (USDT)' },
  openPositions({ perpetual }, user, count) {
    const account = perpetual.account(user)
    const contracts = [...perpetual.contracts.values()]
    account.isAccepted = true
    account.holdings = Array.from({ length: count }, (_, place) => {
      // Starts again at the first contract when there are more holdings than contracts.
      const contract = contracts[place % contracts.length]!
      const holding = new Holding(`${place + 1}`, contract, 1, place % 3 ? ISOLATED : CROSS, 5, Date.now())
      holding.add(new BigNumber(3), contract.last, Date.now())
      return holding
    })
  },
})
