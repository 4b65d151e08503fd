/*
 * Drives the stores of the positions sheet against one running app and its test exchange. A
 * typical test names a position or an order, presses the confirm method of a dialog, and compares
 * the toasts with what the exchange or the engine still holds. The app and the stores are shared
 * by all tests, so state carries over: the perpetual tests build on the position and the order
 * that earlier ones leave, and other tests put back what they have changed. Only the recorded
 * toasts are cleared before each test.
 */
import BigNumber from 'bignumber.js'
import i18next from 'i18next'
import { runInAction } from 'mobx'
import { Platform } from 'react-native'
import Toast from 'react-native-toast-message'
import { closedLayers } from '@/components/press/closedLayers'
import { Store } from '@/core/Store'
import { Screen } from '@/core/theme/Screen'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, passes, soon, stopClock } from '@/testing/soon'
import { Panel } from '../panels/Panel'
import { DemoPositionPanel, Position, PositionPanel } from '../panels/PositionPanel'
import { positionsHeight } from '../positions/positionsHeight'
import { SheetPerpetual } from './SheetPerpetual'
import { DemoSheetPosition, SheetPosition } from './SheetPosition'
import { DemoSheetPositionContract, SheetPositionContract } from './SheetPositionContract'
import { SheetPositionMargin } from './SheetPositionMargin'
import { SheetPositionPerpetual } from './SheetPositionPerpetual'

const { ORDER_TYPES, EDIT_MODE_TYPES, SIDE_TYPES } = PERPETURL
/**
 * Gives the key followed by the values, so expectations name keys and not wording. Messages that
 * do not pass through this function are compared with i18next.t instead.
 */
const t = (key: string, values?: Record<string, string>) => [key, ...Object.values(values ?? {})].join(' ')
const marketClosed = 'tradeSheet.contract.disableCloseAtMarketClosed'
const show = jest.spyOn(Toast, 'show')
/**
 * The titles since the test began, oldest first, so toasts()[1] is the second message of the same
 * test.
 */
const toasts = () => show.mock.calls.map(([{ text1 }]) => text1)
const refusal = (message: string) => ({ text: JSON.stringify({ code: 500, message }) })

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'perpetualPage' })
})
afterAll(() => app.end())
beforeEach(() => show.mockClear())

/**
 * Sets the margin and the perpetual question together. The choice outlives the test, so a test
 * that depends on it has to set it first.
 */
const setAsking = (isAsked: boolean) =>
  runInAction(() =>
    Object.assign(app.session.user!, { confirmClose: isAsked, perpetualConfirmClose: isAsked }),
  )

it('lets everything rest when the sheet changes its height, for other rows come under the finger', () => {
  // Compared with an earlier count and not with a fixed number, because refused requests add to
  // the same counter.
  const before = closedLayers.count
  SheetPosition.toggleFullHeight()
  expect(closedLayers.count).toBe(before + 1)
  SheetPosition.setIsFullHeight(false)
})

