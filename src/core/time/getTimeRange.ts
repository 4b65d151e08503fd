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
const day = 86400 * second

const midnight = (time: Date | number) => new Date(time).setHours(0, 0, 0, 0)

function explicitRange({ startTime, endTime, isZeroTime }: Options): [number, number] {
  const [start, end] = [
    new Date(startTime ?? Number.NaN).getTime(),
    new Date(endTime ?? Number.NaN).getTime(),
  ]
  if (Number.isNaN(start) || Number.isNaN(end)) throw new Error('時間格式不正確')
  if (end < start) throw new Error('時間範圍不合法')
  return isZeroTime ? [midnight(start), midnight(end) + day - second] : [start, end]
}

function nearRange(nearDay: number, isZeroTime: boolean): [number, number] {
  if (!(nearDay >= 1)) throw new Error('nearDay 必須大於 0')
  if (!isZeroTime) return [Date.now() - (nearDay - 1) * day + second, Date.now()]
  const start = midnight(Date.now()) - (nearDay - 1) * day
  return [start, start + nearDay * day - second]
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
