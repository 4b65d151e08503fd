import i18next from 'i18next'
import { Platform } from 'react-native'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { currentLogin } from '@/core/net/currentLogin'
import { sendMoney } from '@/core/net/sendMoney'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { background } from '@/core/timing/background'
import { type Act, beginAct, tellAct } from '@/core/toasts/tellAct'
import type { TradeKind } from './tradeKinds'

/** A form that keeps its figures must not take the second tap of a double tap for another order. */
const restTime = 500

/** An order that is ready to go out. */
export type Order<Answer = unknown> = {
  /** Without them nothing is sent. */
  price: Figure
  amount: Figure
  /** Of an order at the market: no price comes at the moment, so nobody knows what it would cost. */
  isPriceOld?: boolean
  /** Sends the figures as they are at this moment. Returns nothing when that isn't possible. */
  send(): Promise<Answer> | null | undefined
  /** The server's message for an accepted order, if it has one. Left out when the user hears of it in another way. */
  messageOf?(answer: Answer): string | undefined
  /** Called when the order is accepted. */
  follow?(): void
  /** Loads what shows whether an order without an answer went through. */
  reload(): unknown
  /** Empties the form's amount. */
  empty(): void
  /** Hears of each outcome. */
  log?(isAccepted: boolean): void
  /** The form still holds the figures of an accepted order. */
  keepsFigures?: boolean
}

type Prepared<Answer> = Order<Answer> | undefined

/** Logs how an order went: as "marginTradeOk" and "fb_ios_marginTrade_ok", or as "marginTradeFail". */
export const outcomeLog =
  (name: string, platform: string = Platform.OS) =>
  (isAccepted: boolean) => {
    logEvent(name + (isAccepted ? 'Ok' : 'Fail'))
    if (isAccepted) fbLogEvent(`fb_${platform}_${name}_ok`)
  }

/**
 * Sends the order that a press has prepared, and tells the user how it went. `prepare` returns nothing when none may go
 * out, or not yet. The guard belongs to the kind of product: until the outcome is known, further presses do nothing.
 */
export const sendOrder = <Answer>(
  { sending, label }: Pick<TradeKind, 'sending' | 'label'>,
  prepare: () => Prepared<Answer> | Promise<Prepared<Answer>>,
) =>
  sending.run(async (handleAnswer) => {
    beginAct(label)
    const order = await prepare()
    return order ? deliver(order, label, handleAnswer) : undefined
  })

/** Before the first quote a market order has no price. */
function missingIn({ price, amount, isPriceOld }: Order) {
  if (decimalOf(price).isZero()) return 'tradeSheet.tips.pleaseKeyInPrice'
  if (decimalOf(amount).isZero()) return 'tradeSheet.tips.pleaseKeyInAmount'
  return isPriceOld ? 'network.disconnect' : undefined
}

async function deliver<Answer>(order: Order<Answer>, act: Act, handleAnswer: () => void) {
  const missing = missingIn(order)
  if (missing) {
    tellAct(act, i18next.t(missing))
    return 'refused'
  }
  const isSameUser = currentLogin()
  const request = order.send()
  if (!request) return 'refused'
  const outcome = await sendMoney(() => request, { ...order, act })
  handleAnswer()
  order.log?.(outcome.status === 'done')
  if (outcome.status === 'done') {
    order.follow?.()
    if (order.messageOf)
      tellAct(act, order.messageOf(outcome.answer) || i18next.t('tradeSheet.spot.submitSuccessfully'))
  }
  const areFiguresKept = outcome.status === 'done' ? order.keepsFigures : outcome.status === 'refused'
  if (areFiguresKept) await new Promise<void>((resolve) => background.later(resolve, restTime))
  // It may have gone through: one more press would send it again.
  if (outcome.status === 'unknown' && isSameUser()) order.empty()
  return outcome.status
}
