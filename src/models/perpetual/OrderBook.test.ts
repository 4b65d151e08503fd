/*
 * Checks with fake timers that a gap in the versions leads to a single snapshot request, and that
 * later messages neither postpone nor repeat it.
 */
import { launch } from '@/core/app/Launcher'
import { api } from '@/core/net/api/api'
import { OrderBook } from './OrderBook'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('gets its snapshot half a second after a gap, however many messages follow', async () => {
  launch()
  const asks = [[101, 5]] as [number, number][]
  const book = new OrderBook('BTC-USDT', { depthConfig: '0.1,1' }, { price: 100 } as never)
  const fetchDepth = jest.spyOn(api.common, 'fetchDepth').mockResolvedValue({ data: { v: 7, asks: [] } })
  book.update('whole', { type: 1, v: 1, asks })
  // Version 2 is skipped. Six messages 100 ms apart take 600 ms, past the 500 ms wait; the
  // snapshot of version 7 is empty, so only message 8 remains.
  for (let version = 3; version < 9; version += 1) {
    book.update(String(version), { v: version, asks: [[100 + version, version]] })
    await jest.advanceTimersByTimeAsync(100)
  }
  expect(fetchDepth).toHaveBeenCalledTimes(1)
  expect(fetchDepth.mock.calls[0]!.slice(0, 2)).toEqual(['BTC-USDT', 500])
  book.updateShowData()
  expect(book.data).toMatchObject([{ ask: { price: '108', orderQty: '8' } }])
})
