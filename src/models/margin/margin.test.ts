/*
 * Plays a user's trading through the real-money margin engine and compares each figure with the
 * simulated exchange's own. `move` sets a market price, `open` sends an order from the ticket, and
 * `change` edits the first position in the list. The tests share one app, user and account, so
 * their order matters: each has to leave the balance, trade type and positions that later ones
 * count on. The position opened in the test of odd rows stays open until the logout test.
 */
import { autorun } from 'mobx'
import { check } from '@/core/net/answers'
import { math } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { soon } from '@/testing/soon'
import { endApp, trader } from '@/testing/startApp'
import { startMargin } from '@/testing/startMargin'
import type { Change } from './position/Item'
import { Item as Product } from './products/Item'
import { Item as ClosedTrade, recordRow } from './record/Item'

let app: Awaited<ReturnType<typeof startMargin>>
// Quotes for both charts must be subscribed before the first test, or `move` would wait for prices
// that don't arrive.
beforeAll(async () => {
  app = await startMargin()
  await app.session.login(trader)
  await soon(() => app.session.user?.contractMoney === 5000)
  app.cfd.position.active()
  for (const code of ['BTCUSDT', 'ETHUSDT']) app.cfd.startChart(code)
  await soon(() => app.exchange.quotes.subscriptions.some(({ charts }) => charts.length === 2))
})
afterAll(async () => {
  await endApp(app)
})

const user = () => app.exchange.users.all[0]!
const desk = () => app.exchange.margin
const free = () => user().margin.free('USDT').toNumber()

/** The market stands still except where a test moves it. */
async function move(asset: string, price: number) {
  const { market, quotes } = app.exchange
  market.setPrice(asset, price)
  // The exchange acts on the new price before it publishes it. When `move` returns, positions that
  // the price ends are closed there, but the app's list may need a refresh to show it.
  desk().tick(Date.now())
  quotes.publish([...market.instruments.values()], Date.now())
  await soon(() => Number(app.cfd.trade.store[`${asset}USDT`]!.price) === price)
}

/** Fills in the ticket as the order form does, and sends it. */
async function open(code: string, { margin = 150, lever = 20, isBuy = true, limit = 0 } = {}) {
  // A `limit` of 0 means a market order. The amount is cut to four decimals: 150 × 20 / 87000
  // gives 0.0344.
  const ticket = app.cfd.trade.store[code]!
  ticket.changeDirect(isBuy)
  ticket.changeOrderType(limit ? 1 : 0)
  if (limit) ticket.changePrice(limit)
  ticket.changeLever(lever)
  ticket.changeMargin(margin)
  const price = limit || Number(ticket.price)
  ticket.setAmount(new math(margin).times(lever).div(price).dp(4, math.ROUND_DOWN).toFixed())
  ticket.calculate(-0.9, 10)
  await ticket.order()
  await app.cfd.position.refresh()
}

/**
 * The edit changes the item in the app first; `config` then sends the part that `kind` names.
 */
const change = (edit: () => void, kind: Change) => {
  edit()
  return app.cfd.position.config(app.cfd.position.list[0]!.uid, undefined, kind)
}

