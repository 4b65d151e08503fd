import { reaction } from 'mobx'
import { useEffect } from 'react'
import { screenInFront } from '@/core/PageView'

/**
 * For a window that lies above all screens but serves the one in front. A link or the browser's back button
 * can change that screen while the window is open.
 */
export function useCloseWithScreen(close: () => void) {
  useEffect(() => reaction(screenInFront, () => close()), [close])
}
