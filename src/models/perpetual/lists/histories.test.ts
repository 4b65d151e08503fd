/*
 * Runs the paged lists of orders and closed positions against a simulated exchange, with the clock
 * stopped so that a test decides when pauses and retries pass. The setup trades once, and the
 * tests share that history. They judge a list by the rows it holds and the page numbers it asked
 * for, as a lost or doubled page shows in one or the other.
 */
import BigNumber from 'bignumber.js'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { soon, stopClock } from '@/testing/soon'
import { startApp, trader } from '@/testing/startApp'
import { History } from './History'
import type { ListSources } from './LiveList'
import { PositionHistory } from './PositionHistory'

const path = '/swap/future/order/trade'
const busy = { text: '{"code":500,"message":"Busy"}' }
const sources: ListSources = {
  total: {},
  deal: {},
  hasFunds: true,
  funds: { accounts: { USDT: { accb: 0, frozen: 0 } } },
}

let app: Awaited<ReturnType<typeof startApp>>
let history: History
let toasts: string[]
let connect: jest.SpyInstance

const asked = () => connect.mock.calls.filter(([{ url }]) => url === path).map(([{ data }]) => data.page)
/** Waits out the list's pause and its response. */
const wait = async (isSo: () => unknown, seconds = 1.1) => {
  await jest.advanceTimersByTimeAsync(seconds * 1000)
  await soon(isSo)
}

beforeAll(async () => {
  app = await startApp()
  await app.session.login(trader)
  const { perpetual, users } = app.exchange
  const account = perpetual.account(users.all[0]!)
  account.isAccepted = true
  const contract = perpetual.contract('SOL-USDT')
  // The 45 rounds open one order each, and the odd ones also close the position: 45 + 22 = 67
  // orders, or three pages of 20 and one of 7, and 22 closed positions.
  for (let trade = 0; trade < 45; trade += 1) {
    perpetual.open(account, contract, { side: 1, volume: new BigNumber(trade + 1), attached: [] })
    if (trade % 2) perpetual.closeAll(account)
  }
  connect = jest.spyOn(Core.Req, 'connect')
  stopClock()
})
afterAll(() => app.exchange.stop())

beforeEach(() => {
  connect.mockClear()
  Store.setLogin(true)
  toasts = []
  history = new History(sources)
})

it('loads page after page to the end, however often it is asked', async () => {
  history.initList((message) => toasts.push(message))
  for (const rows of [20, 40, 60, 67]) {
    // In the first round page 1 is already due from initList, and this call must not make it a
    // second request.
    history.loadNextList()
    await wait(() => history.rawData.length === rows)
  }
  expect(history.isFetchFinally).toBe(true)
  history.loadNextList()
  await jest.advanceTimersByTimeAsync(3000)
  expect(asked()).toEqual([1, 2, 3, 4])
  expect(new Set(history.rawData.map(({ id }) => id)).size).toBe(67)
})

// The refused request is repeated after a pause. The refresh follows that repeat at once, so page
// 1 is requested three times, yet only one answer may fill the list: 20 rows, not 40.
it('neither loses nor mixes pages when it is pulled down during a retry', async () => {
  app.exchange.faults.refuse(path, busy, 1)
  history.initList((message) => toasts.push(message))
  await wait(() => toasts.length === 1)
  expect(history.loading).toBe(false)
  await wait(() => asked().length === 2, 3)
  history.refreshList()
  await wait(() => history.rawData.length === 20)
  history.loadNextList()
  await wait(() => history.rawData.length === 40)
  await jest.advanceTimersByTimeAsync(3000)
  expect(asked()).toEqual([1, 1, 1, 2])
  expect(new Set(history.rawData.map(({ id }) => id)).size).toBe(40)
})

// A retry that finds nobody signed in is dropped, hence one request in all. The list can still be
// used: after a sign-in, loadNextList brings the first 20 rows.
it('gives up when nobody is signed in any more', async () => {
  app.exchange.faults.refuse(path, busy, 1)
  history.initList((message) => toasts.push(message))
  await wait(() => toasts.length === 1)
  Store.setLogin(false)
  await jest.advanceTimersByTimeAsync(5000)
  expect(asked()).toEqual([1])
  Store.setLogin(true)
  history.loadNextList()
  await wait(() => history.rawData.length === 20)
})

it('ends with an answer that has no rows at all', async () => {
  app.exchange.faults.refuse(path, { text: '{"code":200,"data":{"pageData":null}}' }, 1)
  history.initList((message) => toasts.push(message))
  await wait(() => history.isFetchFinally)
  expect(toasts).toEqual([])
})

it('drops pending responses of a stopped list', async () => {
  history.initList()
  await jest.advanceTimersByTimeAsync(1100)
  expect(asked()).toEqual([1])
  history.reset()
  // The list is empty before the response anyway, so the check means something only once the
  // response is in.
  await connect.mock.results[0]!.value
  expect(history.rawData).toEqual([])
})

it('shows closed positions with their own margin type', async () => {
  const positions = new PositionHistory({ ...sources, total: { 'SOL-USDT': { marginType: 1 } as never } })
  positions.initList()
  await wait(() => positions.data.length === 20)
  // The newest closed position is from rounds 42 and 43: 43 + 44 = 87 contracts of 0.1 give 8.7.
  // Margin type 2 is the record's, which wins over the contract's 1.
  expect(positions.data[0]).toMatchObject({ status: 2, marginType: 2, amount: 8.7, maxPosition: 8.7 })
})
