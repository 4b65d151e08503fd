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
  await soon(() => app.exchange.quotes.subscriptions[0]?.rows.includes('CL2703'))

  const { mixed, 数字货币: coins } = Store.groupMap
  expect(Store.group).toHaveLength(5)
  expect([mixed, coins?.length]).toEqual([['BTCUSDT'], 5])
  expect(Store.zone.filter(({ name }) => name === 'crypto')).toHaveLength(1)
  expect(cfd.total.BTCUSDT).toMatchObject({ zone: 'crypto', DC: true })
  expect(cfd.total).not.toHaveProperty('BTCUSDTTWT')
  expect(new Set(cfd.forChart).size).toBe(cfd.forChart.length)
  await soon(() => cfd.data.dailyQuotesData.BTCUSDT?.length === 24)
})

it('asks for the fees once a second while the exchange is down, however long that takes', async () => {
  stopClock()
  const asked: string[] = []
  const connect = async ({ url }: { url: string }) => {
    asked.push(url)
    throw undefined
  }
  const products = { BTCUSDT: new Item('BTCUSDT') }
  new ProductLoader(products, { connect } as unknown as Req, () => {}).load(['BTCUSDT'])
  await jest.advanceTimersByTimeAsync(30000)
  jest.useRealTimers()
  const { config, getChargeUnit } = apiPaths.common
  const countOf = (path: string) => asked.filter((url) => url === path).length
  expect([countOf(config), countOf(getChargeUnit)]).toEqual([11, 31])
})

it('drops fees that were asked for another login', async () => {
  const item = new Item('BTCUSDT')
  const answers: ((fee: number) => void)[] = []
  const connect = () =>
    new Promise((resolve) =>
      answers.push((fee) => resolve({ data: { BTCUSDT: { chargeUnitList: [1, fee] } } })),
    )
  const loader = new ProductLoader({ BTCUSDT: item }, { connect } as unknown as Req, () => {})
  const first = loader.loadFees(['BTCUSDT'])
  Store.setLogin(true)
  const second = loader.loadFees(['BTCUSDT'])
  answers[1]!(0.4)
  answers[0]!(0.6)
  await Promise.all([first, second])
  expect(item.charge.chargeUnitList).toEqual([1, 0.4])
  Store.setLogin(false)
})
