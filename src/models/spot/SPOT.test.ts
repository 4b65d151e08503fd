/*
 * Drives the spot engine against a simulated exchange, from loading the pairs to quotes, the order
 * book and a user's orders. One exchange, launcher and socket serve all tests, which run in order:
 * prices and balances left by one are the starting point of the next. What arrives over the
 * network is awaited with `passes`, while the exchange's own state is read directly and serves as
 * the expected value.
 */
import type { Exchange } from '@exchange/Exchange'
import { runInAction, when } from 'mobx'
import type { Launcher } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Quote } from '@/core/sockets/Quote'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { passes } from '@/testing/soon'
import { startApp, trader } from '@/testing/startApp'
import type { Brief } from './Brief'

const code = 'BTCUSDT_CC'
let exchange: Exchange
let launcher: Launcher
let socket: Quote

beforeAll(async () => {
  const app = await startApp()
  exchange = app.exchange
  launcher = app.launcher
  Storage.setCurrentPage('spotPage')
  // Everything fails once before it works.
  for (const path of ['newspot', 'tradeList', 'getChargeUnit'])
    exchange.faults.refuse(path, { status: 500 }, 1)
  const common = await Core.Req.connect<InitialConfig>({ url: apiPaths.common.initial })
  const hosts = common.quoteDomainList[0]!
  socket = new Quote({ key: 'qts', url: hosts })
  launcher.spot.startData('market')
  launcher.spot.startChart(code)
  launcher.spot.start(hosts, common, socket)
  // The first start is still waiting for its configuration here, so this one only hands over its
  // socket and returns.
  launcher.spot.start(hosts, common, socket)
  // `start` resolves before the pairs' configurations have arrived, so its promise wouldn't tell
  // when the engine is ready.
  await when(() => Store.spot)
})
afterAll(async () => {
  socket.end()
  await exchange.stop()
})

const instrument = () => exchange.market.instrument(code)!

it('knows its pairs with their groups, configurations and fees', async () => {
  const { spot } = launcher
  expect(spot.forChart.map(({ id }) => id)).toContain('SOLUSDT_CC')
  expect(spot.total[code]!.config).toMatchObject({ currency: 'USDT', priceDigit: 1 })
  expect(Store.spotGroup.filter(({ name }) => name === 'POS')).toEqual([
    { name: 'POS', list: ['ETHUSDT_CC', 'SOLUSDT_CC', 'ADAUSDT_CC'] },
  ])
  expect(Store.dataSpot.spot).toHaveLength(spot.forChart.length)
  expect(spot.trade.depth[code]!.groups).toEqual(['0.1', '1', '10'])
  // Fees load independently of the configurations and may come after the start has finished.
  await passes(() => expect(spot.total[code]!.charge).toEqual({ chargeUnitList: [1, 1] }))
  await passes(() => expect(spot.data.dailyQuotesData.ETHUSDT_CC).toHaveLength(24))
})

it('follows rows, card and trades', async () => {
  const { trade } = launcher.spot
  // Only one tick follows, so the subscription has to be in place before it.
  await passes(() => expect(exchange.quotes.subscriptions[0]).toMatchObject({ charts: [code] }))
  exchange.market.setPrice('BTC', 90000)
  exchange.tick()
  const price = instrument().price
  const row = Store.dataSpot.spot!.find((candidate) => candidate.code === code) as Brief
  await passes(() => {
    // Row, card and ticket each keep a price of their own; one tick has to bring all three to the
    // same value.
    expect([row.price, trade.chart[code]!.price, trade.store[code]!.price]).toEqual([price, price, price])
  })
  trade.turnover[code]!.updateShowData()
  expect(trade.turnover[code]!.data[0]).toMatchObject({ price: instrument().lastTrade!.price })
})

it('has the same book as the exchange after a thousand messages, some of them lost, repeated or late', async () => {
  const book = launcher.spot.trade.depth[code]!
  const late: string[] = []
  let count = 0
  // Maps each frame to the frames delivered in its place. Only those with this prefix are counted
  // and disturbed: every 41st is lost, every 29th doubled, every 53rd held back until the next
  // undisturbed one. So 53 arrives after 54, but 318 only after 320, because 319 is a doubled one.
  exchange.faults.frames = (text) => {
    if (!text.startsWith('{"cmid":7001')) return [text]
    count += 1
    if (count % 41 === 0) return []
    if (count % 29 === 0) return [text, text]
    if (count % 53 === 0) late.push(text)
    return count % 53 === 0 ? [] : [text, ...late.splice(0)]
  }
  // Counts disturbed frames, not ticks. The pause gives the socket and timers a turn between the
  // bursts.
  while (count < 1000) {
    for (let moment = 0; moment < 3; moment += 1) exchange.tick()
    await new Promise((resolve) => setTimeout(resolve, 5))
  }
  // From here on frames pass unchanged, so the book can catch up. One still waiting in `late` is
  // never delivered.
  exchange.faults.frames = (text) => [text]
  const levelsOf = (side: 'bids' | 'asks') =>
    book[side].levels.map(({ price, amount }) => [Number(price), Number(amount)])
  await passes(() => {
    expect(levelsOf('bids')).toEqual(instrument().levels('bids'))
    expect(levelsOf('asks')).toEqual(instrument().levels('asks'))
  }, 8000)
})