describe('margin', () => {
  const engineOf = (isDemo: boolean) => (isDemo ? app.launcher.demo.cfd : app.launcher.cfd)
  // Asks the exchange and not the app's list, so an empty result means that the positions are
  // really closed there.
  const held = (isDemo = false) => app.exchange.margin.positions(app.user, isDemo).map(({ id }) => id)

  // Places directly at the exchange, past the order form. With a limit the result is a pending
  // order and not a position; a limit of 0 counts as none.
  async function open(code: string, { isDemo = false, limit = 0 } = {}) {
    const { id } = app.exchange.margin.place(app.user, {
      product: app.exchange.market.instruments.get(code)!.product,
      isDemo,
      isCross: false,
      isBuy: true,
      isOvernight: true,
      margin: new BigNumber(50),
      lever: new BigNumber(20),
      volume: new BigNumber(0.01),
      stopLoss: new BigNumber(0.9),
      stopProfit: new BigNumber(3),
      limit: limit ? new BigNumber(limit) : undefined,
    })
    // The app has not placed this itself, so its list is reloaded before a test acts on the
    // position.
    await engineOf(isDemo).position.refresh()
    await answered()
    return id
  }

  /** Returns what opens it again. */
  function closeMarket(code: string) {
    const { config } = app.launcher.cfd.trade.store[code]!
    // The config is changed in place, so a copy of its fields is needed to put them back.
    const before = { ...config }
    Object.assign(config, { amOpenTime: undefined })
    return () => Object.assign(config, before)
  }

  beforeEach(() => {
    // Confirming and closing all go by the product chosen in the panel, so both modes start on
    // margin.
    for (const panel of [PositionPanel, DemoPositionPanel]) panel.setProduct(Position.TYPE_MARGIN)
    // Positions that an earlier test left would spoil the exact lists expected below, in live and
    // in demo trading alike.
    for (const isDemo of [false, true]) app.exchange.margin.closeMany(app.user, held(isDemo), isDemo)
  })
  afterEach(() => Store.setIsDemo(false))

  it.each([
    ['live', false, SheetPosition, SheetPositionContract],
    ['demo', true, DemoSheetPosition, DemoSheetPositionContract],
  ])('closes one %s position, and says why when the exchange refuses', async (_, isDemo, sheet, details) => {
    // A position in the other mode, which has to survive: closing demo money must not touch live
    // money, nor the reverse.
    const other = await open('ETHUSDT', { isDemo: !isDemo })
    Store.setIsDemo(isDemo)
    const id = await open('BTCUSDT', { isDemo })
    details.setShowDetails(true)
    sheet.setPositionDialogOrderId(id)
    sheet.setPositionDialogVisible(true)
    // Refuses one request only, so the second press below reaches the exchange.
    app.exchange.faults.refuse('close.htm', refusal('Too early'), 1)
    const refused = sheet.pressPositionDialogConfirmBtn(t)
    // Checked before the answer is awaited: this dialog closes at the press and not with the
    // result.
    expect(sheet.positionDialogIsVisible).toBe(false)
    await refused
    expect([toasts(), held(isDemo), details.showDetails]).toEqual([['Too early'], [id], true])

    // A refused request is forgotten at once, so this press sends a new one and does not join the
    // refused one.
    await sheet.pressPositionDialogConfirmBtn(t)
    expect(toasts()[1]).toBe('tradeSheet.margin.closeSuccess')
    expect([held(isDemo), held(!isDemo), details.showDetails]).toEqual([[], [other], false])
  })

  it('leaves the details of another position open when a close is answered late', async () => {
    const [id, other] = [await open('BTCUSDT'), await open('ETHUSDT')]
    SheetPosition.setPositionDialogOrderId(id)
    const closed = SheetPosition.pressPositionDialogConfirmBtn(t)
    // The user moves on to the other position while the close is still running. The answer then
    // carries an id that is no longer the one shown, so the details must stay.
    SheetPosition.setPositionOrder(engineOf(false).position.list.find((position) => position.uid === other)!)
    SheetPositionContract.setShowDetails(true)
    await closed
    expect([held(false), SheetPositionContract.showDetails]).toEqual([[other], true])
    SheetPosition.setPositionOrder(null)
  })

  it('cancels a pending order, and does nothing with both flags of the dialog set', async () => {
    const position = await open('BTCUSDT')
    SheetPosition.setPositionDialogOrderId(await open('BTCUSDT', { limit: 80000 }))
    SheetPosition.setPositionDialogIsOderItem(true)
    SheetPosition.setPositionDialogIsCloseAll(true)
    await SheetPosition.pressPositionDialogConfirmBtn(t)
    // The position and the pending order are both still there: the contradictory flags led to
    // neither a close nor a cancellation.
    expect([held(), app.exchange.margin.pending(app.user).length]).toEqual([[position], 1])
    SheetPosition.setPositionDialogIsCloseAll(false)
    await SheetPosition.pressPositionDialogConfirmBtn(t)
    expect([held(), app.exchange.margin.pending(app.user)]).toEqual([[position], []])
    // A single toast for two presses shows that the first one was silent too.
    expect(toasts()).toEqual(['tradeSheet.margin.cancelSuccess'])
  })

  it.each([
    [true, 'tradeSheet.margin.closeSuccess'],
    [false, 'tradeSheet.contract.DeleteSuccess'],
  ])('closes all, asking first: %s', async (isAsked, message) => {
    setAsking(isAsked)
    await open('BTCUSDT')
    await open('ETHUSDT')
    SheetPosition.closeAll(t)
    await answered()
    // When asked, the dialog is open and both positions are still held; otherwise they are already
    // closed without a press.
    expect([SheetPosition.positionDialogIsVisible, held().length]).toEqual(isAsked ? [true, 2] : [false, 0])
    if (isAsked) await SheetPosition.pressPositionDialogConfirmBtn(t)
    // The press resolves when the exchange has accepted. The toast comes later, once the rows have
    // left the list, and nothing returned by the press waits for that.
    await answered()
    expect([held(), toasts()]).toEqual([[], [message]])
  })

  it.each([
    ['live', false, SheetPosition],
    ['demo', true, DemoSheetPosition],
  ])('calls all %s positions closed only when they have left the list', async (_, isDemo, sheet) => {
    setAsking(false)
    Store.setIsDemo(isDemo)
    for (const code of ['BTCUSDT', 'ETHUSDT', 'SOLUSDT']) await open(code, { isDemo })
    const desk = app.exchange.margin
    // Taken before the spy replaces the method, and bound because it is then called without its
    // object.
    const closeMany = desk.closeMany.bind(desk)
    // The exchange accepts the request but closes just the first of the three positions, so two
    // remain.
    jest.spyOn(desk, 'closeMany').mockImplementationOnce((user, [id]) => closeMany(user, [id!], isDemo))
    const clock = stopClock()
    sheet.closeAll(t)
    await answered()
    // No toast yet: the request was accepted, but the rows are still being waited for.
    expect([held(isDemo).length, toasts()]).toEqual([2, []])
    // As long as staleRowTime. The wait ends, the list is loaded once more, and the two remaining
    // rows turn the result into a failure message.
    await clock.advanceTimersByTimeAsync(10_000)
    await answered()
    expect(toasts()).toEqual(['tradeSheet.margin.closeAllFail'])
    // The accepted request has rested for its ten seconds by now, so this press is sent and does
    // not join it.
    sheet.closeAll(t)
    await answered()
    clock.useRealTimers()
    expect([held(isDemo), toasts()[1]]).toEqual([[], 'tradeSheet.contract.DeleteSuccess'])
  })

  it('names each closed market once, and sends nothing while all are closed', async () => {
    setAsking(false)
    await open('ETHUSDT')
    await open('ETHUSDT')
    const reopen = closeMarket('ETHUSDT')
    const name = app.launcher.cfd.trade.store.ETHUSDT!.config.name!.split(';')[0]
    // Two of two positions are in a closed market, so closing all is refused before anything is
    // sent. Both share one market, whose name appears once.
    SheetPosition.closeAll(t)
    await answered()
    expect([toasts(), held().length]).toEqual([[`${marketClosed} ${name}`], 2])
    // Now two of three are in a closed market, which is no longer all of them, so the request goes
    // out. The closed market is still named, in place of a success message.
    const btc = await open('BTCUSDT')
    SheetPosition.closeAll(t)
    await answered()
    // Comes before the expectations, so that a failure in them does not leave the market closed
    // for later tests.
    reopen()
    expect(held()).not.toContain(btc)
    expect(toasts()[1]).toBe(`${marketClosed} ${name}`)
  })
})

