/*
 * Shows the bet that is about to be placed and keeps it true while the clock runs. The tracker is
 * asked which round a bet would join at the clock's time, and the cut-off and closing time follow
 * from that round. Side, stake and digits come from SheetOptions, and ConfirmPage receives a
 * function that builds the order.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { logEvent } from '@/core/device/logEvent'
import { TimeZone } from '@/core/time/TimeZone'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { useClock } from '../useClock'
import { betOf } from './betOf'
import { remainSeconds } from './remainSeconds'

function useConfirm() {
  const now = useClock()
  const tracker = trackerOf(BinaryPanel.panel)
  // Without a tracker or a round to join, both times are undefined, and the page shows "--" for
  // the cut-off and an empty closing time.
  const { presellEndTime, openTime } = tracker?.roundAt(now) ?? {}
  const isLong = SheetOptions.btnIndex === UP

  // From now on a bet is one on the next round, and the next poll would show that up to a second too late.
  const lastEnd = tracker?.current?.presellEndTime
  const isClosed = !!lastEnd && lastEnd <= now
  // The effect depends on the flag and not on the time, so it asks for new rounds once when
  // betting ends instead of at each tick.
  useEffect(() => {
    if (isClosed) tracker?.updateRounds()
  }, [isClosed, tracker])

  return {
    isLong,
    pair: pairText(tracker),
    orderCutOffText:
      tracker && presellEndTime ? `${remainSeconds(presellEndTime, tracker.interval, now)}s` : '--',
    orderPriceText: Number(tracker?.price) ? String(tracker?.price) : '--',
    closingTimeText: openTime ? TimeZone.formatTime(openTime, 'YYYY-MM-DD HH:mm:ss') : '',
    amountText: String(SheetOptions.tradeAmount),
    mantissaText: SheetOptions.digitSelectText,
    // The bet is put together when this is called, not when the page is drawn.
    prepareOrder() {
      logEvent('binaryTradeConfimation')
      return betOf(isLong)
    },
  }
}

export const BinaryConfirmPage = observer(() => {
  const { t } = useTranslation()
  const bet = useConfirm()
  return (
    <ConfirmPage
      kind="binary"
      pair={bet.pair}
      isBuy={bet.isLong}
      sideText={t(bet.isLong ? 'tradeSheet.btn.up' : 'tradeSheet.btn.down')}
      closingTime={bet.closingTimeText}
      prepareOrder={bet.prepareOrder}
    >
      <DetailRow label={t('tradeSheet.options.orderCutOff')} value={bet.orderCutOffText} />
      <DetailRow label={t('tradeSheet.options.price')} value={bet.orderPriceText} />
      <DetailRow label={t('tradeSheet.options.closingTime')} value={bet.closingTimeText} />
      <DetailRow label={t('tradeSheet.options.amountUSDT')} value={bet.amountText} />
      {!!bet.mantissaText && <DetailRow label={t('tradeSheet.options.mantissa')} value={bet.mantissaText} />}
    </ConfirmPage>
  )
})
