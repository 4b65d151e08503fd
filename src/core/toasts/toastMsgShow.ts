import i18next from 'i18next'
import Toast from 'react-native-toast-message'
import { Store } from '../Store'
import { Screen } from '../theme/Screen'
import { tradeStores } from '../trading/tradeStores'
import type { ToastLook } from './ToastLook'

const visibilityTime = 3500

/** What somebody needs to read a message, in milliseconds. */
const readingTime = 2000
/** `act` names the act that moves money to which the message is the answer. */
let last = { text: '', time: Number.NEGATIVE_INFINITY, act: undefined as string | undefined, loginTurn: 0 }

/** The text, below the last message if nobody can have read that yet. Above the answer to an `act`, that says whose it is. */
export function besideUnread(text: string, act?: string) {
  const isUnread = performance.now() - last.time < readingTime && last.loginTurn === Store.loginTurn
  const isThere = text === last.text || text.includes(`${last.text}\n`)
  if (!isUnread || !last.text || isThere) return text
  const name = act && last.act ? `${i18next.t(last.act)}: ` : ''
  return `${last.text.startsWith(name) ? '' : name}${last.text}\n${text}`
}

/** A failure can be a text, a record, an error, or undefined after a time-out. */
export function textOf(message: unknown): string {
  if (message === undefined || message === null) return i18next.t('network.disconnect')
  if (typeof message !== 'object') return String(message)
  const { message: text } = message as { message?: unknown }
  return text && typeof text !== 'object' ? String(text) : i18next.t('network.loadFail')
}

/**
 * Shows a message, or the message of a failure, near the middle of the screen. The answer to an `act` that moves money stays
 * above the next message until somebody can have read it: after a slow double tap, "Please key in amount" would say that
 * nothing was bought.
 */
export function toastMsgShow(message: unknown, look: ToastLook = {}, act?: string) {
  const middle = Screen.screenHeight / 2
  const text = last.act && last.act !== act ? besideUnread(textOf(message), act) : textOf(message)
  last = { text, time: performance.now(), act, loginTurn: Store.loginTurn }
  Toast.show({
    type: 'success',
    text1: text,
    position: 'bottom',
    visibilityTime,
    bottomOffset: tradeStores.isKeyBoardShow ? middle + 15 : middle - 50,
    // The offset counts from the edge of the screen, whatever the keyboard covers.
    avoidKeyboard: false,
    props: look,
  })
}