it('opens, changes and loses an isolated position, figure for figure as the exchange has it', async () => {
  const { position, record } = app.cfd
  await move('BTC', 87000)
  await open('BTCUSDT')
  const [item] = position.list
  const [trade] = desk().positions(user(), false)
  expect(item).toMatchObject({ uid: trade!.id, margin: 150, lever: 20, serviceCharge: 1.8, stopLoss: 0.9 })
  // The margin of 150 and the fee of 1.8 leave 4848.2.
  await soon(() => app.session.user!.contractMoney === 5000 - 151.8)

  await move('BTC', 87123.4)
  expect(item!.originIncome).toBe(desk().gain(trade!).toNumber())
  // The gain is 3000 × 123.4 / 87000 = 4.25517, cut to 4.2551. Divided by the margin of 150 it is
  // 2.836 percent, cut to 2.83.
  expect([item!.income, item!.rate]).toEqual([4.2551, 2.83])

  await expect(change(() => item!.setMargin(150.3), 'margin')).resolves.toBe('订单修改成功')
  expect(trade!.ticket.margin.toFixed()).toBe('150.3')
  // Raising the margin from 150 to 150.3 takes the difference of 0.3 from 4848.2.
  expect(free()).toBe(4847.9)

  await change(() => item!.seTpsl(2, 0.35), 'tpsl')
  expect(trade!.ticket).toMatchObject({ stopLoss: new math(0.35), stopProfit: new math(2) })
  await position.refresh()
  // The stop price is read after the refresh and tried from both sides: one above it the position
  // lives, at the price itself it closes.
  const { stopLossPrice } = item!
  await move('BTC', stopLossPrice + 1)
  expect(trade!.isOpen).toBe(true)
  await move('BTC', stopLossPrice)
  expect(trade!.isOpen).toBe(false)

  await position.refresh()
  expect(position.list).toEqual([])
  await record.refresh()
  const income = trade!.closing!.income.dp(2, math.ROUND_DOWN).toNumber()
  expect(record.list[0]).toMatchObject({ uid: trade!.id, closeSource: '止损', income })

  await soon(() => app.session.user!.contractMoney === free())
  // The whole free balance is accepted as a margin and leaves exactly 0.
  await open('BTCUSDT', { margin: free() })
  expect(free()).toBe(0)
  await position.close(position.list[0]!.uid)
  // The list and the balance are brought up to date for the next test.
  await Promise.all([position.refresh(), app.session.user!.keepUpdate()])
})

it('gives a closed position the trigger prices that it had, to the last digit', () => {
  const row = {
    id: 1,
    commodityCode: 'BTCUSDT',
    isBuy: true,
    opPrice: 300,
    priceDigit: 2,
    lever: 10,
    margin: 75,
  }
  // The stops of a closed trade are amounts of money. With 75 × 10 = 750 at a price of 300, a loss
  // of 25 is a move of 10, so 290. A loss of 67.25 is a move of 26.9, so 273.1, and a profit of
  // 100.1 one of 40.04, so 340.04.
  const pricesAt = (stopLoss: number, stopProfit: number) => {
    const trade = new ClosedTrade(check(recordRow, { ...row, stopLoss, stopProfit }), undefined, false)
    return [trade.stopLossPrice, trade.stopProfitPrice]
  }
  expect([pricesAt(-25, 25), pricesAt(-67.25, 100.1)]).toEqual([
    [290, 310],
    [273.1, 340.04],
  ])
})

it('keeps an accepted change when an older answer comes late', async () => {
  const { position } = app.cfd
  await open('BTCUSDT')
  const [item] = position.list
  // The holdings answer is held back while the change is accepted, so it arrives with the stop
  // loss from before the change.
  const held = app.exchange.faults.hold('scheme/holdings')
  position.refresh()
  await held.arrived
  await change(() => item!.seTpsl(2, 0.35), 'tpsl')
  // Collecting each value that observers see also catches a brief return to the old stop loss,
  // which a check at the end would miss.
  const seen = new Set<number>()
  const stop = autorun(() => seen.add(item!.slOR))
  held.release()
  await position.refresh()
  stop()
  expect([...seen]).toEqual([0.35])
  await position.close(item!.uid)
  await position.refresh()
})

