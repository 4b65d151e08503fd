import { logEvent } from '@/core/device/logEvent'
import { TimeZone } from '@/core/time/TimeZone'
import { background } from '@/core/timing/background'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { useClock } from '../useClock'
import { placeBet } from './placeBet'
import { remainSeconds } from './remainSeconds'

/** How long the page stays after an accepted bet. */
const lingerTime = 500

export function useConfirm() {
  const { now } = useClock()
  const tracker = trackerOf(BinaryPanel.panel)
  const { presellEndTime, openTime } = tracker?.current ?? {}
  const isLong = SheetOptions.btnIndex === UP

  return {
    isLong,
    pair: pairText(tracker),
    orderCutOffText:
      tracker && presellEndTime ? `${remainSeconds(presellEndTime, tracker.interval, now)}s` : '--',
    orderPriceText: tracker && !tracker.isFirstLoading ? String(tracker.price) : '--',
    closingTimeText: openTime ? TimeZone.formatTime(openTime, 'YYYY-MM-DD HH:mm:ss') : '',
    amountText: String(SheetOptions.tradeAmount),
    mantissaText: SheetOptions.digitSelectText,
    /** Confirm ignores presses until this has finished. */
    async handleSubmit() {
      logEvent('binaryTradeConfimation')
      const status = await placeBet(isLong)
      // A bet without an answer may have gone through: Confirm stays only after a refusal.
      if (status === 'refused') return
      if (status === 'done') await new Promise<void>((resolve) => background.later(resolve, lingerTime))
      // The user may have gone on to the settings.
      if (BinaryPanel.panelFunction === Binary.PANEL_CONFIRMATION)
        BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
    },
  }
}
