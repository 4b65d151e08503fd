/*
 * Starts the margin engine against a test exchange, and tries the fee loading of a product loader
 * alone with a hand-made request object. The first test leads the engine through a failed start, a
 * shared second attempt and a refused product load, then reads what the global store and the
 * engine have registered. The clock is stopped for the middle part, so that timers run only when
 * the test moves time.
 */
import { Core } from '@/core/Core'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { Quote } from '@/core/sockets/Quote'
import { soon, stopClock } from '@/testing/soon'
import { startApp } from '@/testing/startApp'
import { Item } from './products/Item'
import { ProductLoader } from './products/ProductLoader'

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
})
afterAll(() => app.exchange.stop())

it('registers its products once, and gets their prices, however often the start is tried', async () => {
  const { cfd } = app.launcher
  Store.addGroup('defMarginFavor', [])
  Store.addGroup('mixed', ['BTCUSDT', 'BTCUSDT_CC'])
  const common = await Core.Req.connect<InitialConfig>({ url: apiPaths.common.initial })
  common.names.push('BTCUSDTTWT:x', 'no kind')
  common.zones.push({ code: 'late', list: 'BTCUSDT;BTCUSDTTWT' })
  const hosts = common.quoteDomainList[0]!
  const socket = new Quote({ key: 'qts', url: hosts })
  cfd.startData('home')

  stopClock()
  const { zones } = common
  // Without zones the start fails before anything is registered, so the store keeps just the two
  // groups added above.
  Object.assign(common, { zones: undefined })
  await cfd.start(hosts, common, socket)
  expect(Store.group).toHaveLength(2)
  Object.assign(common, { zones })
  app.exchange.faults.refuse('tradeList', { status: 502 }, 1)
  jest.advanceTimersByTime(4000)
  const start = cfd.start(hosts, common, socket)
  expect(cfd.start(hosts, common, socket)).toBe(start)
  expect(await start).toBeUndefined()
  jest.advanceTimersByTime(3000)
  jest.useRealTimers()
  expect(await cfd.start(hosts, common, socket)).toBe(true)
  // The home list asked for rows before the start, and the first product load was refused, so it
  // had no product to subscribe to. `takeConfigs` subscribes its holder again when the
  // configurations arrive.
  await soon(() => app.exchange.quotes.subscriptions[0]?.rows.includes('CL2703'))

  const { mixed, 数字货币: coins } = Store.groupMap
  expect(Store.group).toHaveLength(5)
  // `register` puts the filtered list in the old group's place, so BTCUSDT_CC is gone from
  // `mixed`.
  expect([mixed, coins?.length]).toEqual([['BTCUSDT'], 5])
  expect(Store.zone.filter(({ name }) => name === 'crypto')).toHaveLength(1)
  expect(cfd.total.BTCUSDT).toMatchObject({ zone: 'crypto', DC: true })
  expect(cfd.total).not.toHaveProperty('BTCUSDTTWT')
  expect(new Set(cfd.forChart).size).toBe(cfd.forChart.length)
  await soon(() => cfd.data.dailyQuotesData.BTCUSDT?.length === 24)
})

it('lets an order wait for the fees of whoever is signed in', async () => {
  const item = new Item('BTCUSDT')
  const asked: { url: string; answer(fee: number): void }[] = []
  const connect = ({ url }: { url: string }) =>
    new Promise((resolve) => {
      const answer = (fee: number) => resolve({ data: { BTCUSDT: { chargeUnitList: [1, fee] } } })
      if (url !== apiPaths.common.config) asked.push({ url, answer })
    })
  const loader = new ProductLoader({ BTCUSDT: item }, { connect } as unknown as Req, () => {})
  loader.load(['BTCUSDT'])
  Store.setLogin(true)
  loader.loadFees()
  const fee = loader.fees.need().then(() => item.charge.chargeUnitList?.[1])
  // The guest's answer, 0.6, comes after the login has asked for the user's own fees. `need` must
  // not settle on it: the order waits for the second answer, 0.4.
  asked[0]!.answer(0.6)
  asked[1]!.answer(0.4)
  expect([await fee, asked.map(({ url }) => url)]).toEqual([
    0.4,
    [apiPaths.common.getChargeUnit, apiPaths.common.chargeUnit],
  ])
  Store.setLogin(false)
})
