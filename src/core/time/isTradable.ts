import { isHoliday } from './isHoliday'
import { serverClock, serverTimeOfDay } from './serverTime'

/** The products that are closed at the weekend: indices, commodities and currencies. */
const weekendRestCodes =
  'IH IF IC CL HG SI GC NG CN YM NQ ES HSI NK DAX AUDUSD EURUSD GBPUSD USDCAD USDJPY USDCHF NZDUSD'.split(' ')

/** Times of day are "HH:mm" on the servers' clock, UTC+8. */
export type TradingHours = {
  code?: string
  /** Closed periods, "start,end" joined by ";". */
  holiday?: string
  amOpenTime?: string
  amCloseTime?: string
  pmOpenTime?: string
  pmCloseTime?: string
  niteOpenTime?: string
  niteCloseTime?: string
}
type Window = [open: string, close: string]

const [sunday, monday, saturday] = [0, 1, 6]

/** Minutes since midnight; NaN for an invalid time. */
function minutesOf(time: string) {
  const [, hours, minutes] = /^([01]?\d|2[0-4]):([0-5]\d)/.exec(time) ?? []
  return Number(hours) * 60 + Number(minutes)
}

const minutesNow = () => serverTimeOfDay() / 60000

/** Whether the window that opens today is open now. */
export function isTimeBetween(open: string, close: string): boolean {
  const [start, end, now] = [minutesOf(open), minutesOf(close), minutesNow()]
  if (start === end || Number.isNaN(end)) return false
  return now >= start && (end < start || now <= end)
}

/** Whether a window that opened yesterday is still open after midnight. */
function isOpenSinceYesterday([open, close]: Window): boolean {
  const [start, end] = [minutesOf(open), minutesOf(close)]
  return end < start && minutesNow() <= end
}

/** Whether a product's market is open now. */
export function isTradable(config?: TradingHours | null): boolean {
  if (!config) return false
  if (config.holiday && isHoliday(config.holiday)) return false
  const { amOpenTime, amCloseTime, pmOpenTime, pmCloseTime, niteOpenTime, niteCloseTime } = config
  const day = weekendRestCodes.includes(config.code ?? '') ? serverClock().getUTCDay() : undefined
  if (day === sunday) return false
  const isOpen = (window: Window) =>
    isTimeBetween(...window) || (day !== monday && isOpenSinceYesterday(window))
  if (day === saturday && niteOpenTime !== undefined && niteCloseTime !== undefined) {
    return isOpen([niteOpenTime, niteCloseTime])
  }
  const windows = [
    [amOpenTime, amCloseTime],
    [pmOpenTime, pmCloseTime],
    [niteOpenTime, niteCloseTime],
  ]
  if (windows.flat().includes(undefined)) return false
  return windows.some((window) => isOpen(window.map(String) as Window))
}