describe('spot', () => {
  it.each([
    ['is answered', false],
    ['gets no answer', true],
  ])('says how it went when a cancellation %s', async (_, isLost) => {
    const { spot } = app.launcher
    const ticket = spot.trade.store.BTCUSDT_CC!
    ticket.setUnitType(UNIT_TYPES.AMOUNT)
    ticket.changeOrderType(1)
    ticket.changePrice(80000)
    ticket.changeAmount('0.01')
    ticket.changeTotalByCalc()
    ticket.changeDirect(true)
    await ticket.setOrder()
    const release = spot.order.hold()
    await answered()
    release()
    const { id, price, symbol } = spot.order.data[0]!
    SheetPosition.setSpotRevokeDialogOrderInfo({ orderId: id, price, symbol })
    // The exchange carries out the cancellation, but its answer never arrives.
    if (isLost) app.exchange.faults.loseAnswer('/api/order/revoke')
    await SheetPosition.pressSpotRevokeDialogConfirmBtn(t)
    expect(toasts()).toEqual([isLost ? i18next.t('network.unknownOutcome') : 'tradeSheet.spot.revokeSuccess'])
    // Nothing is frozen in either case. With the answer lost the order is gone all the same, which
    // is why the message calls the outcome unknown and not failed.
    expect(app.user.spot.frozen('USDT').toNumber()).toBe(0)
    if (isLost) return
    // A double tap is told once; who was asked and has confirmed it again is told again.
    await SheetPosition.pressSpotRevokeDialogConfirmBtn(t)
    // The press joins the accepted request. Nobody was asked through the dialog, so the toast
    // belongs to the request and is shown once.
    expect(toasts()).toHaveLength(1)
    SheetPosition.openSpotRevokeDialog()
    // After a question the toast belongs to each call, also to one that joins: one from before and
    // one from now make two.
    await SheetPosition.pressSpotRevokeDialogConfirmBtn(t)
    expect(toasts()).toEqual(Array(2).fill('tradeSheet.spot.revokeSuccess'))
  })

  it('says so when a cancellation times out, which rejects with a plain text', async () => {
    jest.spyOn(app.launcher.spot.order, 'revoke').mockRejectedValueOnce('请求超时')
    // A fresh id, since the id of the order cancelled above could join its request, and the mocked
    // rejection would never be reached.
    SheetPosition.setSpotRevokeDialogOrderInfo({ orderId: '99' })
    await SheetPosition.pressSpotRevokeDialogConfirmBtn(t)
    expect(toasts()).toEqual([i18next.t('network.unknownOutcome')])
  })
})

