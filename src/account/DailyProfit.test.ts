/*
 * Drives a `DailyProfit` store with `Core.Req.connect` stubbed and the clock faked, so that the
 * answers and the change of day are both under control. A test loads a range, then reads the
 * requests from `connect.mock.calls` and the figures from the store's getters. The stub gives the
 * same rows whatever range is asked for, so picking the right days is the store's own work.
 */
import { Core } from '@/core/Core'
import { DailyProfit, getStartAndEndDateTexts } from './DailyProfit'

const account = {
  todayProfit: 30,
  todayServiceCharge: 0.001,
  todayDeferFee: 1,
  todayVolume: 900,
  dailyTransferIn: 200,
  dailyTransferOut: 50,
  money: 150,
  totalProfit: 77,
  cumulativeRoi: 2,
  cumulativeProfit: 70,
}
const row = (snapshotDate: string, netIncome: number, feeTotal: number) => ({
  snapshotDate,
  netIncome,
  feeTotal,
  tradeVolume: 100,
  deferFee: null,
  withdraw: 5,
  deposit: 2,
})
/**
 * The 999s must never reach a sum: the second row is today's, which the account's own figures
 * replace, and the third lies outside the month.
 */
const rows = [
  row('2027-03-30 00:00:00', 10, 0.105),
  row('2027-03-31 00:00:00', 999, 9),
  row('2026-01-01 00:00:00', 999, 9),
]

let connect: jest.SpyInstance
let store: DailyProfit
// The clock is set before the store is built, because the store's fields read the server's day as
// they are created.
beforeEach(() => {
  // On phones west of the servers it is still the day before.
  jest.useFakeTimers({ now: Date.parse('2027-03-31T00:30:00+08:00') })
  const answer = { data: { ...account, bettingProfit: rows } }
  connect = jest.spyOn(Core.Req, 'connect').mockImplementation(async () => answer)
  store = new DailyProfit(Core.Req)
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

it('asks for a month up to today and counts today once', async () => {
  await store.updateData()
  // February has no 31st, so the month starts on the 28th. Both ends count: 1 + 31 = 32 days, one
  // row each.
  expect(connect.mock.calls[0][0]).toMatchObject({
    payload: true,
    data: { startDate: '2027-02-28 00:00:00', endDate: '2027-03-31 23:59:59', page: 1, rows: 32 },
  })
  expect(store.overviewData).toEqual({ netIncome: 40, tradeVolume: 1000, feeTotal: 0.106, deferFee: 1 })
  expect(store.indexedBettingProfit['2027-03-30']).toMatchObject({ netIncome: 10, netTransfer: 3 })
  expect(store.indexedBettingProfit['2027-03-31']).toMatchObject({ netIncome: 30, netTransfer: 150 })
  // The stake is 150 + 200 - 50 = 300, and 30 of 300 is 10 percent.
  expect(store.todayPnl).toEqual({ value: 30, cumulative: 77, ratio: 10 })
})

it('loads the new day as it begins while somebody looks, and as soon as somebody looks again', async () => {
  await store.updateData()
  const days = () => connect.mock.calls.map(([{ data }]) => data.endDate.slice(0, 10))
  const looksAway = store.followDays()
  await jest.advanceTimersByTimeAsync(23 * 3600000)
  expect(days()).toEqual(['2027-03-31'])
  connect.mockRejectedValueOnce({ message: 'Busy' })
  await jest.advanceTimersByTimeAsync(1800000)
  // The old figures outlive the failed request, but 1 April is not among their days, so there is
  // no profit of today until the repeated request succeeds.
  expect([store.todayPnl, store.indexedBettingProfit['2027-03-31']?.netIncome]).toEqual([undefined, 30])
  await jest.advanceTimersByTimeAsync(3000)
  expect([store.todayPnl?.value, days()]).toEqual([30, ['2027-03-31', '2027-04-01', '2027-04-01']])

  looksAway()
  // The first stop function also ends timers that were set later, since they all wait under the
  // name 'day'.
  await jest.advanceTimersByTimeAsync(48 * 3600000)
  expect(days()).toHaveLength(3)
  store.followDays()
  await jest.advanceTimersByTimeAsync(0)
  expect([store.startDate, store.endDate]).toEqual(['2027-03-03', '2027-04-03'])

  await store.updateCustomizeDayilyTimeType('2027-04-02', '2027-04-03')
  await jest.advanceTimersByTimeAsync(24 * 3600000)
  expect([store.endDate, store.todayPnl]).toEqual(['2027-04-03', undefined])
})

it('a range that ended before today has no today', async () => {
  await store.updateCustomizeDayilyTimeType('2027-03-01', '2027-03-30')
  expect([store.bettingProfit.length, store.todayPnl, store.dayilyTimeTypeIndex]).toEqual([1, undefined, 3])
})

it('keeps days, figures and kind together when a change fails', async () => {
  await store.updateData()
  connect.mockRejectedValueOnce({ message: 'Busy' })
  await expect(store.updateDayilyTimeType('1Y')).rejects.toEqual({ message: 'Busy' })
  expect([store.dayilyTimeType, store.isLoading]).toEqual(['1M', false])
  // The failed change is forgotten, so this asks for the month's 32 days again and not for the
  // year.
  await store.updateData()
  expect(store.ascDates).toHaveLength(32)
})

it.each([
  ['2026-01-02', '2027-01-02', true],
  ['2026-01-01', '2027-01-02', false],
  ['2027-01-03', '2027-01-02', false],
  ['', '2027-01-02', false],
])('a range from %s to %s is allowed: %s', async (start, end, isAllowed) => {
  const change = store.updateCustomizeDayilyTimeType(start, end)
  if (isAllowed) await expect(change).resolves.toBeUndefined()
  else await expect(change).rejects.toThrow('set Date Range error.')
})

it('knows no range of its own for the user to choose', async () => {
  await expect(store.updateDayilyTimeIndex(3)).rejects.toThrow('customize dayilyTimeType is not allow.')
  expect(() => getStartAndEndDateTexts('2M')).toThrow('dayilyTimeType is not correct.')
})