it('covers cross positions with the whole account', async () => {
  const { position, trade, order } = app.cfd
  const { wallet } = app.session
  // The tickets are switched to cross here and back at the end of the test, as later tests expect
  // isolated ones.
  for (const code of ['BTCUSDT', 'ETHUSDT']) trade.store[code]!.switchTradeType()
  await open('BTCUSDT', { margin: 900, lever: 50 })
  await open('ETHUSDT', { margin: 600, lever: 30, isBuy: false })
  await move('ETH', 2950.55)
  // A buy limit at 80000 lies under the market and stays pending, so the figures compared below
  // also have to account for its frozen money.
  await open('BTCUSDT', { margin: 200, limit: 80000 })
  await soon(() => order.list.length === 1)
  await soon(() => app.session.user!.contractMoney === free())

  // Each liquidation price must match the exchange's, cut to the product's digits, and so must the
  // margin ratio of the account.
  const compare = () => {
    for (const trade of desk().positions(user(), false)) {
      const item = position.keys.get(trade.id)!
      const price = desk().liquidationPrice(trade).dp(item.priceDigit, math.ROUND_DOWN).toNumber()
      expect([item.marginType, item.crossLiquidationPrice]).toEqual([TRADE_TYPE_CROSS, price])
    }
    expect(wallet!.getMarginRatio()).toBeCloseTo(desk().marginRatio(user(), false).toNumber(), 8)
  }
  compare()
  // The position keeps its size, so the profit must not jump before the new margin is known.
  const size = () => Number(position.list[0]!.leverOR) * position.list[0]!.mgOR
  const sizeBefore = size()
  await change(() => position.list[0]!.modifyLever(60), 'lever')
  expect(size()).toBeCloseTo(sizeBefore, 0)
  await position.refresh()
  // The new lever changes the margin held, so the balance has to arrive before the figures are
  // compared again.
  await soon(() => app.session.user!.contractMoney === free())
  compare()

  await order.revoke(order.list[0]!.uid)
  await soon(() => !order.list.length && app.session.user!.contractMoney === free())
  // Revoking the sole pending order must release all that it froze.
  expect(user().margin.frozen('USDT').toNumber()).toBe(0)
  const [ether, bitcoin] = ['ETHUSDT', 'BTCUSDT'].map((code) => position.list.find(({ id }) => id === code)!)
  await expect(position.close(ether!.uid)).resolves.toBe('平仓提交成功')
  await soon(() => position.list.length === 1 && app.session.user!.contractMoney === free())

  // With the other position closed and no order pending, the long one's liquidation price is
  // tested at its edge: 0.1 above it the position survives, at the price it is gone.
  const end = bitcoin!.crossLiquidationPrice
  await move('BTC', Number((end + 0.1).toFixed(1)))
  expect(desk().positions(user(), false)).toHaveLength(1)
  await move('BTC', end)
  expect(desk().positions(user(), false)).toHaveLength(0)
  for (const code of ['BTCUSDT', 'ETHUSDT']) trade.store[code]!.switchTradeType()
  // The liquidation has cost the account money, so it is filled up for the tests that follow.
  user().margin.add('USDT', 1000)
  await Promise.all([position.refresh(), app.session.user!.keepUpdate()])
})

it('keeps every position in sight, whatever its product or its neighbours', async () => {
  const { position, total } = app.cfd
  await open('BTCUSDT')
  const [row] = desk().rows(desk().positions(user(), false), '')
  const delisted = {
    ...row,
    id: 'x',
    commodityCode: 'GONE',
    contractCode: 'GONE',
    stopLoss: -0.35,
    margin: 5,
    priceDigit: 0,
  }
  // The answer mixes a null, a row with nothing but an id, a delisted product and a normal row.
  // The first two are dropped without taking the others along.
  const rows = [null, { id: 'y' }, delisted, row] as never[]
  position.packing(rows)
  expect(position.list.map(({ uid }) => uid)).toEqual([row!.id, 'x'])
  const lost = position.keys.get('x')!
  // A stop loss of -0.35 on a margin of 5 is the share 0.07. Without a product the limits are 0.
  expect(lost).toMatchObject({ lever: 20, stopLoss: 0.07, marginMin: 0, marginMax: 0, leverMax: 0 })
  lost.setMargin(7)
  // The size stays at 5 × 20 = 100, so a margin of 7 means a lever of 14.2857, cut to 14.28.
  expect([lost.margin, lost.lever, lost.marginRange.max]).toEqual([7, '14.28', 0])

  // Once a product is known under that code, the same item object takes over its limits and
  // digits, and the unsent margin of 7 gives way to the row's 5.
  total.GONE = total.ETHUSDT!
  position.packing(rows)
  expect(position.keys.get('x')).toBe(lost)
  const limits = { marginMin: 10, marginMax: 100, leverMax: 100, stopLossMax: 0.9 }
  expect(lost).toMatchObject({ margin: 5, priceDigit: 2, ...limits })

  const { price } = position.keys.get(row!.id)!
  // Neither a quote of "--" nor a row with a null price may replace the last known price.
  position.processing(`${row!.contractCode},1,--,1,1`)
  position.packing([{ ...row!, price: null }] as never[])
  expect(position.keys.get(row!.id)).toMatchObject({ price })
  await position.refresh()
})

