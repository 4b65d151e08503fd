/*
 * Runs the app against an exchange that sends malformed or incomplete answers, and checks what the
 * stores keep of them. `beforeAll` sets up the bad start-up answers and opens one app, which the
 * tests share, so prices and lists set by one test are still there in the next. The quote card and
 * trade frame tests call their readers directly.
 */
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, passes } from '@/testing/soon'
import { readCard } from './card'
import { readTrade } from './publicTrade'

let app: OpenApp
/**
 * The body carries code 200, so the request itself looks successful and only `data` is odd.
 */
const answer = (path: string, data: unknown, times = 1) =>
  app.exchange.faults.refuse(path, { text: JSON.stringify({ code: 200, data }) }, times)

beforeAll(async () => {
  // The types are swapped on purpose: a number as the name and a text as the digits. Both entries
  // must survive this, unlike ETHUSDT, which is a bare text.
  const config = (code: string, contractCode: string) => ({ code, contractCode, name: 7, priceDigit: '2' })
  const data = {
    BTCUSDT: config('BTCUSDT', 'BTC1'),
    BTCUSDT_CC: config('BTCUSDT_CC', 'BTC_USDT'),
    ETHUSDT: 'x',
  }
  const lines = { BTCUSDT: 'text', BTCUSDT_CC: [1, '2', null] }
  app = await openApp({
    prepare: ({ faults }) => {
      const noHosts = { code: 200, names: [], group: [], zones: [], quoteDomainList: [null] }
      faults.refuse('commodity/initial', { text: JSON.stringify(noHosts) }, 1)
      const numbers = { ...noHosts, quoteDomainList: [[5], [5]] }
      faults.refuse('trade/commodity/initial', { text: JSON.stringify(numbers) }, 1)
      for (const path of ['contract/list', 'contract/listAll'])
        faults.refuse(path, { text: JSON.stringify({ code: 200, data: null }) }, 1)
      // The answers to the second try.
      const noContracts = { 'swap/contract/list': { contractItemVOs: [] }, 'swap/contract/listAll': [] }
      // This `data` hides the configurations of the same name only inside the loop; the
      // `tradeList` answer below sends the outer one.
      for (const [path, data] of Object.entries(noContracts))
        faults.refuse(path, { text: JSON.stringify({ code: 200, data }) }, 1)
      const noFees = { text: '{"code":200,"data":{"BTCUSDT":{"chargeUnitList":null}}}' }
      faults.refuse('getChargeUnit', noFees)
      // Limited to two answers, so that a later request can bring the readable list that the fee
      // test waits for.
      faults.refuse('commodity/chargeUnit', noFees, 2)
      faults.refuse('contract/commonInfo', { text: '{"code":200,"data":"text"}' })
      faults.refuse('tradeList', { text: JSON.stringify({ code: 200, data }) })
      faults.refuse('tradingView/history', { text: JSON.stringify({ code: 200, data: lines }) })
    },
  })
})
afterAll(() => app.end())

it('starts although the first configurations have no hosts, the contract lists come late and funding rates never', () => {
  expect(app.launcher.perpetual.total['BTC-USDT']?.contractFactor).toBeDefined()
})

it('converts a numeric name to text, and drops an invalid configuration', () => {
  expect(Store.dataTotal.BTCUSDT).toMatchObject({ name: '7' })
  expect(Store.dataTotal.BTCUSDT_CC).toMatchObject({ name: '7' })
  expect(Store.dataTotal.ETHUSDT).toBeUndefined()
})

it('asks again for fees that it cannot read, because orders name them', async () => {
  // A function, so that each new attempt of `passes` looks the list up again.
  const charge = () => app.launcher.cfd.total.BTCUSDT?.charge.chargeUnitList
  await passes(() => expect(charge()).toHaveLength(2), 8000)
})

it('keeps only the day lines that are lists of numbers', () => {
  // Of `[1, '2', null]`, the text becomes 2 and the null goes. BTCUSDT had a text instead of a
  // list, so its key is missing altogether.
  expect(app.launcher.cfd.data.dailyQuotesData).toEqual({ BTCUSDT_CC: [1, 2] })
})