describe('perpetual', () => {
  const code = 'BTC-USDT'
  // A function, because app is still unset while the body of describe runs.
  const engine = () => app.launcher.perpetual
  const deal = () => engine().deal[code]!

  async function order(amount: string, limitPrice?: number) {
    engine().setConfigData({ code, editMode: EDIT_MODE_TYPES.OPEN })
    await answered()
    deal().setOrderType(limitPrice ? ORDER_TYPES.LIMIT : ORDER_TYPES.MARKET)
    deal().setSide(SIDE_TYPES.LONG)
    deal().setLimitPrice(limitPrice ?? 0)
    deal().setAmount(amount)
    await deal().setOrder([])
  }

  beforeAll(async () => {
    // The margin tests leave the panel on margin, and closing all goes by this choice.
    PositionPanel.setProduct(Position.TYPE_PERPETUAL)
    await engine().updateAgreement()
    await engine().setAccept()
  })

  it('closes a part of a position once, however often Confirm is pressed', async () => {
    await order('0.1')
    await soon(() => engine().position.data.length)
    const [position] = engine().position.data
    engine().setConfigData({ code, editMode: EDIT_MODE_TYPES.CLOSE, position })
    deal().setOrderType(ORDER_TYPES.MARKET_CLOSE)
    deal().setAmount('0.03')
    SheetPosition.setPerpetualRevokePositionDialogOrderId(position!.positionId)
    SheetPosition.openPerpetualRevokePositionDialog()
    const first = SheetPosition.pressPerpetualRevokePositionDialogConfirmBtn()
    // The very same promise, not just an equal result: the second press has joined the first, so
    // 0.03 is closed and not 0.06.
    expect(SheetPosition.pressPerpetualRevokePositionDialogConfirmBtn()).toBe(first)
    // Unlike the margin dialog, this one stays open until the request is settled.
    expect(SheetPosition.perpetualRevokePositionDialogIsVisible).toBe(true)
    await expect(first).resolves.toBeUndefined()
    expect(SheetPosition.perpetualRevokePositionDialogIsVisible).toBe(false)
    // Counted in thousandths of a coin: 0.1 less 0.03 leaves 0.07, which is 70.
    await passes(() => expect(engine().position.data[0]!.currentPosition).toBe('70'))

    // Closing a perpetual position has no rest time, so another part of the same position can be
    // closed as soon as the first request is answered.
    deal().setOrderType(ORDER_TYPES.LIEMIT_CLOSE)
    deal().setLimitPrice(88000)
    deal().setAmount('0.02')
    await SheetPosition.pressPerpetualRevokePositionDialogConfirmBtn()
    // The limit close waits as an order of 0.02, again in thousandths. The next test cancels it.
    await passes(() => expect(engine().order.data).toMatchObject([{ volume: '20' }]))
    expect(Number(engine().order.data[0]!.price)).toBe(88000)
  })

  it('never reports a cancellation without an answer as done, and joins a second press to the first', async () => {
    SheetPosition.setPerpetualRevokeOrderDialogOrderId(engine().order.data[0]!.orderId)
    // This request times out and rejects with undefined.
    jest.spyOn(engine().order, 'revoke').mockRejectedValueOnce(undefined)
    // The rejection carries undefined, which callers would read as success. It is replaced by the
    // noAnswer error, hence a truthy result.
    await expect(SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn()).resolves.toBeTruthy()
    expect(toasts()).toContain(i18next.t('network.unknownOutcome'))
    // The unanswered request is forgotten, so the first of these presses sends a real cancellation
    // and the second joins it.
    const presses = [1, 2].map(() => SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn())
    expect(await Promise.all(presses)).toEqual([undefined, undefined])
    await passes(() => expect(engine().order.data).toEqual([]))
  })

  it('keeps the question about the next order or position when the last one is answered', async () => {
    let answer = () => {}
    // One promise answers both mocked requests, and stays open until answer is called.
    const held = new Promise<never>((resolve) => {
      answer = () => resolve(undefined as never)
    })
    for (const list of [engine().order, engine().position])
      jest.spyOn(list, 'revoke').mockReturnValueOnce(held)
    const ask = (id: string) => {
      SheetPosition.setPerpetualRevokeOrderDialogOrderId(id)
      SheetPosition.openPerpetualRevokeOrderDialog()
      SheetPosition.setPerpetualRevokePositionDialogOrderId(id)
      SheetPosition.openPerpetualRevokePositionDialog()
    }
    ask('1')
    const answers = [
      SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn(),
      SheetPosition.pressPerpetualRevokePositionDialogConfirmBtn(),
    ]
    // The questions about 2 open while the requests for 1 are still running. Their late answers
    // must close only a dialog that still asks about 1.
    ask('2')
    answer()
    await Promise.all(answers)
    const { perpetualRevokeOrderDialogIsVisible, perpetualRevokePositionDialogIsVisible } = SheetPosition
    expect([perpetualRevokeOrderDialogIsVisible, perpetualRevokePositionDialogIsVisible]).toEqual([
      true,
      true,
    ])
    SheetPosition.closePerpetualRevokeOrderDialog()
    SheetPosition.closePerpetualRevokePositionDialog()
  })

  it('cancels all on the orders tab and closes all on the positions tab, and nothing on a history', async () => {
    // Adds a waiting order to the position left by the first perpetual test, so there is one of
    // each.
    await order('0.01', 86000)
    await soon(() => engine().order.data.length)
    const counts = () => [engine().order.data.length, engine().position.data.length]
    setAsking(false)
    SheetPosition.setPerpetualTabIndex(SheetPosition.PerpetualTabIndex.history)
    SheetPosition.closeAll(t)
    SheetPosition.setPerpetualTabIndex(SheetPosition.PerpetualTabIndex.orders)
    SheetPosition.closeAll(t)
    // The order is gone and the position is not: the call on the history tab closed nothing, and
    // the one on the orders tab kept to orders.
    await passes(() => expect(counts()).toEqual([0, 1]))
    expect(SheetPosition.closeAllVisible).toBe(false)

    setAsking(true)
    SheetPosition.setPerpetualTabIndex(SheetPosition.PerpetualTabIndex.position)
    SheetPosition.closeAll(t)
    expect(SheetPosition.perpetualRevokePositionAllDialogIsVisible).toBe(true)
    await SheetPosition.pressPerpetualRevokePositionAllDialogConfirmBtn()
    expect(SheetPosition.perpetualRevokePositionAllDialogIsVisible).toBe(false)
    await passes(() => expect(counts()).toEqual([0, 0]))
  })

  it('turns the legs that are set into orders, take-profit first', () => {
    const orders = () => SheetPerpetual.getPlacePlanOrders({ side: SIDE_TYPES.SHORT, symbol: 'btc-usdt' })
    SheetPerpetual.setTradeTpslData((legs) => ({ ...legs, sl: { ...legs.sl, price: '80000' } }))
    const common = { side: 2, symbol: 'btc-usdt', source: 2, opType: 1, type: 5 }
    const stopLoss = { ...common, strategyType: 2, price: '80000', triggerPrice: '80000', priceType: 1 }
    // The take-profit leg has an empty price and is dropped. The stop-loss keeps the default last
    // price, which is sent as price type 1.
    expect(orders()).toEqual([stopLoss])
    SheetPerpetual.setTradeTpslData((legs) => ({
      ...legs,
      tp: { ...legs.tp, price: '9', priceType: 'MARK' },
    }))
    // Take-profit leads although it was set second, for the order follows the legs and not the
    // time of setting. The mark price is sent as price type 2.
    expect(orders()).toEqual([
      { ...common, strategyType: 1, price: '9', triggerPrice: '9', priceType: 2 },
      stopLoss,
    ])
  })
})

