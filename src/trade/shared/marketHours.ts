import { isTradable } from '@/core/time/isTradable'
import type { MarginEngine } from '@/models/margin/MarginEngine'

/** Whether the market accepts new orders. False for an unknown product. */
export const takesOrders = ({ trade }: MarginEngine, code: string | null) =>
  isTradable(trade.chart[code ?? '']?.config)

/** Whether a trade's market is closed. An unknown product counts as open, so that the trade can be closed. */
export function isMarketClosed({ trade }: MarginEngine, code: string): boolean {
  const config = trade.store[code]?.config
  return !!config && !isTradable(config)
}
