import type { TFunction } from 'i18next'
import { Platform } from 'react-native'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { sendMoney } from '@/core/net/sendMoney'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { reloadBalances } from '@/models/spot/account'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'

/** Sends a ticket and tells the user how it went. An accepted ticket clears its amount and total itself. */
export async function placeOrder(ticket: Ticket, t: TFunction) {
  const { order } = Core.Launcher.spot
  const reload = () => Promise.all([order.load(), reloadBalances()])
  const outcome = await sendMoney(() => ticket.setOrder(), { reload })
  if (outcome.status === 'done') {
    order.takeChange()
    logEvent('spotTradeOk')
    fbLogEvent(`fb_${Platform.OS}_spotTrade_ok`)
    toastMsgShow(outcome.answer || t('tradeSheet.spot.submitSuccessfully'))
  } else logEvent('spotTradeFail')
  return outcome.status
}
