/*
 * Supplies the order book with the spot product's data. The ticket and the depth record are looked
 * up by the panel's chart at each call and not kept, so names, digits and price writes follow the
 * panel when its product changes.
 */
import { Core } from '@/core/Core'
import { decimalOf } from '@/core/numbers/math'
import { Spot } from '@/market/Spot'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { type BookSource, bookText, steadyOrders } from './BookSource'

export const SPOT_DEPTH_UNIT = { AMOUNT: 1, TOTAL: 2 } as const

const ticket = () => Core.Launcher.spot.trade.store[SpotPanel.chart ?? '']
const book = () => Core.Launcher.spot.trade.depth[SpotPanel.chart ?? '']

export const spotBook: BookSource = {
  list: Spot,
  panel: SpotPanel,
  units: () => [
    { value: SPOT_DEPTH_UNIT.AMOUNT, text: ticket()?.crypto ?? '' },
    { value: SPOT_DEPTH_UNIT.TOTAL, text: ticket()?.currency ?? '' },
  ],
  firstUnit: SPOT_DEPTH_UNIT.AMOUNT,
  hasUnitChoice: false,
  priceDigit: () => book()?.priceDigit,
  amountText(index, side, unit) {
    const amount = Spot.depth?.[index]?.[side]?.amount
    if (unit === SPOT_DEPTH_UNIT.AMOUNT) return bookText(amount, book()?.cryptoDigit)
    // The total uses the coin's USDT rate, and a coin without a rate counts as 1: an amount of 3
    // gives 7.5 at a rate of 2.5, and 3 without one.
    const rate = Core.Launcher.app.rates.USDT?.[ticket()?.crypto ?? ''] ?? 1
    return bookText(decimalOf(amount).times(rate), book()?.currencyDigit)
  },
  ownOrders: steadyOrders(() =>
    Core.Launcher.spot.order.data
      .filter(({ code }) => code === SpotPanel.chart)
      .map(({ buy, price = '' }) => ({ side: buy ? 'bid' : 'ask', price })),
  ),
  // Without a ticket nothing is changed and the result is false, so no haptic tap follows.
  takePrice(price) {
    ticket()?.changePrice(price)
    return !!ticket()
  },
}
