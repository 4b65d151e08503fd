import { Keyboard } from 'react-native'

/** Reports the height the on-screen keyboard takes, 0 when it goes. Returns what ends it. */
export function onKeyboardChange(report: (height: number) => void): () => void {
  const shown = Keyboard.addListener('keyboardDidShow', (event) => report(event.endCoordinates.height))
  const hidden = Keyboard.addListener('keyboardDidHide', () => report(0))
  return () => {
    shown.remove()
    hidden.remove()
  }
}
