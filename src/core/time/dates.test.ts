/*
 * Checks the date helpers against a faked clock, since many of them read the current time.
 * Expected values are built from local fields, as the helpers read dates in the device's zone.
 */
import * as dates from './dateHelpers'
import { formatDate, formatTime } from './formatDate'
import { getTimeRange } from './getTimeRange'
import { lastDayOf } from './serverTime'

// Month 4 is May. On its last day, a step of one month back must be cut to 30 April.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 9, 7) }))
afterEach(() => jest.useRealTimers())

it('moves, sets and reads dates', () => {
  expect(dates.getOneMouthPastBeforeNow()).toBe('2026-04-30')
  expect(dates.getTodayEndDayTime()).toBe('2026-05-31 23:59:59')
  expect(dates.dateAdd(undefined, -30)).toBe('2026-05-01')
  expect(dates.dateSet('2026-05-31', 'date')).toBe('2026-05-01')
  expect(dates.dateSetMultiple('2026-05-31', { date: 31, month: 0 })).toBe('2026-01-31')
  expect(dates.dateConvertWithFormat('2026-05-31 10:00', 'MM-DD HH:mm')).toBe('05-31 10:00')
  // The two are 23 hours apart, and the difference counts just whole days.
  expect(dates.dateDiff('2026-05-31 10:00', '2026-05-30 11:00')).toBe(0)
})

it('counts the days of the calendar, also when the clocks change', () => {
  // Summer time ended in São Paulo on this day.
  jest.setSystemTime(new Date(2019, 1, 17, 12))
  // Today counts as one of the three days, so the range covers 15 to 17 February.
  expect(getTimeRange({ nearDay: 3 })).toEqual({
    startTime: new Date(2019, 1, 15).getTime() - 1000,
    endTime: new Date(2019, 1, 18).getTime() - 2000,
  })
})

it('returns undefined for an invalid date', () => {
  // Undefined isn't in this list because dateAdd reads it as now and would return tomorrow's date.
  for (const none of [null, '', 'soon']) {
    expect(dates.dateAdd(none)).toBeUndefined()
    expect(dates.dateConvertWithFormat(none)).toBeUndefined()
    expect(dates.convertToNativeDate(none)).toBeUndefined()
    expect(dates.currentInRangeStartToEnd('2026-05-31', none, '2026-06-01')).toBeUndefined()
    expect(dates.currentInRangeEndDatePastYear('2026-05-31', none)).toBeUndefined()
  }
  // Strict parsing refuses 30 February instead of rolling it over into March.
  expect(dates.dateTextIsCorrentFormat('2026-02-30')).toBe(false)
  expect(dates.dateTextIsCorrentFormat('31/05/2026')).toBe(false)
})

it('lists the days of a range', () => {
  const days = (start: string, end: string) =>
    dates.formatMoments(dates.enumerateMomentsBetweenDates(start, end))
  expect(days('2026-02-27', '2026-03-01')).toEqual(['2026-02-27', '2026-02-28', '2026-03-01'])
  expect(days('2026-02-27', 'soon')).toEqual(['2026-02-27'])
  expect(days('2026-02-27', '2026-02-26')).toEqual([])
  // The start of the year is written without its time, so it falls on midnight of 2025-03-01 and
  // that whole day is in range, although the end is at noon.
  expect(dates.currentInRangeEndDatePastYear('2025-03-01', '2026-03-01 12:00')).toBe(true)
  expect(dates.currentInRangeEndDatePastYear('2025-02-28', '2026-03-01 12:00')).toBe(false)
})

it('writes dates by the old patterns', () => {
  expect(formatDate(new Date(2026, 4, 6, 9, 7, 5))).toBe('05-06 09:07')
  expect(formatDate(new Date(Date.UTC(2025, 11, 31, 23, 59)), 'y-m-d h:i:s', true)).toBe(
    '2025-12-31 23:59:00',
  )
  const time = new Date(2026, 4, 6, 9, 7).getTime()
  // One moment in four forms: milliseconds, seconds, milliseconds as text, and a date text.
  for (const value of [time, time / 1000, String(time), '2026-05-06 09:07']) {
    expect(formatTime(value)).toBe('05-06 09:07')
  }
  expect(formatTime('')).toBe('05-31 09:07')
})

it.each([
  ['2026-04-30', '2026-05-01'],
  ['2026-05-01', '2026-05-01'],
  ['2026-05-02', '2026-05-02'],
])('with %s on the phone, the last day to ask for is %s', (today, last) => {
  // Midnight at UTC+8 is still 30 April further west. The expected day is the later of the phone's
  // date and the one at UTC+8.
  jest.setSystemTime(Date.parse('2026-05-01T00:00:00+08:00'))
  expect(lastDayOf(today)).toBe(last)
})
