/*
 * Opens margin trades on five codes in turn, then has the shared sheet bench time typing into the
 * margin form and scrolling the positions.
 */
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import { benchTradeSheets } from './tradeSheets'

const codes = ['BTCUSDT', 'ETHUSDT', 'SOLUSDT', 'XRPUSDT', 'LTCUSDT']

benchTradeSheets({
  kind: 'margin',
  route: 'productPage',
  chart: 'ETHUSDT',
  form: { field: 'Margin', typed: '', result: 'Amount (ETH)' },
  openPositions(exchange, user, count) {
    for (let place = 0; place < count; place += 1) {
      // Places 0, 3, 6 and so on are cross.
      placeMarginTrade(exchange, user, codes[place % codes.length]!, { margin: 20, isCross: place % 3 === 0 })
    }
  },
})
