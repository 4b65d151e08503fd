/*
 * Drives the lists of open and past orders with a faked connection and a faked clock. Each request
 * lands in `asked` in the order of sending and stays pending until a test answers it by its index,
 * so answers can come late, out of order or not at all. What the lists show, and which requests
 * they sent meanwhile, is then compared. The login state and the app's language are shared by the
 * tests and have to be set for each of them.
 */
import { runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { initI18n } from '@/core/language/initI18n'
import { Lang } from '@/core/language/Lang'
import type { ConnectOptions } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { History } from './History'
import { Item } from './Item'
import { Order } from './Order'

// The real module reads the wallet from Core.Launcher, which these tests don't install.
jest.mock('./account', () => ({ reloadBalances: () => {} }))

/**
 * The options of a request together with the two functions that settle its promise.
 */
type Request = ConnectOptions & { resolve: (answer: unknown) => void; reject: (reason?: unknown) => void }

let asked: Request[]
const item = new Item('BTCUSDT_CC')
item.setConfig({ code: 'BTCUSDT_CC', contractCode: 'BTC-S', name: 'Bitcoin;比特币' })
/**
 * The last two constructor arguments of both lists: socket codes by product code, and items by
 * product code.
 */
const table = [{ BTCUSDT_CC: 'BTC-S' }, { BTCUSDT_CC: item }] as const

beforeEach(() => {
  // 31 March is the 90th day of 2026, so a window of 90 days that includes today begins on 1
  // January.
  jest.useFakeTimers({ now: Date.parse('2026-03-31T15:00:00+08:00') })
  asked = []
  jest
    .spyOn(Core.Req, 'connect')
    .mockImplementation(
      (options) => new Promise((resolve, reject) => asked.push({ ...options, resolve, reject })) as never,
    )
})
afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
})

/**
 * The async variant also runs promise callbacks, so `pass(0)` is enough to let a settled request
 * reach the list.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)
const settle = async (at: number, answer: unknown) => {
  asked[at]!.resolve(answer)
  await pass(0)
}
/**
 * The ids count up from `from`: `rows(19, 20)` has the ids 19 to 38.
 */
const rows = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index, commodity: 'BTCUSDT_CC' }))
const ids = (list: Order | History) => list.data.map(({ id }) => id)
const pages = () => asked.map(({ data }) => data && 'page' in data && data.page)

describe('open orders', () => {
  beforeEach(() => Store.setLogin(true))
  afterEach(() => Store.setLogin(false))

  it('show the overlay for the first load only, and are asked for until they have come', async () => {
    const order = new Order(Core.Req, ...table)
    const stop = order.intervalUpdate()
    asked[0]!.reject('请求超时')
    await pass(4000)
    expect([order.isLoaded, order.hasFailed]).toEqual([false, true])
    await settle(1, { data: [] })
    stop()
    // Polling would ask again within these 100 seconds, so the two requests counted below also
    // prove that `stop` works.
    await pass(100000)
    expect(asked.map(({ animate }) => animate)).toEqual([true, false])
    expect([order.isLoaded, order.hasFailed]).toEqual([true, false])
    expect(asked[0]!.data).toMatchObject({
      createTimeGe: '2026-01-01 00:00:00',
      createTimeLe: '2026-03-31 23:59:59',
    })
  })

  it('drop answers that are older than an own cancel or than a logout', async () => {
    const order = new Order(Core.Req, ...table)
    order.intervalUpdate()
    await settle(0, { data: rows(1, 2) })
    // The next poll goes out as request 1 and stays unanswered while the cancel, request 2, is
    // sent and confirmed.
    await pass(5000)
    const cancel = order.revoke({ orderId: 2 })
    await settle(2, { code: 200 })
    await cancel
    // This poll was sent before the cancel. Its three rows are outdated, so the list stays at the
    // ids 1 and 2.
    await settle(1, { data: rows(1, 3) })
    expect(ids(order)).toEqual([1, 2])
    // Request 3 went out after the cancel, so its answer counts.
    await settle(3, { data: rows(1, 1) })
    expect(ids(order)).toEqual([1])
    await pass(5000)
    order.clear()
    // Request 4 was pending when the list was cleared, and its row must not show up after that.
    await settle(4, { data: rows(3, 1) })
    expect(ids(order)).toEqual([])
  })

  it('show figures without exponents, the live price and the name in the language of the app', async () => {
    const order = new Order(Core.Req, ...table)
    order.intervalUpdate()
    // The lower-case product code must still find its pair, and 0.1 filled of 0.3 gives the rate
    // of 33.33 percent below.
    const received = { id: 1, commodity: 'btcusdt_cc', price: 1e-7, volume: '0.3', opVolume: 0.1, status: 7 }
    await settle(0, { data: [received] })
    order.updateMarketPrice({ 'BTC-S': { price: '1.2E-7' } })
    expect(order.data[0]).toMatchObject({
      price: '0.0000001',
      code: 'BTC-S',
      marketPrice: '0.00000012',
      configName: 'Bitcoin',
    })
    expect(order.data[0]!.rate).toBeCloseTo(33.333333)
    // A pair that is missing from the prices falls back to 0 and doesn't keep its last price.
    order.updateMarketPrice({})
    runInAction(() => {
      Lang.language = 'zh-CN'
    })
    expect(order.data[0]).toMatchObject({ marketPrice: 0, configName: '比特币' })
    // The language is global state, so it is set back before other tests run.
    runInAction(() => {
      Lang.language = null
    })
  })
})

