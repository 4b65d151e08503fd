import i18next from 'i18next'
import { reaction } from 'mobx'
import Toast from 'react-native-toast-message'
import { Store } from '../Store'
import { Screen } from '../theme/Screen'
import { isInFront } from '../timing/whileInFront'
import { tradeStores } from '../trading/tradeStores'
import type { ToastLook } from './ToastLook'

const visibilityTime = 3500

/** What somebody needs to read a message, in milliseconds. */
const readingTime = 2000
/** The last message. If it told how an act went that moves money, `act` is that act. */
let last = {
  text: '',
  look: {} as ToastLook,
  time: Number.NEGATIVE_INFINITY,
  act: undefined as string | undefined,
  loginTurn: 0,
}
/** How many questions are open. */
let questions = 0
/** Since when the app is away. Nobody reads a message meanwhile. */
let leftAt: number | undefined

const isUnread = () =>
  (leftAt ?? performance.now()) - last.time < readingTime && last.loginTurn === Store.loginTurn

/**
 * The text, below the last message if nobody can have read that yet. If both tell how an act went, the last
 * message gets the name of its own act.
 */
export function besideUnread(text: string, act?: string) {
  if (!isUnread() || !last.text || text.includes(`${last.text}\n`)) return text
  if (`\n${last.text}\n`.includes(`\n${text}\n`)) return last.text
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
  const text = last.act && last.act !== act ? besideUnread(textOf(message), act) : textOf(message)
  // The answer above it is still to be read, so it stays the answer to that act.
  const isJoined = leftAt !== undefined && text.includes(last.text)
  last = {
    text,
    look,
    time: performance.now(),
    act: act ?? (isJoined ? last.act : undefined),
    loginTurn: Store.loginTurn,
  }
  showLast()
}

/** How far above the middle of the screen a message stands. It must not cover what a question asks about. */
function rise() {
  if (questions) return 110
  return tradeStores.isKeyBoardShow ? 15 : -50
}

function showLast() {
  Toast.show({
    type: 'success',
    text1: last.text,
    position: 'bottom',
    visibilityTime,
    bottomOffset: Screen.screenHeight / 2 + rise(),
    // The offset counts from the edge of the screen, whatever the keyboard covers.
    avoidKeyboard: false,
    props: { ...last.look, time: last.time },
  })
}

/** Call it when a question opens: messages stand above it. Returns what to call when it closes. */
export function makeRoomForQuestion() {
  questions += 1
  if (last.text && performance.now() - last.time < visibilityTime) showLast()
  return () => {
    questions -= 1
  }
}

// Whoever was in another app must still learn how their money went.
reaction(isInFront, (isBack) => {
  const isMissed = isBack && !!last.act && isUnread()
  leftAt = isBack ? undefined : performance.now()
  if (!isMissed) return
  last.time = performance.now()
  showLast()
})
