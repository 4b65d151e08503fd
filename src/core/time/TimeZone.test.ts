/*
 * Checks the shared TimeZone object: how it writes times, lists its zones and shifts a date to
 * another offset.
 */
import { TimeZone } from './TimeZone'

// The chosen label lives in one object for the whole module, so each test puts the default back.
afterEach(() => TimeZone.setTimeZone('UTC+8'))
const winter = Date.parse('2024-01-05T23:30:07Z')
const summer = Date.parse('2024-07-05T22:30:07Z')

// UTC+2 stands for Paris, which is one hour ahead in winter and two in summer, so 23:30 and 22:30
// UTC both show as 00:30.
it.each([
  ['UTC+8', winter, undefined, '2024-01-06 07:30:07'],
  ['UTC+0', Date.parse('2024-01-05T00:00:00Z'), 'HH:mm', '00:00'],
  ['UTC+2', winter, 'DD/MM/YYYY', '06/01/2024'],
  ['UTC+2', winter, 'MM-DD HH:mm', '01-06 00:30'],
  ['UTC+2', summer, 'MM-DD HH:mm:ss', '07-06 00:30:07'],
  ['UTC+8', Number.NaN, undefined, '--'],
])('shows times of %s', (label, time, pattern, expected) => {
  TimeZone.setTimeZone(label)
  expect(TimeZone.formatTime(time, pattern)).toBe(expected)
})

it('offers the current zone first, and gives the chart names that it knows', () => {
  TimeZone.setTimeZone('UTC+6')
  expect(TimeZone.generateUtc().slice(0, 2)).toEqual(['UTC+6', 'UTC+12'])
  // The current label moves to the front and isn't repeated, so the count stays that of the table.
  expect(TimeZone.generateUtc()).toHaveLength(20)
  expect([TimeZone.timeZone(), TimeZone.timeZone(true)]).toEqual(['Asia/Dhaka', 'Asia/Almaty'])
})

it.each([
  // Summer time began in São Paulo between the phone's hour and the one at UTC+8.
  '2018-11-03T18:30:00Z',
  '2026-05-31T18:30:00Z',
])('gives a date whose fields show the time of another zone: %s', (now) => {
  jest.useFakeTimers({ now: Date.parse(now) })
  const there = TimeZone.getLocalTime(8)
  expect([there.getHours(), there.getMinutes()]).toEqual([2, 30])
  jest.useRealTimers()
})