describe('the order history', () => {
  beforeEach(() => Store.setLogin(true))

  it('goes on to the first empty page when the server counts nothing', async () => {
    const history = new History(Core.Req, ...table)
    history.initList()
    // The pages hold the ids 1 to 20, 21 to 40 and none. The third `loadNextList` must not send a
    // fourth request.
    for (const page of [0, 1, 2]) {
      await settle(page, { data: rows(1 + 20 * page, page < 2 ? 20 : 0) })
      await pass(1000)
      history.loadNextList()
    }
    expect([asked.length, ids(history).length, history.isFetchFinally]).toEqual([3, 40, true])
  })

  it('neither complains nor asks again when the session has ended', async () => {
    const toast = jest.fn()
    new History(Core.Req, ...table).initList(toast)
    // The login ends before the rejection arrives, so the 401 counts as a result of the logout: no
    // toast and no repetition.
    Store.setLogin(false)
    asked[0]!.reject({ code: 401, message: 'Please log in' })
    await pass(5000)
    expect([asked.length, toast.mock.calls]).toEqual([1, []])
  })

  it('repeats a failed page each second without overlay, until the list is left', async () => {
    await initI18n('en-US')
    const toast = jest.fn()
    const history = new History(Core.Req, ...table)
    const leave = history.initList(toast)!
    asked[0]!.reject({ code: 500, message: 'Down' })
    // Three seconds bring just one repetition, because that request is itself still pending.
    await pass(3000)
    expect(asked.map(({ animate }) => animate)).toEqual([true, false])
    asked[1]!.reject(undefined)
    await pass(6000)
    asked[2]!.reject('请求超时')
    await pass(0)
    // Three failures give two toasts: the server's own message, and a single network text for the
    // two failures after it.
    expect(toast.mock.calls).toEqual([['Down'], [expect.stringContaining('Network anomaly')]])
    leave()
    await pass(60000)
    expect(asked).toHaveLength(3)
  })

  it('keeps its rows for the chart while its list opens and closes, and gets missing ones without overlay', async () => {
    const history = new History(Core.Req, ...table)
    // The list is opened and left at once. Request 0 stays unanswered, so `catchUp` still has rows
    // to get.
    history.initList()!()
    history.pages.catchUp()
    expect(asked[1]!.animate).toBe(false)
    await settle(1, { data: rows(1, 2) })
    const leave = history.initList()!
    expect(ids(history)).toEqual([1, 2])
    await settle(2, { data: rows(1, 3) })
    leave()
    expect(ids(history)).toEqual([1, 2, 3])
  })

  it('drops what an earlier user is still being sent', async () => {
    const history = new History(Core.Req, ...table)
    history.initList()
    history.reset()
    history.initList()
    // This answer belongs to the request from before the reset. It must neither add rows nor end
    // the loading state of the new request.
    await settle(0, { data: rows(1, 2), total: 2 })
    expect([ids(history), history.loading]).toEqual([[], true])
    await settle(1, { data: rows(7, 1), total: 1 })
    expect([ids(history), history.loading]).toEqual([[7], false])
  })

  it('loads each page once, also when somebody scrolls while a failed one is repeated', async () => {
    const history = new History(Core.Req, ...table)
    history.initList()
    await settle(0, { data: rows(1, 20), total: 41 })
    history.loadNextList()
    await pass(1000)
    asked[1]!.reject()
    await pass(3000)
    // Request 2 is already repeating page 2, so scrolling must not add another request for it.
    history.loadNextList()
    // Two new orders have shifted the pages.
    await settle(2, { data: rows(19, 20), total: 43 })
    await pass(1000)
    history.loadNextList()
    // The received rows add up to 20 + 20 + 3 = 43, the server's total, although 19 and 20 came
    // twice and just 41 ids differ.
    await settle(3, { data: rows(39, 3), total: 43 })
    expect(pages()).toEqual([1, 2, 2, 3])
    expect(ids(history)).toEqual(rows(1, 41).map(({ id }) => id))
    expect(history.isFetchFinally).toBe(true)
    await pass(1000)
    history.loadNextList()
    expect(asked).toHaveLength(4)
  })

  it('starts again from the first page on a pull', async () => {
    const history = new History(Core.Req, ...table)
    history.initList()
    await settle(0, { data: rows(1, 20), total: 40 })
    await pass(1000)
    history.refreshList()
    // The second pull falls into the first one's request and sends nothing.
    history.refreshList()
    expect([pages(), history.refresh]).toEqual([[1, 1], true])
    // An empty first page replaces the 20 old rows, so orders that are gone don't linger.
    await settle(1, { data: [] })
    expect([ids(history), history.refresh, history.isFetchFinally]).toEqual([[], false, true])
  })
})
