import dayjs, { type Dayjs, type ManipulateType, type UnitType } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

dayjs.extend(customParseFormat)

/** Read in the device's time zone. Undefined means now; null and "" are invalid. */
type DateLike = Date | number | string | Dayjs | null | undefined
type Unit = ManipulateType | 'date' | 'dates'

export const DEFAULT_FORMAT_TEXT = 'YYYY-MM-DD'

/** Applies the function to the dates; undefined when one of them is invalid. */
function from<Result>(dates: DateLike[], make: (...moments: Dayjs[]) => Result): Result | undefined {
  const moments = dates.map((date) => dayjs(date))
  return moments.every((moment) => moment.isValid()) ? make(...moments) : undefined
}

export const dateDiff = (a: DateLike, b: DateLike, unit: ManipulateType = 'days') =>
  from([a, b], (first, second) => first.diff(second, unit))

export const dateAdd = (
  date: DateLike,
  amount = 1,
  unit: ManipulateType = 'days',
  format = DEFAULT_FORMAT_TEXT,
) => from([date], (moment) => moment.add(amount, unit).format(format))

export const dateSet = (date: DateLike, unit: Unit = 'days', value = 1) =>
  dateSetMultiple(date, { [unit]: value })

/** The year and the month are set first, so that the day is cut to the length of the right month. */
const rank = (unit: string) => (/^y/.test(unit) ? 0 : /^(M$|month)/.test(unit) ? 1 : 2)

export const dateSetMultiple = (
  date: DateLike,
  fields: Partial<Record<Unit, number>>,
  format = DEFAULT_FORMAT_TEXT,
) =>
  from([date], (moment) =>
    Object.entries(fields)
      .sort(([a], [b]) => rank(a) - rank(b))
      .reduce((changed, [unit, value]) => changed.set(unit as UnitType, value), moment)
      .format(format),
  )

export const getMomentWithFormat = (format = DEFAULT_FORMAT_TEXT) => dayjs().format(format)

export const getTodayEndDate = () => getMomentWithFormat()

export const getTodayEndDayTime = () => `${getTodayEndDate()} 23:59:59`

export const getOneMouthPastBeforeNow = () => dayjs().subtract(1, 'month').format(DEFAULT_FORMAT_TEXT)

export const formatMoments = (dates: DateLike[] = [], format = DEFAULT_FORMAT_TEXT) =>
  dates.map((date) => dayjs(date).format(format))

export const dateConvertWithFormat = (date?: DateLike, format = DEFAULT_FORMAT_TEXT) =>
  from([date], (moment) => moment.format(format))

/** The start and each day after it up to the end; only the start when the end is invalid. */
export function enumerateMomentsBetweenDates(start: DateLike, end: DateLike): Dayjs[] {
  const [first, last] = [dayjs(start), dayjs(end)]
  if (!first.isValid()) return []
  if (!last.isValid()) return [first]
  const days: Dayjs[] = []
  for (let day = first; !day.isAfter(last); day = day.add(1, 'day')) days.push(day)
  return days
}

export const convertToNativeDate = (value?: DateLike) =>
  value ? from([value], (moment) => moment.toDate()) : undefined

export const currentDateIsBeforeCompareDate = (a: DateLike, b: DateLike) =>
  from([a, b], (date, other) => date.isBefore(other))

export const currentDateIsAfterCompareDate = (a: DateLike, b: DateLike) =>
  from([a, b], (date, other) => date.isAfter(other))

export const currentDateIsSameOrAfterCompareDate = (a: DateLike, b: DateLike) =>
  from([a, b], (date, other) => !date.isBefore(other))

export const dateTextIsCorrentFormat = (text: string, format = DEFAULT_FORMAT_TEXT, isStrict = true) =>
  dayjs(text, format, isStrict).isValid()

export const currentInRangeStartToEnd = (value: DateLike, start: DateLike, end: DateLike) =>
  from([value, start, end], (date, first, last) => !date.isBefore(first) && !date.isAfter(last))

/** Whether a date lies in the year that ends with the given date. */
export const currentInRangeEndDatePastYear = (value: DateLike, end: DateLike) =>
  currentInRangeStartToEnd(value, dateAdd(end, -1, 'years') ?? null, end)
