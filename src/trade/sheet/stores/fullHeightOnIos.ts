import { Screen } from '@/core/theme/Screen'

/** What the status bar and the home indicator take, in points of the design, by window height. */
const margins: Record<number, number> = { 667: 27, 852: 98, 896: 82, 926: 78 }
const usualMargin = 86

/** The most that a sheet may take of an iPhone's window. */
export function fullHeightOnIos() {
  const { screenHeight, statusBarHeight } = Screen
  if (screenHeight === 736) return screenHeight - statusBarHeight
  if (screenHeight === 932) return screenHeight - 93
  return screenHeight - Screen.h(margins[screenHeight] ?? usualMargin)
}
