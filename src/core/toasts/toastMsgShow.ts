import i18next from 'i18next'
import Toast from 'react-native-toast-message'
import { Screen } from '../theme/Screen'
import { tradeStores } from '../trading/tradeStores'
import type { ToastLook } from './ToastLook'

const visibilityTime = 3500

/** The message that was shown last, and when. */
export const lastToast = { current: { text: '', time: Number.NEGATIVE_INFINITY } }

/** A failure can be a text, a record, an error, or undefined after a time-out. */
export function textOf(message: unknown): string {
  if (message === undefined || message === null) return i18next.t('network.disconnect')
  if (typeof message !== 'object') return String(message)
  const { message: text } = message as { message?: unknown }
  return text && typeof text !== 'object' ? String(text) : i18next.t('network.loadFail')
}

/** Shows a message, or the message of a failure, near the middle of the screen. */
export function toastMsgShow(message: unknown, look: ToastLook = {}) {
  const middle = Screen.screenHeight / 2
  const text = textOf(message)
  lastToast.current = { text, time: performance.now() }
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
