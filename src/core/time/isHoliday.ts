import { serverOffset } from './serverTime'

/** The servers' times travel without a zone. */
function serverTime(text = ''): number {
  const [, year, ...fields] =
    /^\s*(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?):(\d\d)(?::(\d\d))?)?\s*$/.exec(text) ?? []
  if (!year) return Date.parse(text)
  const [month = 0, day, hour, minute, second] = fields.map((field = '0') => Number(field))
  return Date.UTC(Number(year), month - 1, day, hour, minute, second) - serverOffset
}

/** Whether now lies within one of the periods, each "start,end", that are joined by ";". */
export function isHoliday(periods: string): boolean {
  return periods.split(';').some((period) => {
    const [start, end] = period.split(',').map(serverTime)
    return Date.now() > start! && Date.now() < end!
  })
}