it.each([
  ['BTCUSDT_CC', '7_BTCUSDT_CC'],
  ['BTCUSDT', ''],
])('keeps a row highlighted only while its product is chosen: %s', (code, key) => {
  SheetPosition.setFocusItemKey('7_BTCUSDT_CC')
  SheetPosition.keepFocusOn(code)
  expect(SheetPosition.focusItemKey).toBe(key)
})

it('keeps a wallet strip for the first list of each product', () => {
  PositionPanel.setProduct(Position.TYPE_MARGIN)
  SheetPosition.setWalletFlag(true)
  SheetPosition.setMarginTabIndex(SheetPosition.MarginTabIndex.orders)
  // Set while the orders tab is shown, so it must not change the flag of the positions list, which
  // is found open again below.
  SheetPosition.setWalletFlag(false)
  expect([SheetPosition.walletVisible, SheetPosition.isWalletOpen]).toEqual([false, false])
  SheetPosition.setMarginTabIndex(SheetPosition.MarginTabIndex.position)
  expect([SheetPosition.isWalletOpen, DemoSheetPosition.isWalletOpen]).toEqual([true, false])
  PositionPanel.setProduct(Position.TYPE_SPOT)
  expect([SheetPosition.walletVisible, SheetPosition.isWalletOpen]).toEqual([true, false])
})

