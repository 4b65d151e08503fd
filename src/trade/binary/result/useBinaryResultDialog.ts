/*
 * Polls for settled bets while the app is in front and turns the latest batch into what a result
 * dialog shows. Summary, visibility and victory come from StoreResult, so the component that uses
 * the hook must be an observer to be drawn again. Closing the dialog hides the batch but does not
 * erase it.
 */
import { useEffect } from 'react'
import { ColorTheme } from '@/components/ColorTheme'
import { useScreenFocus } from '@/components/useScreenFocus'
import { displayName } from '@/core/language/displayName'
import { figure } from '@/core/numbers/figure'
import { TimeZone } from '@/core/time/TimeZone'
import { whileInFront } from '@/core/timing/whileInFront'
import { account } from '@/models/margin/account'
import { endDemo } from '../../demo/endDemo'
import { Modal, Panel } from '../../sheet/panels/Panel'
import { Position, PositionPanel } from '../../sheet/panels/PositionPanel'
import { StoreResult, type Summary } from './StoreResult'

const pollPeriod = 1200

/**
 * The first request goes out after one full period. Slow requests may overlap, and StoreResult
 * drops answers that come out of order.
 */
function poll() {
  const timer = setInterval(() => StoreResult.getData(), pollPeriod)
  return () => clearInterval(timer)
}

/**
 * Replacing the first space puts the time of day on a line under the date.
 */
const textsOf = (summary: Summary) => ({
  product: `${displayName(summary.commodityName)}-${summary.interval}m`,
  total: figure(summary.total, { digits: account.usdtScale, round: 'ROUND', signed: true, commas: false }),
  amount: String(summary.amount),
  closePrice: String(summary.endPrice ?? ''),
  closeTime: TimeZone.formatTime(summary.endTime, 'YYYY-MM-DD HH:mm:ss').replace(' ', '\n'),
})

export function useResultDialog() {
  useEffect(() => whileInFront(poll), [])
  const isFocused = useScreenFocus()
  const [summary] = StoreResult.sumData
  // Stakes of 27 that pay back 27 give 0, which is no victory.
  const isVictory = StoreResult.income > 0
  return {
    /** A result that comes while another screen covers the game waits until the user is back. */
    isVisible: isFocused && StoreResult.isVisible,
    isVictory,
    color: isVictory ? ColorTheme.getUpColor() : ColorTheme.getDownColor(),
    texts: summary && textsOf(summary),
    handleClose: () => StoreResult.setIsVisible(false),
    handlePositionPress() {
      StoreResult.setIsVisible(false)
      endDemo()
      Panel.setVisible(true)
      Panel.setFunction(Modal.FUNC_POSITION)
      PositionPanel.setProduct(Position.TYPE_BINARY)
    },
  }
}
