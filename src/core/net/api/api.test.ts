/*
 * Checks which options the api methods hand to the REST client. A mock in place of
 * `Core.Req.connect` records them in `sent` and resolves with undefined, so no request leaves and
 * no answer shape is applied. The clock stands still, which makes timestamps and date windows
 * exact.
 */
import { Core } from '../../Core'
import { read } from '../answers'
import type { ConnectOptions } from '../Req'
import { api } from './api'
import { funding } from './perpetualAnswers'

/**
 * Months count from 0, so this is 20 June, 15:00 local time. The 90 days include today: they start
 * on 23 March, less one second.
 */
const now = new Date(2026, 5, 20, 15).getTime()
let sent: ConnectOptions[]
beforeEach(() => {
  jest.useFakeTimers({ now })
  sent = []
  jest.spyOn(Core.Req, 'connect').mockImplementation(async (options) => {
    sent.push(options)
  })
})
afterEach(() => jest.useRealTimers())

const { common, usd } = api.perpetual
const order = { brand: 'QZR', symbol: 'btc-usdt', orderQty: '1', side: 1, type: 2 }
/**
 * `source` 9 must not get through: the expected data has 2.
 */
const foreignOrder = { ...order, source: 9 }
const prices = { price: '9', triggerPrice: '9', priceType: 1 }
const trigger = { positionId: '7', symbol: 'btc-usdt', side: 2, type: 5, strategyType: 1, ...prices }

it.each<[string, () => Promise<unknown>, Partial<ConnectOptions>]>([
  ['one contract', () => common.fetchCommonInfo('btc-usdt'), { url: '/swap/contract/commonInfo/btc-usdt' }],
  [
    'its detail',
    () => common.fetchProductDetail('btc-usdt'),
    { url: '/swap/contract/contractDetail/btc-usdt' },
  ],
  [
    'an order: our members win',
    () => usd.pushOrder(foreignOrder),
    {
      type: 'POST',
      payload: true,
      animate: true,
      timeout: 30,
      data: { ...order, source: 2, future: 0, _: now },
    },
  ],
  [
    'a condition order list',
    () => usd.pushConditionBatchOrder([trigger]),
    { data: [{ ...trigger, source: 2, opType: 1 }], payload: true },
  ],
  [
    'leverage by GET',
    () => usd.pushLeverage('BTC-USDT', 20),
    { url: '/swap/future/leverage/update/BTC-USDT', data: { symbol: 'BTC-USDT', userLeverage: 20, _: now } },
  ],
  [
    'the last 90 days',
    () => usd.fetchOrderHistories({ page: 2, type: 0 }),
    {
      data: {
        page: 2,
        size: 10,
        beginDate: new Date(2026, 2, 23).getTime() - 1000,
        endDate: new Date(2026, 5, 20, 23, 59, 58).getTime(),
        _: now,
      },
    },
  ],
  ['closed positions', () => usd.fetchTradePositionHistories({ page: 1 }), { data: { page: 1, size: 10 } }],
  [
    'a depth snapshot from its host',
    () => api.common.fetchDepth('BTCUSDT_CC', 500, 'https://q'),
    { domain: 'https://q', data: { businessType: 'BTCUSDT_CC', dType: 0, size: 500, _: now } },
  ],
])('%s', async (_, call, expected) => {
  await call()
  // Options that a row doesn't name may differ, but a named `data` must match as a whole. The
  // one-element array also proves that a single request went out.
  expect(sent).toEqual([expect.objectContaining(expected)])
})

it('takes no funding time that the countdown could not be drawn from', () => {
  // 1e30 lies above the 8.64e15 that a date can hold, and -1e30 below 0. `some` drops just the
  // field, so the record itself stays readable.
  const times = [now, 1e30, -1e30].map((nextFundTime) => read(funding, { nextFundTime })?.nextFundTime)
  expect(times).toEqual([now, undefined, undefined])
})

it('sends nothing for an invalid page', async () => {
  // The rejection is a bare text and no `Error`, hence `toBe`.
  await expect(usd.fetchOrderHistories({ page: 0 })).rejects.toBe('當前頁碼格式不正確')
  await expect(usd.fetchTransaction({ page: '1' as never })).rejects.toBe('當前頁碼格式不正確')
  expect(sent).toEqual([])
})
