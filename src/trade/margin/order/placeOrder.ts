import i18next from 'i18next'
import { Platform } from 'react-native'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { sendMoney } from '@/core/net/sendMoney'
import { decimalOf } from '@/core/numbers/math'
import { background } from '@/core/timing/background'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { reloadAccount } from '../reloadAccount'

/** An accepted order counts as under way for this long: the second tap of a double tap must not repeat it. */
const lingerTime = 500

/** Sends a prepared ticket and tells the user how it went. */
export async function placeOrder(ticket: Ticket, engine: MarginEngine) {
  // Before the first quote a market order has neither a price that the user could see, nor an amount.
  if (ticket.orderType === MARKET && !Number(ticket.price)) {
    toastMsgShow(i18next.t('tradeSheet.tips.pleaseKeyInPrice'))
    return 'refused'
  }
  // The field holds the amount as typed, and the server rejects "12." and ".5".
  if (/^\.|\.$/.test(String(ticket.amount))) ticket.setAmount(decimalOf(ticket.amount).toFixed())
  const request = ticket.order()
  if (!request) return 'refused'
  const outcome = await sendMoney(() => request, { reload: () => reloadAccount(engine) })
  if (outcome.status === 'done') {
    // The margin has left the free money; until the position is listed, the account would look poorer.
    engine.position.refresh()
    logEvent('marginTradeOk')
    toastMsgShow(outcome.answer.message || i18next.t('tradeSheet.spot.submitSuccessfully'))
    fbLogEvent(`fb_${Platform.OS}_marginTrade_ok`)
    await new Promise<void>((resolve) => background.later(resolve, lingerTime))
  } else logEvent('marginTradeFail')
  return outcome.status
}
