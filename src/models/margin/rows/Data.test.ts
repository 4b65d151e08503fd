/*
 * Checks how text frames become quote rows: `create` makes the rows from the products'
 * configuration, `processing` feeds them, and the results are read from the global store. The
 * product and the store are shared by the tests, while a new `Data` before each one gives a row
 * that has no price yet.
 */
import { autorun } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Item } from '../products/Item'
import { Data } from './Data'

const item = new Item('BTCUSDT')
let data: Data
beforeEach(() => {
  item.setConfig({ code: 'BTCUSDT', contractCode: 'BTC', name: 'Bitcoin' })
  Store.addGroup('all', ['BTCUSDT'])
  data = new Data({ BTCUSDT: item }, Core.Req)
  // `GONE` has no product, so `create` must skip it without failing.
  data.create(['BTCUSDT', 'GONE'])
})

const row = () => Store.data.all![0]!
const frame = (price: string, prev: string, code = 'BTC') => `${code},1,${price},${prev},1,2,3,4,120,80,9000`

// A first price is compared with 0, so it counts as a move up whatever the reference price is.
it.each([
  ['101.005', '100', { gap: '+1.00', rate: '+1.00%', isUp: true, flux: true }],
  ['98.5', '100', { gap: '-1.50', rate: '-1.50%', isUp: false }],
  ['100', '100', { gap: '-0.00', rate: '-0.00%', isUp: false }],
  ['5', '0', { gap: '+5.00', rate: '0.00%', isUp: true }],
])('a price of %s after %s', (price, prev, fields) => {
  expect(row()).toMatchObject({ des: 'BTC/USDT', gap: undefined, rate: '0.00%' })
  data.processing(frame(price, prev))
  expect(row()).toMatchObject({ ...fields, price, max: '120', min: '80', total: '9000' })
})

it('follows the last move, and lets one bad record hide no other', () => {
  data.processing(frame('100', '90'))
  // The BTC record without a price is replaced by the later one at 99, which is below the earlier
  // 100, so the direction is down.
  data.processing(`ETH;;${frame('', '90')};${frame('99', '90')}`)
  expect(row()).toMatchObject({ price: '99', flux: false })
  data.processing(frame('99', '90'))
  expect(row()).toMatchObject({ flux: undefined })
})

it('reads a price that ends its record whole', () => {
  // No comma follows the price, so the end is not found; slicing to -1 would read 2641.
  data.processing('BTC,1,26410')
  expect(row()).toMatchObject({ price: '26410' })
})

it('notifies a row’s observers when its direction changes', () => {
  const seen: unknown[] = []
  const end = autorun(() => seen.push(Reflect.get(row(), 'flux')))
  for (const price of ['100', '101', '99']) data.processing(frame(price, '90'))
  end()
  // 100 and 101 are both moves up, so the second leaves `flux` as it was and adds no entry.
  expect(seen).toEqual([undefined, true, false])
})

it('moves the counter with every frame, and keeps a row whose code changes', () => {
  const before = [row(), Store.countData] as const
  data.processing(frame('1', '1', 'ETH'))
  expect([row(), Store.countData, data.isFirstLoading]).toEqual([before[0], before[1] + 1, false])
  item.setConfig({ contractCode: 'BTC2' })
  data.create(['BTCUSDT'])
  data.processing(frame('7', '6', 'BTC2'))
  expect(row()).toBe(before[0])
  expect(row()).toMatchObject({ code: 'BTC2', price: '7' })
})