it.each([
  ['ios', 896, 300, 'lists', 543],
  ['ios', 896, 285, 'lists', 529],
  ['ios', 932, 0, 'lists', 839],
  ['ios', 896, 0, 'detail', 590],
  ['ios', 896, 0, 'close', 407],
  ['android', 896, 0, 'lists', 896],
] as const)(
  'fits the full height on %s, window %d, keyboard %d, page %s',
  (os, window, keys, page, expected) => {
    const replaced = [
      jest.replaceProperty(Platform, 'OS', os),
      jest.replaceProperty(Screen, 'screenHeight', window),
    ]
    // Scales by the window of the row: a point stays a point at 896 and becomes about 1.04 at 932.
    const scale = jest.spyOn(Screen, 'h').mockImplementation((points) => (points * window) / 896)
    SheetPosition.setIsFullHeight(true)
    SheetPosition.setKeyboardHeight(keys)
    SheetPosition.setIsKeyBoardShow(keys > 0)
    const height = positionsHeight(page, SheetPosition, false)
    // Restored before the expectation, so that a wrong height does not leave a foreign platform or
    // window size behind.
    for (const property of replaced) property.restore()
    scale.mockRestore()
    expect(height).toBe(expected)
  },
)

it('closes dialogs and edit sheets with the panel, and forgets the user at sign-out', () => {
  const openAll = () => {
    SheetPosition.setPositionDialogVisible(true)
    SheetPosition.openPerpetualRevokePositionDialog()
    SheetPositionMargin.setTpslVisible(true)
    SheetPositionPerpetual.setLeverageVisible(true)
  }
  const open = () => [
    SheetPosition.positionDialogIsVisible,
    SheetPosition.perpetualRevokePositionDialogIsVisible,
    SheetPositionMargin.sheetVisible.tpsl,
    SheetPositionPerpetual.sheetVisible.leverage,
  ]
  Panel.setVisible(true)
  openAll()
  Panel.setVisible(false)
  expect(open()).not.toContain(true)

  // The panel is already hidden, so hiding it cannot be what closes these: the sign-out has to do
  // it.
  openAll()
  SheetPosition.setPositionPopUpOrder({ uid: '7' })
  SheetPositionContract.setShowDetails(true)
  SheetPositionPerpetual.setClose(true)
  SheetPerpetual.setTradeTpslData((legs) => ({ ...legs, tp: { ...legs.tp, price: '9' } }))
  // Ends the session that all tests share, so a test that needs the user has to stand before this
  // one.
  app.session.logout()
  expect([...open(), SheetPositionContract.showDetails, SheetPositionPerpetual.showClose]).not.toContain(true)
  expect(SheetPosition).toMatchObject({ positionPopUpOrder: null, spotRevokeDialogOrderInfo: null })
  // Both legs are back to an empty price, and legs without a price yield no orders.
  expect(SheetPerpetual.getPlacePlanOrders({ side: 1, symbol: '' })).toEqual([])
})
