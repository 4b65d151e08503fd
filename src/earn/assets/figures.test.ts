/*
 * Checks, without rendering, the calculations behind the holdings: grouping orders, valuing the
 * account in USDT, the last day's interest and the lock days.
 */
import { earnOrder } from '@/testing/earnOrder'
import { groupOrders } from './groupOrders'
import { lastDayFigures } from './lastDayFigures'
import { lockDaysText } from './lockDaysText'
import { totalInUsdt } from './totalInUsdt'

const range = { startDate: '2025-03-01', endDate: '2025-03-10' }

it('groups by product with exact sums, whole-number ids first', () => {
  const orders = [
    earnOrder({ id: 1, productId: 'promo' }),
    earnOrder({ id: 2, productId: 10, purchasedAmount: 0.1, historyInterest: 0.7 }),
    earnOrder({ id: 3, productId: 9, historyInterest: undefined }),
    earnOrder({ id: 4, productId: '10', purchasedAmount: 0.2, historyInterest: 0.1 }),
    earnOrder({ id: 5, productId: 4, type: 1 }),
  ]
  // The ids 10 and '10' fall into one group, and 0.1 + 0.2 must give '0.3', which plain
  // floating-point addition would miss. The interest absent from order 3 leaves its sum undefined
  // instead of 0. Order 5 is left out because its type is 1 and 0 is asked for.
  expect(groupOrders(orders, 0, range)).toMatchObject([
    { id: '9', TOTAL_INTEREST: undefined },
    { id: '10', TOTAL_AMOUNT: '0.3', TOTAL_INTEREST: '0.8', list: [{ id: 2 }, { id: 4 }] },
    { id: 'promo' },
  ])
})

// Months count from 0 in `Date`, so (2025, 2, 1) is 1 March. Both end days count in full, in local
// time, and an order without a purchase time is not listed.
it.each([
  [new Date(2025, 1, 28, 23, 59), 0],
  [new Date(2025, 2, 1, 0, 0), 1],
  [new Date(2025, 2, 10, 23, 59), 1],
  [new Date(2025, 2, 11, 0, 0), 0],
  [undefined, 0],
])('lists an order bought at %s %i times', (time, count) => {
  expect(groupOrders([earnOrder({ purchasedTime: time?.getTime() })], 0, range)).toHaveLength(count)
})

it.each([
  ['USDT', { BTC: 50000, USDT: 1 }, '15100'],
  ['USDT', undefined, '100.3'],
  ['BTC', { USDT: 0.00002 }, '15100'],
  ['BTC', {}, undefined],
])('valued in %s at %j, the account is worth %s USDT', (crypto, rates, total) => {
  // Frozen money counts too, which makes 0.3 BTC. In the first row that is 0.3 × 50000 + 100 =
  // 15100. In the third, 0.3 + 100 × 0.00002 = 0.302 BTC, divided by 0.00002, is 15100 again. With
  // no rate for USDT the last row has no total.
  const assets = [
    { currency: 'BTC', money: 0.1, frozen: 0.2 },
    { currency: 'USDT', money: 100, frozen: 0 },
  ]
  expect(totalInUsdt(assets, crypto, rates)?.toFixed()).toBe(total)
})

it.each([
  [0, 1000, undefined],
  [0.499, 1000, { isRise: true, value: '$0.50', ratio: '0.05%' }],
  [-1.234, 100, { isRise: false, value: '-$1.23', ratio: '-1.23%' }],
  [0.1, 1000, { isRise: true, value: '$0.10' }],
  [1, 0, { isRise: true, value: '$1.00' }],
])('a last day of %d on %d reads %j', (interest, total, figures) => {
  // `toEqual` ignores properties that are undefined, so the rows without a ratio also accept
  // `ratio: undefined`.
  expect(lastDayFigures(interest, total)).toEqual(figures)
})

const day = 86400000
// The second argument fixes the present at day 10. An end at day 12.2 leaves 2.2 days, rounded up
// to 3; an end already past gives 0 and not a negative number; without a start the days read '--'.
it.each([
  [{ startTime: day, endTime: 12.2 * day }, '3/30'],
  [{ startTime: day, endTime: 9 * day }, '0/30'],
  [{ startTime: 5.5 * day }, '5/30'],
  [{ endTime: 12 * day }, '--/30'],
])('on day 10 the lock %j reads %s', (times, text) => {
  expect(lockDaysText(earnOrder({ period: 30, ...times }), 10 * day)).toBe(text)
})
