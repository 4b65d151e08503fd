import i18next from 'i18next'
import type { ToastLook } from './ToastLook'
import { lastToast, textOf, toastMsgShow } from './toastMsgShow'

/** What moves money, by its names in the dictionary. */
export const acts = {
  margin: 'product.type.1',
  binary: 'product.type.2',
  spot: 'product.type.4',
  perpetual: 'product.type.5',
  transfer: 'assets.transfer.1',
  withdraw: 'assets.withdraw.1',
  send: 'assets.send.1',
  subscribe: 'earn.detail.subscribe',
}
export type Act = (typeof acts)[keyof typeof acts]

/** What somebody needs to read a message, in milliseconds. */
const readingTime = 1500

/** What the user has begun last. Some acts have no name. */
let latest: { act?: Act } | undefined
/** The last message that came late. */
let late: typeof lastToast.current | undefined

/** The user will take the next message for the answer to this act. */
export const beginAct = (act?: Act) => {
  latest = { act }
}

/** What nobody can have read yet, above a text that is to take its place. */
export function keepUnread(text: string) {
  const { text: before, time } = lastToast.current
  return before !== text && performance.now() - time < readingTime ? `${before}\n${text}` : text
}

/**
 * Tells how an act went. When the user has begun another one meanwhile, the message names its own, and what nobody can have
 * read yet stays above it.
 */
export function tellAct(act: Act | undefined, message: unknown, look?: ToastLook) {
  const isLate = !!latest && act !== latest.act
  const text = isLate && act ? `${i18next.t(act)}: ${textOf(message)}` : textOf(message)
  toastMsgShow(isLate || lastToast.current === late ? keepUnread(text) : text, look)
  if (isLate) late = lastToast.current
}
