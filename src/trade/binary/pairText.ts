import { displayName } from '@/core/language/displayName'
import type { Issues } from '@/models/margin/binary/Issues'

/** Name and round length of a product, such as "BTC-1m". A round that came before the names has none. */
export function pairText(tracker?: Issues) {
  if (!tracker) return ''
  const name = displayName(tracker.current?.commodityName ?? tracker.config?.name) || tracker.detail.code
  return `${name}-${tracker.interval}m`
}
