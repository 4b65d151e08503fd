import type { MarginEngine } from '@/models/margin/MarginEngine'
import { displayName } from '../../shared/displayName'
import { isMarketClosed } from '../../shared/marketHours'

/** How many open margin positions are in closed markets, and the names of those markets. */
export function closedMarkets(engine: MarginEngine) {
  const closed = engine.position.list.filter(({ code }) => isMarketClosed(engine, code))
  const names = closed.map(({ code }) => displayName(engine.trade.store[code]?.config.name))
  return { count: closed.length, names: [...new Set(names)].join(', ') }
}
