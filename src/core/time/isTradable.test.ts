/*
 * Sets the clock to chosen moments in one week of March 2026 and checks isTradable's answer for
 * each. One set of hours serves all rows, and the product code decides whether the weekend rules
 * apply.
 */
import { isTradable, type TradingHours } from './isTradable'

/** A moment on the servers' clock. 2026-03-02 is a Monday. */
const clock = (time: string) => jest.useFakeTimers({ now: Date.parse(`2026-03-${time}:00+08:00`) })
afterEach(() => jest.useRealTimers())

/**
 * The night window closes at 05:00, before its 22:00 opening, so it runs past midnight into the
 * next day.
 */
const night: TradingHours = {
  amOpenTime: '09:30',
  amCloseTime: '11:30',
  pmOpenTime: '13:00',
  pmCloseTime: '15:00',
  niteOpenTime: '22:00',
  niteCloseTime: '05:00',
}
/**
 * This code is not in the weekend list, so the weekday is never looked at.
 */
const restless = { ...night, code: 'BTCUSDT' }
const resting = { ...night, code: 'CL' }

// Saturday 01:00 is minute 60, still within the night window that closes at minute 300. On Monday
// the same time is closed for a resting product, because no session opens on Sunday.
it.each<[string, string, TradingHours | undefined, boolean]>([
  ['in the morning', '03T10:00', resting, true],
  ['at noon', '03T12:00', resting, false],
  ['at the very close', '03T15:00', resting, true],
  ['before midnight', '03T23:00', resting, true],
  ['after midnight, before the night window closes', '04T01:00', resting, true],
  ['after the night window', '04T05:01', resting, false],
  ['on Monday after midnight', '02T01:00', resting, false],
  ['on Monday after midnight without weekend', '02T01:00', restless, true],
  ["on Saturday in Friday's session", '07T01:00', resting, true],
  ['on Saturday morning', '07T10:00', resting, false],
  ['on Saturday evening', '07T23:00', resting, true],
  ['on Sunday', '08T10:00', resting, false],
  ['in the last minutes of Sunday', '08T23:45', resting, false],
  ['on Sunday without weekend', '08T10:00', restless, true],
  ['without product', '03T10:00', undefined, false],
  ['without one of the times', '03T10:00', { ...restless, niteCloseTime: undefined }, false],
  ['in a window that never opens', '03T10:00', { ...restless, amOpenTime: '', amCloseTime: '' }, false],
  ['on a holiday', '03T10:00', { ...restless, holiday: 'x;2026-03-03 00:00:00,2026-03-04 00:00:00' }, false],
  ['after a holiday', '04T10:00', { ...restless, holiday: '2026-03-03 00:00:00,2026-03-04 00:00:00' }, true],
])('%s', (_, time, config, expected) => {
  clock(time)
  expect(isTradable(config)).toBe(expected)
})
