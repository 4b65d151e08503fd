/*
 * Gathers the texts of the confirm page from the chosen product, its current round and the ticket,
 * and prepares the order for the side already chosen. The clock re-renders it every second, so the
 * countdown moves.
 */
import { logEvent } from '@/core/device/logEvent'
import { TimeZone } from '@/core/time/TimeZone'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { useClock } from '../useClock'
import { betOf } from './betOf'
import { remainSeconds } from './remainSeconds'

export function useConfirm() {
  const { now } = useClock()
  const tracker = trackerOf(BinaryPanel.panel)
  // Before a round is known both times are undefined, and the page gets '--' and an empty closing
  // time. With an interval of 1 and 12.3 seconds left, the countdown reads 13s.
  const { presellEndTime, openTime } = tracker?.current ?? {}
  const isLong = SheetOptions.btnIndex === UP

  return {
    isLong,
    pair: pairText(tracker),
    orderCutOffText:
      tracker && presellEndTime ? `${remainSeconds(presellEndTime, tracker.interval, now)}s` : '--',
    orderPriceText: Number(tracker?.price) ? String(tracker?.price) : '--',
    closingTimeText: openTime ? TimeZone.formatTime(openTime, 'YYYY-MM-DD HH:mm:ss') : '',
    amountText: String(SheetOptions.tradeAmount),
    mantissaText: SheetOptions.digitSelectText,
    prepareOrder() {
      logEvent('binaryTradeConfimation')
      return betOf(isLong)
    },
  }
}
