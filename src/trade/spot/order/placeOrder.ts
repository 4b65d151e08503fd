import type { TFunction } from 'i18next'
import { Platform } from 'react-native'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { sendMoney } from '@/core/net/sendMoney'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { reloadBalances } from '@/models/spot/account'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'

/** Sends a ticket and tells the user how it went. An accepted ticket clears its amount and total itself. */
export async function placeOrder(ticket: Ticket, t: TFunction) {
  const outcome = await sendMoney(() => ticket.setOrder(), { reload: reloadBalances })
  if (outcome.status === 'done') {
    logEvent('spotTradeOk')
    fbLogEvent(`fb_${Platform.OS}_spotTrade_ok`)
    toastMsgShow(outcome.answer || t('tradeSheet.spot.submitSuccessfully'))
  } else logEvent('spotTradeFail')
  return outcome.status
}
