/*
 * Supplies the order book with the perpetual product's data. Names, digits and the contract factor
 * come from the shown deal, the levels from the market list, and the user's orders from the
 * launcher's list, filtered by the panel's chart. While there is no deal, unit names are empty,
 * amounts are '-' and a pressed price is refused.
 */
import { Core } from '@/core/Core'
import { decimalOf } from '@/core/numbers/math'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { Perpetual } from '@/market/Perpetual'
import { codeOf } from '@/models/perpetual/lists/LiveList'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { shownContract } from '../shownContract'
import { type BookSource, bookText, steadyOrders } from './BookSource'

export const PERPETUAL_DEPTH_UNIT = { ORDER_QTY: 1, AMOUNT: 2, TOTAL: 3 } as const

const { ORDER_QTY, AMOUNT, TOTAL } = PERPETUAL_DEPTH_UNIT
const { ORDER_TYPES, SIDE_TYPES } = PERPETURL
const limitTypes: number[] = [ORDER_TYPES.LIMIT, ORDER_TYPES.LIEMIT_CLOSE]

export const perpetualBook: BookSource = {
  list: Perpetual,
  panel: PerpetualPanel,
  // The first part of the pair names the amount: 'BTC/USDT' gives 'BTC'.
  units: () => [
    { value: AMOUNT, text: shownContract.deal?.aliasPair.split('/')[0] ?? '' },
    { value: TOTAL, text: shownContract.deal?.priceCoin ?? '' },
  ],
  firstUnit: TOTAL,
  hasUnitChoice: true,
  priceDigit: () => shownContract.deal?.precisionProductDepthPrice,
  amountText(index, side, unit) {
    const { deal } = shownContract
    const level = Perpetual.depth?.[index]?.[side]
    if (!deal || !level) return '-'
    if (unit === ORDER_QTY) return bookText(level.orderQty, deal.precisionProductDepthOrderQty)
    // A quantity of 30 with a factor of 0.01 is an amount of 0.3, and at a price of 2000 the total
    // below is 600.
    const amount = decimalOf(level.orderQty).times(deal.contractFactorNum)
    if (unit === AMOUNT) return bookText(amount, deal.precisionProductDepthAmount)
    return bookText(amount.times(level.price), deal.precisionProductDepthTotal)
  },
  ownOrders: steadyOrders(() =>
    Core.Launcher.perpetual.order.data
      .filter((order) => codeOf(order) === PerpetualPanel.chart)
      .map(({ side, price }) => ({
        side: Number(side) === SIDE_TYPES.LONG ? 'bid' : 'ask',
        price: String(price),
      })),
  ),
  // Without a deal, or with an order type outside `limitTypes`, nothing is written and false is
  // returned, so syncLimitPrice gives no haptic tap. Otherwise the price goes to both the deal's
  // limit price and its input.
  takePrice(price) {
    const { deal } = shownContract
    if (!deal || !limitTypes.includes(deal.orderType)) return false
    deal.setLimitPrice(price)
    deal.setInput({ price })
    return true
  },
}
