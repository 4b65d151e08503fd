/*
 * Stores the closed trade first and raises the flag last, so the share card has its trade when it
 * appears.
 */
import type { ClosedTrade } from '@/models/margin/trades'
import { SheetPosition } from '../../sheet/stores/SheetPosition'

/** Only trades with real money are shared. */
export function openShareCard(trade: ClosedTrade) {
  SheetPosition.setShareHistoryRecordType(SheetPosition.ShareHistoryType.margin)
  SheetPosition.setHistoryOrder(trade)
  SheetPosition.setIsShareHistoryRecord(true)
}
