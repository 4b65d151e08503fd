import i18next from 'i18next'
import type { ToastLook } from './ToastLook'
import { textOf, toastMsgShow } from './toastMsgShow'

/** What somebody needs to read a message, in milliseconds. */
const readingTime = 1500

/** The act that the user has begun last, by its name in the dictionary. Some have none. */
let latest: string | undefined
let shown = { text: '', isLate: false, time: Number.NEGATIVE_INFINITY }

/** The user will take the next message for the answer to this act. */
export const beginAct = (act?: string) => {
  latest = act
}

/**
 * Tells how an act went. When the user has begun another one meanwhile, the message names its own, and what nobody can have
 * read yet stays above it.
 */
export function tellAct(act: string | undefined, message: unknown, look?: ToastLook) {
  const isLate = !!latest && act !== latest
  const text = isLate && act ? `${i18next.t(act)}: ${textOf(message)}` : textOf(message)
  const time = performance.now()
  const isUnread = (isLate || shown.isLate) && time - shown.time < readingTime
  toastMsgShow(isUnread ? `${shown.text}\n${text}` : text, look)
  shown = { text, isLate, time }
}
