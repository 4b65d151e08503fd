/*
 * Submits a bet and turns the outcome into a toast, log events and a status for the caller. A bet
 * that yields no request ends as 'refused' before sendMoney is reached; otherwise the status of
 * sendMoney is returned as it is.
 */
import i18next from 'i18next'
import { Platform } from 'react-native'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { sendMoney } from '@/core/net/sendMoney'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { account } from '@/models/margin/account'
import { SheetOptions } from '../SheetOptions'

function reload() {
  account.refresh()
  Core.Launcher.game.refreshPosition()
}

/** Sends the ticket and tells the user how it went. */
export async function placeBet(isUp: boolean) {
  const request = SheetOptions.submitTrade(isUp)
  if (!request) {
    // A refusal without a broken limit shows no toast here; the caller learns of it by the status.
    const limit = SheetOptions.brokenLimit
    if (limit) toastMsgShow(`${i18next.t(`productInfoKey.${limit.name}Margin`)}: ${limit.amount}`)
    return 'refused'
  }
  const { status } = await sendMoney(() => request, { reload })
  if (status !== 'done') {
    logEvent('binaryTradeFail')
    return status
  }
  logEvent('binaryTradeOk')
  toastMsgShow(i18next.t('tradeSheet.options.submitOrderSuccess'))
  fbLogEvent(`fb_${Platform.OS}_binaryTrade_ok`)
  return status
}
