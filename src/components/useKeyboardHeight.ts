import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { onKeyboardChange } from '@/platform/keyboard'

/**
 * The on-screen keyboard's height, or 0. iOS reports it before the keyboard moves, so a sheet can move with
 * it.
 */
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
