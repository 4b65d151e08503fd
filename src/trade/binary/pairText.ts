import type { Issues } from '@/models/margin/binary/Issues'
import { displayName } from '../shared/displayName'

/** Name and round length of a product, such as "BTC-1m". */
export const pairText = (tracker?: Issues) =>
  tracker ? `${displayName(tracker.current?.commodityName)}-${tracker.interval}m` : ''
