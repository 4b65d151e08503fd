import { displayName } from '@/core/language/displayName'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import { isMarketClosed } from '../../shared/marketHours'

/** How many margin positions are in closed markets, the names of those markets, and the positions in open ones. */
export function closedMarkets(engine: MarginEngine) {
  const { list } = engine.position
  const closed = list.filter(({ code }) => isMarketClosed(engine, code))
  const names = closed.map(({ code }) => displayName(engine.trade.store[code]?.config.name))
  const openIds = list.filter((position) => !closed.includes(position)).map(({ uid }) => uid)
  return { count: closed.length, names: [...new Set(names)].join(', '), openIds }
}
