/*
 * Drives the side buttons of the bet form. A press is dropped while an order is busy; otherwise it
 * goes through the offline wrapper to submit, which checks the market, the side and the amount in
 * turn and ends at the confirm page or at sendOrder.
 */
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { warnOffline } from '@/core/toasts/warnOffline'
import { isMarketClosed } from '../../shared/marketHours'
import { sendOrder } from '../../shared/sendOrder'
import { useTradeKind } from '../../shared/tradeKinds'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { betOf } from './betOf'

export function useFooter() {
  const { t } = useTranslation()
  const { sending } = useTradeKind('binary')

  const submit = (side: number) => {
    const { cfd, user } = Core.Launcher
    const contract = trackerOf(BinaryPanel.panel)?.detail.contractCode ?? ''
    if (isMarketClosed(cfd, contract)) return toastMsgShow(t('tradeSheet.options.marketClosed'))
    // The first press on the other side only selects it, so a bet takes a press on the side that
    // is already chosen. This comes before the amount check, so sides can be switched with an
    // empty stake.
    if (side !== SheetOptions.btnIndex) return SheetOptions.setBtnIndex(side)
    if (SheetOptions.tradeAmountIsEmptyOrZero) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
    // Ask for confirmation until the user's settings have loaded.
    if (user.user?.gameConfirm ?? true) BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
    else sendOrder(sending, () => betOf(side === UP))
  }

  return {
    side: SheetOptions.btnIndex,
    isSending: sending.isBusy,
    handleSidePress(side: number) {
      if (sending.isBusy) return
      logEvent('binaryTrade')
      warnOffline(() => submit(side))()
    },
    handlePositionClick: () => logEvent('binaryPosition'),
  }
}
