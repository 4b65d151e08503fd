import { day, month, week } from '../resolutions'
import type { Product } from './productOf'
import { type Bar, readBars } from './readBars'

const barsPerPage = 500
const timeout = 15_000
/** The longest market closure, in minutes. */
const longestClosure = 10 * day
const periodNames: Record<number, string> = { [day]: 'D', [week]: 'W', [month]: 'M' }

/** A page of the bars that began up to a time, oldest first; none when the history ends before it. */
export async function fetchBars(
  product: Product,
  minutes: number,
  until: number,
  count = barsPerPage,
): Promise<Bar[]> {
  const to = Math.floor(until / 1000)
  const query = new URLSearchParams({
    symbols: product.symbol,
    resolution: periodNames[minutes] ?? String(minutes),
    from: String(Math.max(0, to - count * minutes * 60)),
    to: String(to),
  })
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  const answer = await fetch(`${product.historyUrl}?${query}`, { signal: abort.signal })
    .then((response) => (response.ok ? response.json() : undefined))
    .finally(() => clearTimeout(timer))
  const bars = readBars(answer, { symbol: product.symbol, minutes, until })
  // The whole window may lie in a weekend.
  return bars.length || count * minutes > longestClosure
    ? bars
    : fetchBars(product, minutes, until, count * 8)
}
