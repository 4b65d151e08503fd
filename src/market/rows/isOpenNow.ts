import { isTradable, type TradingHours } from '@/core/time/isTradable'

const lifetime = 1000
const known = new WeakMap<TradingHours, { isOpen: boolean; at: number }>()

/** Whether a market is open, cached for a second: lists check hundreds of products on every tick. */
export function isOpenNow(hours: TradingHours): boolean {
  const now = Date.now()
  const last = known.get(hours)
  if (last && Math.abs(now - last.at) < lifetime) return last.isOpen
  const isOpen = isTradable(hours)
  known.set(hours, { isOpen, at: now })
  return isOpen
}
