export type Bar = {
  timestamp: number
  open: number
  high: number
  low: number
  close: number
  volume: number
}
type BarQuery = { symbol: string; minutes: number; until: number }

const columnNames = ['t', 'o', 'h', 'l', 'c', 'v']
const longNames = ['time', 'open', 'high', 'low', 'close', 'volume']
/** Timestamps below this are in seconds. */
const firstMillisecond = 1e11

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const numberOf = (value: unknown) => (value === null || value === '' ? Number.NaN : Number(value))

function barOf(cells: unknown[]): Bar[] {
  const [time = Number.NaN, open, high, low, close = Number.NaN, volume] = cells.map(numberOf)
  if (!(time >= 0) || !(close > 0)) return []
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
function cellsOf(history: unknown, query: BarQuery): unknown[][] {
  if (Array.isArray(history)) {
    const step = query.minutes * 60_000
    const lastStart = query.until - (query.until % step)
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
  return cellsOf(history.data ?? history[query.symbol] ?? [], query)
}

/**
 * Parses a history response into bars, oldest first. They may come as columns, rows or plain prices, and
 * nested under `data` or the product's code. A bad bar is skipped; a response that is not a history throws.
 */
export function readBars(answer: unknown, query: BarQuery): Bar[] {
  const bars = cellsOf(answer, query)
    .flatMap(barOf)
    .filter(({ timestamp }) => timestamp <= query.until)
  const byTime = new Map(bars.map((bar) => [bar.timestamp, bar]))
  return [...byTime.values()].sort((a, b) => a.timestamp - b.timestamp)
}
