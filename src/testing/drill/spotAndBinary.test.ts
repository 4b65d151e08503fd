/*
 * Drills three acts of the trade sheet: placing a spot order, cancelling one and placing a binary
 * bet. Each act is a base object spread into two rows, one with `asks` and one with `button`,
 * which `drill` receives together. The `open` functions for orders and bets show the sheet first,
 * then feed a price straight into the launcher and fill in the amount. `booked` counts on the
 * exchange's side, while `known`, where it is given, counts in the app's own state.
 */
import { productByCode } from '@exchange/market/products'
import { act } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { Platform } from 'react-native'
import { apiPaths } from '@/core/net/apiPaths'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { type } from '../marginSheet'
import type { OpenApp } from '../openApp'
import { soon } from '../soon'
import { drill } from './drill'
import { showOrderSheet, showPositions } from './tradePanel'

const pair = 'SOLUSDT_CC'
const product = 'BTCUSDT_1'
const stake = 'Invest (USDT)'

const usualPrice = 100

/**
 * Hands the launcher the price as a JSON string, without going through the exchange. A factor of
 * 1.5 turns the usual 100 into 150.
 */
function quotePair({ launcher }: OpenApp, factor = 1) {
  const card = { symbol: pair, price: usualPrice * factor }
  act(() => launcher.spot.trade.processing(JSON.stringify(card)))
}

const quoteRound = ({ launcher }: OpenApp, factor = 1) => {
  // The tracker must exist by now, or reading its `detail` throws.
  const tracker = launcher.game.history[product]!
  act(() => tracker.quote({ symbol: tracker.detail.contractCode, price: 30_000 * factor }))
}

const openOrders = ({ exchange, user }: OpenApp) => exchange.spot.list(user, true, 0, Infinity)

const order = {
  request: apiPaths.spot.open,
  // The exchange gets the same 100 that `quotePair` shows the app, so both sides start from one
  // price.
  prepare: ({ exchange }: OpenApp) => exchange.market.setPrice('SOL', usualPrice),
  async open(app: OpenApp) {
    SpotPanel.setDirect(true)
    await showOrderSheet(Modal.TYPE_SPOT, pair)
    quotePair(app)
    type('Total', '100')
  },
  quote: quotePair,
  amount: 'Total',
  booked: ({ exchange, user }: OpenApp) => exchange.spot.received(user).length,
  change: 1,
  success: 'Order placed',
}

const cancel = {
  request: apiPaths.spot.revoke,
  prepare(app: OpenApp) {
    const { exchange, user } = app
    // Clears what earlier runs left open, so that exactly the order placed below is there to
    // cancel.
    for (const { id } of openOrders(app)) exchange.spot.cancel(user, id)
    // A buy at 10 lies far below the usual 100, so the order can stay open until it is cancelled.
    const [volume, price] = [new BigNumber(1), new BigNumber(10)]
    exchange.spot.place(user, { product: productByCode.get(pair)!, isBuy: true, volume, price })
  },
  open() {
    // Chosen before the sheet is shown, so that it opens on the orders.
    SheetPosition.setSpotTabIndex(SheetPosition.SpotTabIndex.orders)
    return showPositions(Modal.TYPE_SPOT)
  },
  booked: (app: OpenApp) => openOrders(app).length,
  known: ({ launcher }: OpenApp) => launcher.spot.order.count,
  change: 1,
  success: 'Order canceled',
}

const bet = {
  request: apiPaths.game.order,
  // The products load after the start-up.
  prepare: ({ launcher }: OpenApp) => soon(() => launcher.game.list.length),
  async open(app: OpenApp) {
    await showOrderSheet(Modal.TYPE_BINARY, product)
    quoteRound(app)
    type(stake, '10')
  },
  quote: quoteRound,
  amount: stake,
  booked: ({ exchange, user }: OpenApp) => exchange.binary.betsOf(user).length,
  // Positions come in groups, each with its own list; flattening them counts bets and not groups.
  known: ({ launcher }: OpenApp) => launcher.game.position.flatMap(({ list }) => list).length,
  change: 1,
  success: 'Success',
}

drill([
  {
    ...order,
    name: 'a spot order',
    asks: 'Buy',
    withdrawsConfirm: true,
    events: ['spotTrade', 'spotTradeConfirmation', 'spotTradeOk', `fb_${Platform.OS}_spotTrade_ok`],
  },
  {
    ...order,
    name: 'a spot order, unasked',
    button: 'Buy',
    events: ['spotTrade', 'spotTradeOk', `fb_${Platform.OS}_spotTrade_ok`],
  },
  { ...cancel, name: 'cancelling a spot order', asks: 'Cancel Order' },
  { ...cancel, name: 'cancelling a spot order, unasked', button: 'Cancel Order' },
  {
    ...bet,
    name: 'a Flarion bet',
    asks: 'Up',
    withdrawsConfirm: true,
    events: ['binaryTrade', 'binaryTradeConfimation', 'binaryTradeOk', `fb_${Platform.OS}_binaryTrade_ok`],
  },
  {
    ...bet,
    name: 'a Flarion bet, unasked',
    button: 'Up',
    events: ['binaryTrade', 'binaryTradeOk', `fb_${Platform.OS}_binaryTrade_ok`],
  },
])
