import { Keyboard, Platform } from 'react-native'
import { KeyboardEvents } from 'react-native-keyboard-controller'

// iOS tells before the keyboard moves, so that a sheet can move with it.
const moment = Platform.OS === 'ios' ? 'Will' : 'Did'

/** Reports the on-screen keyboard's height, or 0 when it hides. Returns an unsubscribe function. */
export function onKeyboardChange(report: (height: number) => void): () => void {
  const shown = Keyboard.addListener(`keyboard${moment}Show`, (event) => report(event.endCoordinates.height))
  const hidden = Keyboard.addListener(`keyboard${moment}Hide`, () => report(0))
  return () => {
    shown.remove()
    hidden.remove()
  }
}

/** Reports that the on-screen keyboard begins to come up. Returns an unsubscribe function. */
export function onKeyboardRise(report: () => void): () => void {
  // React Native tells Android only when the keyboard has arrived.
  const events = Platform.OS === 'android' ? KeyboardEvents : Keyboard
  const listener = events.addListener('keyboardWillShow', report)
  return () => listener.remove()
}

/** Scrolls to the focused field once the page has made room for the keyboard. Phones do it themselves. */
export function revealField() {}
