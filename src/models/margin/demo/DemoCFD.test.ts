/*
 * Runs the demo engine against a simulated exchange and checks that trades there leave the real
 * margin balance alone. All tests share one app, logged in and switched to demo mode, with a chart
 * started for BTCUSDT. `open` fills in and sends that product's ticket, and the last test moves a
 * fake clock to see the products renewed.
 */
import { Store } from '@/core/Store'
import { answered, soon, stopClock } from '@/testing/soon'
import { endApp, trader } from '@/testing/startApp'
import { startMargin } from '@/testing/startMargin'

let app: Awaited<ReturnType<typeof startMargin>>
beforeAll(async () => {
  app = await startMargin()
  await app.session.login(trader)
  Store.setIsDemo(true)
  app.demo.startChart('BTCUSDT')
  const ticket = app.demo.trade.store.BTCUSDT!
  // An order needs a price and a fee rate on the ticket, so the tests wait for both and for the
  // demo balance.
  await soon(() => app.session.user?.contractGame === 100000 && ticket.price && ticket.chargeRate)
})
afterAll(async () => {
  Store.setIsDemo(false)
  await endApp(app)
})

const user = () => app.exchange.users.all[0]!

/**
 * A margin of 1000 at lever 10 gives a position worth 10000, which is divided by the price for the
 * amount. Nothing here switches the ticket back, so the isolated position has to be opened before
 * the cross one.
 */
async function open(isCross = false) {
  const ticket = app.demo.trade.store.BTCUSDT!
  if (isCross) ticket.switchTradeType()
  ticket.changeDefer(true)
  ticket.changeLever(10)
  ticket.changeMargin(1000)
  ticket.setAmount((10000 / Number(ticket.price)).toFixed(4))
  ticket.calculate(-0.9, 10)
  await ticket.order()
  await app.demo.position.refresh()
}

it('trades simulated money only', async () => {
  const { position, record } = app.demo
  const desk = app.exchange.margin
  await open()
  await open(true)
  // Two margins of 1000 and fees of 12 are taken from 100000.
  await soon(() => app.session.user!.contractGame === 97988)
  // The app lists the newest position first, the exchange the oldest, hence index 1 for the cross
  // one.
  const [cross, isolated] = position.list
  const trade = desk.positions(user(), true)[1]!
  expect(cross!.marginType).toBe(3)
  expect(cross!.crossLiquidationPrice).toBe(desk.liquidationPrice(trade).dp(1, 1).toNumber())

  isolated!.setMargin(1200)
  await position.config(isolated!.uid)
  isolated!.seTpsl(3, 0.5)
  await position.config(isolated!.uid, '修改订单', 'lever')
  const { margin, stopLoss } = desk.positions(user(), true)[0]!.ticket
  expect([margin.toNumber(), stopLoss.toNumber()]).toEqual([1200, 0.5])

  await position.close(cross!.uid)
  await position.closeAll()
  await record.refresh()
  expect(record.list).toHaveLength(2)
  expect(record.list[0]!.luckyDeduction).toBeUndefined()
  // The real 5000 is untouched, while the demo account gets both margins back and lacks just the
  // 12.
  expect(user().margin.free('USDT').toNumber()).toBe(5000)
  expect(user().demo.free('USDT').toNumber()).toBe(99988)
})

it('has no pending orders to ask for or to revoke', async () => {
  const { order } = app.demo
  await order.refresh()
  expect(order.list).toEqual([])
  await expect(order.revoke('1')).rejects.toBe('限價订单不存在')
})

it('has no rows and no game of its own', () => {
  for (const name of ['data', 'codeMap', 'game']) expect(app.demo).not.toHaveProperty(name)
})

it('has new hours and contracts after an hour, as the other engine has, and keeps what was typed', async () => {
  const trades = [app.demo.trade, app.cfd.trade]
  for (const { store } of trades) store.BTCUSDT!.setAmount('0.07')
  const data = { BTCUSDT: { amCloseTime: '05:00' }, CL: { contractCode: 'CL2704' } }
  const text = JSON.stringify({ code: 200, data })
  // One refusal and one new answer are prepared for each of the two engines.
  app.exchange.faults.refuse('tradeList', { status: 502 }, trades.length)
  app.exchange.faults.refuse('commodity/tradeList', { text }, trades.length)
  stopClock()
  // The app comes back to the foreground twice, and by the second time 65 minutes have passed.
  for (const minutes of [50, 15]) {
    Store.setAppState('background')
    jest.setSystemTime(Date.now() + minutes * 60_000)
    Store.setAppState('active')
    await answered()
  }
  // After the refused request the old hours still stand; three seconds later the new ones must be
  // in.
  expect(trades[0]!.store.BTCUSDT!.config.amCloseTime).toBe('24:00')
  jest.advanceTimersByTime(3000)
  await answered()
  jest.advanceTimersByTime(0)
  jest.useRealTimers()
  for (const { store, Index } of trades) {
    expect(store.BTCUSDT).toMatchObject({ amount: '0.07', config: { amCloseTime: '05:00' } })
    expect([Index.CL, store.CL2704?.id, store.CL2703?.renewed().code]).toEqual(['CL2704', 'CL', 'CL2703'])
  }
})