it('reads the rows behind one that is coded "__proto__"', () => {
  const { spot, perpetual } = app.launcher
  // The odd row comes first: a reader that stopped there would never reach the price 123.
  spot.processing('__proto__,1,5,4;BTC_USDT,1,123,120')
  perpetual.data!.updateData('__proto__,1,5,4;BTC-USDT,1,456,450')
  expect([spot.data.rows.BTC_USDT?.price, perpetual.data!.total['BTC-USDT']?.price]).toEqual(['123', '456'])
})

it('keeps the last price when a row has none', () => {
  const { cfd, perpetual } = app.launcher
  // 456 goes first to give both stores a price to keep; the empty and the non-numeric one must
  // then leave it unchanged.
  for (const price of ['456', '', 'x']) {
    cfd.data.processing(`BTC1,1,${price},450`)
    perpetual.data!.updateData(`BTC-USDT,1,${price},450`)
  }
  expect([Store.dataTotal.BTCUSDT, perpetual.data!.total['BTC-USDT']]).toMatchObject([
    { price: '456' },
    { price: '456' },
  ])
})

it.each([
  [
    { price: 5, now: 'x', volume: {} },
    { symbol: 'A', price: 5 },
  ],
  [{ price: 'x' }, undefined],
  [{ price: null }, undefined],
])('reads the quote card %j as %j', (sent, read) => {
  // `toEqual` treats an undefined property like a missing one, so unreadable optional fields may
  // be either.
  expect(readCard(JSON.stringify({ symbol: 'A', ...sent }))).toEqual(read)
})

// The first four frames have one bad field each, and the last one ends too early.
it.each(['1,x,2,1000,A', '1,5,-2,1000,A', '1,5,2,null,A', '1,5'])('drops the trade frame %s', (text) => {
  expect(readTrade(text)).toBeUndefined()
})

it('shows the good rows of the perpetual lists, and keeps them when an answer has none that it can read', async () => {
  const { position, order } = app.launcher.perpetual
  await answered()
  answer('future/position', [null, 'x', { positionId: 7, symbol: 'btc-usdt', orders: [null] }], Infinity)
  answer('order/listAll', [null, 'x', { orderId: '8', symbol: 'btc-usdt' }], Infinity)
  await Promise.all([position.setList(true), order.setList(true)])
  expect(position.data).toMatchObject([{ positionId: '7', orders: [] }])
  expect(order.data).toMatchObject([{ orderId: '8' }])

  // One answer is no list at all, the other a list whose only row lacks its ids. Both must reject
  // and leave the row loaded above.
  for (const unreadable of ['text', [{ positionId: null, symbol: null }]]) {
    answer('future/position', unreadable, Infinity)
    await expect(position.setList(true)).rejects.toThrow()
    expect(position.data).toHaveLength(1)
  }
})

it('keeps the futures balance and each leverage when an answer has none', async () => {
  const { perpetual } = app.launcher
  const known = () => [perpetual.funds.accounts.USDT.accb, perpetual.deal['BTC-USDT']?.risk.leverage]
  // Waits for real figures first; without them there would be nothing to keep.
  await passes(() => expect(known()).toEqual([5000, 20]))
  answer('account/sumFound', { accounts: { USDT: { accb: null } } })
  answer('leverage/find/all', [{ symbol: 'btc-usdt', leverageLevel: null }])
  // The spy must be in place before the update, which isn't awaited. Seeing the leverage request
  // go out, and then waiting for answers, stops the last check from passing before the null
  // leverage has arrived.
  const asked = jest.spyOn(app.exchange.faults, 'refusalFor')
  perpetual.updateMarginLeverage()
  await perpetual.updateAssets()
  await passes(() => expect(asked).toHaveBeenCalledWith('GET /swap/future/leverage/find/all'))
  await answered()
  expect(known()).toEqual([5000, 20])
})
