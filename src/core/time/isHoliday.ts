const serverOffset = 8

/** The servers' times are in UTC+8. */
function serverTime(text = ''): number {
  const [, year, month, day, hour = 0, minute = 0, second = 0] =
    /^\s*(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?):(\d\d)(?::(\d\d))?)?\s*$/.exec(text) ?? []
  if (!year) return Date.parse(text)
  const fields = [month, day, hour, minute, second].map(Number) as [number, number, number, number, number]
  return Date.UTC(Number(year), fields[0] - 1, fields[1], fields[2] - serverOffset, fields[3], fields[4])
}

/** Whether now lies within one of the periods, each "start,end", that are joined by ";". */
export function isHoliday(periods: string): boolean {
  return periods.split(';').some((period) => {
    const [start, end] = period.split(',').map(serverTime)
    return Date.now() > start! && Date.now() < end!
  })
}