it('sends an edit of a position whose row one answer has left out', async () => {
  const { position } = app.cfd
  const [item] = position.list
  // The empty answer takes the position out of the list and the refresh brings it back. The edit
  // is made on the object from before, which must still be the one that is sent.
  position.packing([])
  await position.refresh()
  await change(() => item!.seTpsl(3, 0.4), 'tpsl')
  expect(desk().positions(user(), false)[0]!.ticket).toMatchObject({ stopProfit: new math(3) })
})

it('waits with profits and covers for a price, but not for that of a product that is gone', async () => {
  const { position, total } = app.cfd
  const [row] = desk().rows(desk().positions(user(), false), '')
  const isKnown = () => [position.isProfitKnown, position.isCoverKnown]
  // A price of 0 counts as not known yet, so the income of 0 is not to be taken for a real one.
  const unpriced = { ...row!, id: 'z', price: 0 }
  position.packing([unpriced] as never[])
  expect([position.list[0]!.income, ...isKnown()]).toEqual([0, false, false])
  // One quote for the contract makes the profit and the cover known.
  position.processing(`${row!.contractCode},1,90000,1,1`)
  expect([position.list[0]!.income === 0, ...isKnown()]).toEqual([false, true, true])

  // An earlier test has registered this product, so it is removed first. No quote can come for it,
  // and waiting would leave the totals unknown for good.
  delete total.GONE
  position.packing([{ ...unpriced, id: 'x', commodityCode: 'GONE', contractCode: 'GONE' }] as never[])
  expect([position.income, ...isKnown()]).toEqual(['0.0000', true, true])
  await position.refresh()
})

it.each(['record', 'order'] as const)('names a trade as soon as its product is known: %s', (name) => {
  const { [name]: list, total } = app.cfd
  const [row] = desk().rows(desk().positions(user(), false), '')
  const load = () => list.packing([{ ...row, commodityCode: 'GC' }] as never[])
  // The product exists without a config at first, so the trade is loaded before it has a name.
  total.GC = new Product('GC')
  load()
  // A row on the screen follows its trade alone.
  const [trade] = list.list
  // The observer reads the trade object from the first load, so the name shows up only if the
  // second load reaches that same object.
  let shown: string | undefined
  const end = autorun(() => {
    shown = trade!.config?.name
  })
  total.GC.setConfig({ name: 'Gold' })
  load()
  expect(shown).toBe('Gold')
  end()
})

it.each(['position', 'record', 'order'] as const)('takes no data for an empty list: %s', async (name) => {
  const path = { position: 'holdings', record: 'scheme/history', order: 'scheme/limit' }[name]
  app.cfd[name].clear()
  // A successful answer with null data has to count as loaded and empty, not as failed.
  app.exchange.faults.refuse(path, { text: '{"code":200,"data":null}' }, 1)
  await app.cfd[name].refresh()
  expect(app.cfd[name]).toMatchObject({ isLoaded: true, hasFailed: false, list: [] })
  await app.cfd.position.refresh()
})

it.each<[Change | 'other', string]>([
  ['margin', '持仓订单不存在'],
  ['other', '订单修改类型未匹配'],
])('refuses a change it cannot send: %s', async (kind, reason) => {
  // The unknown id "x" is refused with a valid kind and the real id with an unknown kind, so each
  // reason is met by itself.
  const { uid } = app.cfd.position.list[0]!
  const id = kind === 'other' ? uid : 'x'
  await expect(app.cfd.position.config(id, undefined, kind as Change)).rejects.toBe(reason)
})

it('puts the margin back when the exchange refuses', async () => {
  const [item] = app.cfd.position.list
  await expect(change(() => item!.seTpsl(-1, 0), 'tpsl')).rejects.toHaveProperty('message')
  await expect(change(() => item!.setMargin(150), 'margin')).rejects.toHaveProperty('message')
  expect(item!.margin).toBe(150)
})

it('forgets the user at the logout, whatever the exchange still answers', async () => {
  const { position, record, order } = app.cfd
  expect(position.list).toHaveLength(1)
  // The record list is loaded first so that the logout has something to clear.
  await record.refresh()
  // The delay keeps two requests under way while the user logs out, and a third starts afterwards.
  // None of their answers may fill a list again.
  app.exchange.faults.delay = 40
  const late = [position.refresh(), record.refresh()]
  Store.setLogin(false)
  await Promise.all([...late, record.refresh()])
  expect([position, record, order].map(({ list }) => list)).toEqual([[], [], []])
})
