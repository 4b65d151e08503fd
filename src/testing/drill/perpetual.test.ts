/*
 * Runs perpetual orders, closings, cancellations, margin, leverage and stop-loss edits through the
 * drill. `having` writes the starting position and orders straight into the exchange's account and
 * then makes the app reload them. The acts work on the app's screens, and their figures are
 * compared between the exchange (`holding`, `account`) and the app (`listed`, `getProduct`).
 * Prices reach the product through `hearPrice`, which must follow the opening of a screen.
 */
import { CROSS, ISOLATED, type MarginType } from '@exchange/desks/perpetual/Holding'
import { act } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { Platform } from 'react-native'
import { apiPaths } from '@/core/net/apiPaths'
import { getProduct } from '@/trade/perpetual/getProduct'
import { Modal } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SheetPerpetual } from '@/trade/sheet/stores/SheetPerpetual'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { type } from '../marginSheet'
import type { OpenApp } from '../openApp'
import { drill } from './drill'
import { press, settle } from './stage'
import { showOrderSheet, showPositions } from './tradePanel'

const paths = apiPaths.perpetual.usd
const code = 'BTC-USDT'
const price = 30_000
const stopLoss = 'Stop Loss Price (USDT)'
const tabs = SheetPosition.PerpetualTabIndex

const account = ({ exchange, user }: OpenApp) => exchange.perpetual.account(user)
const holding = (app: OpenApp) => account(app).holdings[0]
const listed = ({ launcher }: OpenApp) => launcher.perpetual.position.rawData[0]

/**
 * `stop` and `extra` need `contracts`, because both act on the position that these open.
 */
type Books = { contracts?: number; limits?: number[]; stop?: string; extra?: number; marginType?: MarginType }

/** An account with one long position of the given size, limit orders at these prices, and nothing else. */
const having =
  ({ contracts, limits = [], stop, extra, marginType = ISOLATED }: Books) =>
  async (app: OpenApp) => {
    // The order matters: the price, the emptied lists, the leverage and the balance are in place
    // before anything is bought.
    const { perpetual: desk, market } = app.exchange
    const [own, contract] = [account(app), desk.contract(code)]
    // Without a limit the price is undefined, which makes it the order that opens the position;
    // with one, it stays on the books as a ticket.
    const buy = (volume: number, limit?: BigNumber) =>
      desk.open(own, contract, { side: 1, volume: new BigNumber(volume), price: limit, attached: [] })
    market.setPrice('BTC', price)
    Object.assign(own, { isAccepted: true, holdings: [], tickets: [] })
    own.set(contract, { leverage: 20, marginType })
    // Pays just the difference, so the balance is 5000 whatever earlier tests left: from 4800 it
    // adds 200, from 5200 it takes 200 away.
    own.pay(new BigNumber(5000).minus(own.balance))
    if (contracts) buy(contracts)
    for (const limit of limits) buy(10, new BigNumber(limit))
    // Two plans surround the price of 30,000, one at 31,000 and the stop below it. `trigger` later
    // finds the stop by its `strategyType` of 2.
    if (stop) {
      desk.plan(own, holding(app)!, { strategyType: 1, priceType: 1, triggerPrice: '31000' })
      desk.plan(own, holding(app)!, { strategyType: 2, priceType: 1, triggerPrice: stop })
    }
    if (extra) desk.changeMargin(own, holding(app)!, new BigNumber(extra))
    // The exchange was changed behind the app's back, so the app has to fetch the agreement, the
    // leverage and the positions anew.
    await app.launcher.perpetual.updateAgreement()
    app.launcher.perpetual.updateMarginLeverage()
    await app.launcher.perpetual.updatePositionAndCurrent()
  }

/**
 * Does nothing while there is no product. A factor of 1.02 makes the price 30,600, and 0 takes it
 * away.
 */
const hearPrice = (factor = 1) =>
  act(() => getProduct()?.updateRealTimeMarketPrice({ marketPrice: price * factor }))

function showList(tab: number) {
  SheetPosition.setPerpetualTabIndex(tab)
  return showPositions(Modal.TYPE_PERPETUAL)
}

/**
 * The price is given after the details have settled and before the edit sheet opens, so the sheet
 * finds a market price.
 */
async function showEditSheet(button: string) {
  await showList(tabs.position)
  await press('Details')
  await settle()
  hearPrice()
  await press(button)
}

/**
 * Both figures count contracts, and no position counts as 0. The forms take another unit: an
 * amount of 0.1 is booked as 100 contracts.
 */
const size = {
  booked: (app: OpenApp) => holding(app)?.size ?? 0,
  known: (app: OpenApp) => listed(app)?.currentPosition ?? 0,
}

const order = {
  ...size,
  request: `POST ${paths.order}`,
  prepare: having({}),
  async open() {
    PerpetualPanel.setDirect(true)
    await showOrderSheet(Modal.TYPE_PERPETUAL, code)
    hearPrice()
    type('Amount', '0.1')
  },
  quote: (_app: OpenApp, factor: number) => hearPrice(factor),
  amount: 'Amount',
  change: 100,
  success: 'Order submitted successfully',
}

const orderAsked = {
  ...order,
  asks: 'Buy',
  withdrawsConfirm: true,
  events: [
    'perpetualTrade',
    'perpetualTradeConfirmation',
    'perpetualTradeOk',
    'perpetualTradeOk',
    'fb_android_perpetualTrade_ok',
  ],
}

/**
 * An amount of 0.2 closes 200 of the 500 contracts, so 300 remain and a second, unwanted closing
 * would show in the books.
 */
