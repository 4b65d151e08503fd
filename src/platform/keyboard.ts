import { Keyboard } from 'react-native'

/** Reports the on-screen keyboard's height, or 0 when it hides. Returns an unsubscribe function. */
export function onKeyboardChange(report: (height: number) => void): () => void {
  const shown = Keyboard.addListener('keyboardDidShow', (event) => report(event.endCoordinates.height))
  const hidden = Keyboard.addListener('keyboardDidHide', () => report(0))
  return () => {
    shown.remove()
    hidden.remove()
  }
}

/** Scrolls to the focused field once the page has made room for the keyboard. Phones do it themselves. */
export function revealField() {}
