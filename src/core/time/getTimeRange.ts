type Options = {
  startTime?: Date | number | string
  endTime?: Date | number | string
  /** Number of recent days, today included; false for the range from `startTime` to `endTime`. */
  nearDay?: number | false
  /** Whole days, from midnight to 23:59:59. */
  isZeroTime?: boolean
  resultType?: 'NUMBER' | 'DATE'
  timeUnit?: string
  tag?: string
}
type Range = { startTime: number | Date; endTime: number | Date }

const second = 1000

/** The days are the calendar's: one on which the clocks change has 23 or 25 hours. */
const moved = (time: number, days: number) => new Date(time).setDate(new Date(time).getDate() + days)
const midnight = (time: number, days = 0) => new Date(moved(time, days)).setHours(0, 0, 0, 0)

function explicitRange({ startTime, endTime, isZeroTime }: Options): [number, number] {
  const [start, end] = [
    new Date(startTime ?? Number.NaN).getTime(),
    new Date(endTime ?? Number.NaN).getTime(),
  ]
  if (Number.isNaN(start) || Number.isNaN(end)) throw new Error('時間格式不正確')
  if (end < start) throw new Error('時間範圍不合法')
  return isZeroTime ? [midnight(start), midnight(end, 1) - second] : [start, end]
}

function nearRange(nearDay: number, isZeroTime: boolean): [number, number] {
  if (!(nearDay >= 1)) throw new Error('nearDay 必須大於 0')
  const now = Date.now()
  if (!isZeroTime) return [moved(now, 1 - nearDay) + second, now]
  return [midnight(now, 1 - nearDay), midnight(now, 1) - second]
}

/**
 * The window of a history request. The servers take milliseconds; the unit "SECONDS" only moves both ends
 * back by a second. For an invalid window the error is returned, not thrown.
 */
export function getTimeRange(options: Options = {}): Range | (Error & Partial<Range>) {
  const { nearDay = 1, isZeroTime = true, resultType = 'NUMBER', timeUnit = 'SECONDS' } = options
  try {
    const [start, end] =
      nearDay === false ? explicitRange({ ...options, isZeroTime }) : nearRange(nearDay, isZeroTime)
    if (resultType === 'DATE') return { startTime: new Date(start), endTime: new Date(end) }
    if (resultType !== 'NUMBER') throw new Error(`resultType 尚未設定 '${resultType}' 回傳型別`)
    const shift = timeUnit === 'SECONDS' ? second : 0
    return { startTime: start - shift, endTime: end - shift }
  } catch (error) {
    return error as Error
  }
}
