import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { onKeyboardChange } from '@/platform/keyboard'

/** How high the on-screen keyboard stands, 0 without one. iOS tells before it moves, so a sheet can move with it. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const coming = Keyboard.addListener('keyboardWillShow', (event) => setHeight(event.endCoordinates.height))
    const going = Keyboard.addListener('keyboardWillHide', () => setHeight(0))
    const end = onKeyboardChange(setHeight)
    return () => {
      coming.remove()
      going.remove()
      end()
    }
  }, [])
  return height
}
