import { useEffect, useState } from 'react'
import { Platform } from 'react-native'
import { onKeyboardChange, revealField } from '@/platform/keyboard'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'

/**
 * The space to leave for the keyboard; on Android the root and the modals leave it. Toasts stay above it too.
 */
export function useKeyboardSpace() {
  const [space, setSpace] = useState(0)
  useEffect(() => {
    SheetPosition.setIsKeyBoardShow(false)
    const stop = onKeyboardChange((height) => {
      if (Platform.OS !== 'android') setSpace(height)
      if (height) SheetPosition.setKeyboardHeight(height)
      if (Platform.OS === 'ios') SheetPosition.setIsKeyBoardShow(height > 0)
    })
    return () => {
      stop()
      SheetPosition.setIsKeyBoardShow(false)
    }
  }, [])
  useEffect(() => {
    if (space) revealField()
  }, [space])
  return space
}
