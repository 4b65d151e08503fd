import { reaction } from 'mobx'
import { useEffect } from 'react'
import { PageView } from '@/core/PageView'

/** The home tab goes by two names: it changes them when a load ends. */
const screenInFront = () => (PageView.page === 'systemBar' ? 'homeTab' : PageView.page)

/**
 * For a window that lies above all screens but serves the one in front. A link or the browser's back button
 * can change that screen while the window is open.
 */
export function useCloseWithScreen(close: () => void) {
  useEffect(() => reaction(screenInFront, () => close()), [close])
}