describe('orders of a signed-in user', () => {
  const user = () => exchange.users.all[0]!
  // The free and the frozen amount, in this order.
  const held = (coin: string) => [user().spot.free(coin).toNumber(), user().spot.frozen(coin).toNumber()]
  const followsBalances = () =>
    passes(() => {
      const { currency, crypto } = launcher.spot.trade.store[code]!.moneies
      expect([currency, crypto]).toEqual([held('USDT')[0], held('BTC')[0]])
    })
  let stop: () => void

  beforeAll(async () => {
    await launcher.app.start()
    await launcher.user.login(trader)
    exchange.market.setPrice('BTC', 88000)
    exchange.tick()
    // Polls every 100 ms instead of the usual 5 seconds, so changes to the orders show up quickly.
    stop = launcher.spot.order.intervalUpdate(0.1)
    await passes(() => expect(launcher.spot.trade.store[code]!.price).toBe(instrument().price))
  })
  afterAll(() => stop())

  // Without a price it places a market order, with one a limit order. The total is calculated from
  // the amount, so the amount has to be set first.
  const order = (isBuy: boolean, amount: string, price?: number) => {
    const ticket = launcher.spot.trade.store[code]!
    ticket.setUnitType(UNIT_TYPES.AMOUNT)
    ticket.changeOrderType(price ? 1 : 0)
    if (price) ticket.changePrice(price)
    ticket.changeAmount(amount)
    ticket.changeTotalByCalc()
    ticket.changeDirect(isBuy)
    return ticket.setOrder()
  }

  it('buys at the market price and shows the order in the history', async () => {
    const { history, trade } = launcher.spot
    const ticket = trade.store[code]!
    // The sums below build on these opening balances, so they have to be there before the order
    // goes out.
    await passes(() => expect([ticket.money, ticket.moneies.crypto]).toEqual([25000, 0.5]))
    const [best] = instrument().levels('asks')
    expect(await order(true, '0.0001')).toBe('Order placed')
    // The fee of 0.1% is taken from the coin bought: 0.0001 BTC brings 0.0000999, which leaves
    // 0.5000999.
    expect(held('BTC')).toEqual([0.5 + 0.0001 * 0.999, 0])
    expect(held('USDT')[0]).toBeCloseTo(25000 - 0.0001 * best![0], 6)
    history.initList()
    await passes(() => expect(history.data).toHaveLength(1))
    // The fee is 0.0001 × 0.001. As a plain number it would print as "1e-7", so this also checks
    // that it is written out.
    expect(history.data[0]).toMatchObject({
      configName: 'BTC',
      type: 1,
      status: 8,
      opPrice: String(best![0]),
      rate: 100,
      charge: '0.0000001',
    })
    expect([ticket.amount, ticket.total]).toEqual([0, 0])
    await followsBalances()
  })

  it('keeps a limit order open until the market reaches it', async () => {
    const { spot } = launcher
    // The market stands near 88000, so a sale at 90000 can't be filled yet and its 0.02 BTC is
    // frozen.
    await order(false, '0.02', 90000)
    await passes(() =>
      expect(spot.order.data).toMatchObject([{ price: '90000', volume: '0.02', rate: 0, code }]),
    )
    expect(held('BTC')[1]).toBe(0.02)
    // The market price in the order list comes with the quote rows, so it takes a new frame to
    // appear.
    exchange.tick()
    await passes(() => expect(spot.order.data[0]!.marketPrice).toBe(instrument().price))
    exchange.market.setPrice('BTC', 91000)
    for (let moment = 0; moment < 50; moment += 1) exchange.tick()
    await passes(() => expect(spot.order.data).toEqual([]))
    // 0.5000999 from the purchase less 0.02 sold; no fee is taken in BTC this time.
    expect(held('BTC')).toEqual([0.4800999, 0])
    // When an order leaves the polled list, `Order` reloads the balances.
    await followsBalances()
  })

  it('cancels an open order and frees what it held', async () => {
    const { spot } = launcher
    const [before] = held('USDT')
    await order(true, '0.1', 80000)
    // 0.1 × 80000 = 8000 USDT move from free to frozen; cancelling has to return exactly that,
    // without a fee.
    expect(held('USDT')).toEqual([before! - 8000, 8000])
    await passes(() => expect(spot.order.data).toHaveLength(1))
    const { id, price, symbol } = spot.order.data[0]!
    await spot.order.revoke({ orderId: id, price, symbol })
    await passes(() => expect(spot.order.data).toEqual([]))
    expect(held('USDT')).toEqual([before, 0])
    await followsBalances()
  })

  it('says why an order was refused and keeps the ticket as it was', async () => {
    const refused = { message: 'Insufficient balance' }
    // About 0.48 BTC is left, so selling 7 is refused both at the market price and with a limit.
    await expect(order(false, '7')).rejects.toMatchObject(refused)
    await expect(order(false, '7', 99000)).rejects.toMatchObject(refused)
    // An accepted order sets the amount back to 0, but after a refusal the input stays for the
    // user to correct.
    expect(launcher.spot.trade.store[code]).toMatchObject({ amount: '7', targetPrice: '99000' })
  })

  it('asks for the fees of whoever is signed in, and takes them in any form', async () => {
    const connect = jest.spyOn(Core.Req, 'connect')
    // Has to be set before signing out, which triggers the request at once. The rate comes in
    // another shape than the unit list seen earlier, and is stored as it is.
    exchange.faults.refuse('getChargeUnit', { text: `{"code":200,"data":{"${code}":{"rate":"0.1"}}}` }, 1)
    runInAction(() => Store.setLogin(false))
    expect(connect).toHaveBeenCalledWith(
      expect.objectContaining({
        url: apiPaths.common.getChargeUnit,
        data: expect.objectContaining({ brand: 'QZR' }),
      }),
    )
    await passes(() => expect(launcher.spot.total[code]!.charge).toMatchObject({ rate: '0.1' }))
  })
})
