import { isTradable, type TradingHours } from '@/core/time/isTradable'

const lifetime = 1000
const known = new WeakMap<TradingHours, { isOpen: boolean; at: number }>()

/** Whether a market is open, asked anew once a second: lists ask it of hundreds of products with every tick. */
export function isOpenNow(hours: TradingHours): boolean {
  const now = Date.now()
  const last = known.get(hours)
  if (last && Math.abs(now - last.at) < lifetime) return last.isOpen
  const isOpen = isTradable(hours)
  known.set(hours, { isOpen, at: now })
  return isOpen
}
