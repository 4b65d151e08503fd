import type { Point } from './TimeChart'

/** Index of the first point at or after a time. Binary search, because the line grows long. */
function indexAt(data: Point[], time: number) {
  let [from, to] = [0, data.length]
  while (from < to) {
    const middle = (from + to) >> 1
    if (data[middle]!.timestamp < time) from = middle + 1
    else to = middle
  }
  return from
}

/** The points of a window, and the rounds that ended in it, each at the last price before its end. */
export function getAreaData(data: Point[], rounds: { endTime: number }[], start: number, end: number) {
  const areaData = data.slice(indexAt(data, start), indexAt(data, end + 1))
  const periodData = rounds.flatMap(({ endTime }): Point[] => {
    const timestamp = endTime / 1000
    if (timestamp < start || timestamp > end) return []
    const at = indexAt(areaData, timestamp)
    const next = areaData[at]
    const point = next && (next.timestamp === timestamp ? next : areaData[at - 1])
    return point ? [{ timestamp, price: point.price }] : []
  })
  return { areaData, periodData }
}