const close = {
  ...size,
  request: `POST ${paths.position}`,
  prepare: having({ contracts: 500 }),
  async open() {
    await showList(tabs.position)
    await press('Close Order')
    type('Amount', '0.2')
  },
  amount: 'Amount',
  change: 200,
  success: 'Position closed',
}

/**
 * Nothing is typed here, so the inherited `amount` is unset; otherwise the drill would look for
 * its field. The whole position of 500 goes, and the toast counts it as one.
 */
const closeAll = {
  ...close,
  request: paths.positionAll,
  open: () => showList(tabs.position),
  amount: undefined,
  change: 500,
  success: 'Close All succeeded: 1, failed: 0.',
}

/**
 * The method is part of the request because placing an order uses the same path with POST. The
 * limit lies below the market, so the order is still open when it is cancelled.
 */
const cancel = {
  request: `DELETE ${paths.order}`,
  prepare: having({ limits: [29_000] }),
  open: () => showList(tabs.orders),
  booked: (app: OpenApp) => account(app).tickets.length,
  known: ({ launcher }: OpenApp) => launcher.perpetual.order.rawData.length,
  change: 1,
  success: 'Order canceled',
}

const cancelAll = {
  ...cancel,
  request: paths.orderAll,
  prepare: having({ limits: [29_000, 28_000] }),
  change: 2,
}

/**
 * The extra 100 leaves room to take 25 out again. Adding and reducing can share these figures,
 * since the drill compares the size of the change and not its direction.
 */
const margin = {
  request: paths.adjustPositionMargin,
  prepare: having({ contracts: 500, extra: 100 }),
  booked: (app: OpenApp) => holding(app)?.margin,
  known: (app: OpenApp) => listed(app)?.margin,
  success: 'Action completed successfully',
  withdrawsConfirm: true,
}

const typeLeverage = () => type('Leverage', '25')

/** Sets a position's stop-loss. */
const trigger = (text: string, stop?: string) => ({
  prepare: having({ contracts: 500, stop }),
  open: () => showEditSheet('TP/SL').then(() => type(stopLoss, text)),
  // A missing stop counts as 0. Setting one at 29800 is thus a change of 29800, and moving it from
  // there to 29700 a change of 100.
  booked: (app: OpenApp) =>
    holding(app)?.plans.find(({ strategyType }) => strategyType === 2)?.triggerPrice ?? 0,
  known: () => getProduct()?.positionOrdersStopLossNum?.triggerPrice ?? 0,
  change: Math.abs(Number(text) - Number(stop ?? 0)),
  success: order.success,
})

drill([
  { ...orderAsked, name: 'a perpetual order' },
  {
    ...order,
    name: 'a perpetual order, unasked',
    button: 'Buy',
    events: ['perpetualTrade', `fb_${Platform.OS}_perpetualTrade_ok`, 'perpetualTradeOk'],
  },
  {
    ...orderAsked,
    name: 'a perpetual order with its stop',
    // The stop field has to be made visible before the sheet is filled in.
    async open() {
      SheetPerpetual.setTradeTpslVisible(true)
      await order.open()
      type(stopLoss, '29000')
    },
    // Counts the plans on the position, not its contracts: the order must bring its one stop
    // along, from 0 to 1.
    booked: (app) => holding(app)?.plans.length ?? 0,
    known: (app) => listed(app)?.orders?.length ?? 0,
    change: 1,
    // Without a price the stop is out of its range, and says so itself.
    quote: undefined,
  },
  { ...close, name: 'closing a part of a perpetual position', asks: 'Close Order' },
  { ...close, name: 'closing a part of a perpetual position, unasked', button: 'Close Order' },
  { ...closeAll, name: 'closing all perpetual positions', asks: 'Close All' },
  { ...closeAll, name: 'closing all perpetual positions, unasked', button: 'Close All' },
  { ...cancel, name: 'cancelling a perpetual order', asks: 'Cancel Order' },
  { ...cancel, name: 'cancelling a perpetual order, unasked', button: 'Cancel Order' },
  { ...cancelAll, name: 'cancelling all perpetual orders', asks: 'Cancel All' },
  { ...cancelAll, name: 'cancelling all perpetual orders, unasked', button: 'Cancel All' },
  {
    ...margin,
    name: 'adding perpetual margin',
    // The trailing point is what a half-typed decimal looks like, and it must still be booked as
    // 25.
    open: () => showEditSheet('Margin').then(() => type('Margin (USDT)', '25.')),
    change: 25,
  },
  {
    ...margin,
    name: 'reducing perpetual margin',
    // The sheet opens for adding, so it is switched over before the amount is typed.
    async open() {
      await showEditSheet('Margin')
      await press(/^Switch/)
      type('Margin (USDT)', '25')
    },
    change: 25,
  },
  {
    name: 'the leverage of a perpetual position',
    request: paths.updateLeverage + code,
    prepare: having({ contracts: 500, marginType: CROSS }),
    // The same typing fills the form at first and again after a refusal. It raises the leverage
    // from 20 to 25, a change of 5.
    open: () => showEditSheet('Leverage').then(typeLeverage),
    refill: typeLeverage,
    booked: (app) => holding(app)?.leverage,
    known: () => getProduct()?.leverage,
    change: 5,
    success: margin.success,
  },
  {
    ...trigger('29800'),
    name: 'setting a perpetual trigger',
    request: paths.conditionBatchOrder,
    withdrawsConfirm: true,
  },
  { ...trigger('29700', '29800'), name: 'moving a perpetual trigger', request: paths.updateConditionOrder },
  {
    ...trigger('', '29800'),
    name: 'removing a perpetual trigger',
    request: cancel.request,
    success: cancel.success,
  },
])
