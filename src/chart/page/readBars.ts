export type Bar = {
  timestamp: number
  open: number
  high: number
  low: number
  close: number
  volume: number
}
type Asked = { symbol: string; minutes: number; until: number }

const columnNames = ['t', 'o', 'h', 'l', 'c', 'v']
const longNames = ['time', 'open', 'high', 'low', 'close', 'volume']
/** Smaller times are seconds. */
const firstMillisecond = 1e11

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const numberOf = (value: unknown) => (value === null || value === '' ? Number.NaN : Number(value))

function barOf(cells: unknown[]): Bar[] {
  const [time = Number.NaN, open, high, low, close = Number.NaN, volume] = cells.map(numberOf)
  if (!Number.isFinite(time) || !(close > 0)) return []
  const prices = [open, high, low].map((price) => price || close)
  return [
    {
      timestamp: time < firstMillisecond ? time * 1000 : time,
      open: open || close,
      high: Math.max(...prices, close),
      low: Math.min(...prices, close),
      close,
      volume: volume || 0,
    },
  ]
}

/** Time, open, high, low, close and volume of each bar. */
function cellsOf(history: unknown, asked: Asked): unknown[][] {
  if (Array.isArray(history)) {
    const step = asked.minutes * 60_000
    const lastStart = asked.until - (asked.until % step)
    return history.map((row, index) => {
      if (Array.isArray(row)) return row
      if (isRecord(row)) return columnNames.map((name, at) => row[name] ?? row[longNames[at]!])
      // A plain price closes a bar that opened at the price before it.
      return [lastStart - (history.length - 1 - index) * step, history[index - 1], null, null, row]
    })
  }
  if (!isRecord(history) || history.s === 'error') throw new Error('No bar history')
  if (history.s === 'no_data') return []
  if (Array.isArray(history.t)) {
    const columns = columnNames
      .map((name) => history[name])
      .map((column) => (Array.isArray(column) ? column : []))
    return history.t.map((_, index) => columns.map((column) => column[index]))
  }
  if (history.code !== undefined && Number(history.code) !== 200) throw new Error('Bar history refused')
  return cellsOf(history.data ?? history[asked.symbol] ?? [], asked)
}

/**
 * The bars of a history answer, oldest first. They may come as columns, as rows or as plain prices, and under `data`
 * and the product's code. A bad bar is left out; an answer that is no history throws.
 */
export function readBars(answer: unknown, asked: Asked): Bar[] {
  const bars = cellsOf(answer, asked)
    .flatMap(barOf)
    .filter(({ timestamp }) => timestamp <= asked.until)
  const byTime = new Map(bars.map((bar) => [bar.timestamp, bar]))
  return [...byTime.values()].sort((a, b) => a.timestamp - b.timestamp)
}
