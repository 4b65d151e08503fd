import { isTradable } from '@/core/time/isTradable'
import type { MarginEngine } from '@/models/margin/MarginEngine'

/** Whether a new order may go out. An unknown product takes none. */
export const takesOrders = ({ trade }: MarginEngine, code: string | null) =>
  isTradable(trade.chart[code ?? '']?.config)

/** Whether the market of a position or pending order is closed. Of an unknown product it is not: the user must get out. */
export function isMarketClosed({ trade }: MarginEngine, code: string): boolean {
  const config = trade.store[code]?.config
  return !!config && !isTradable(config)
}
