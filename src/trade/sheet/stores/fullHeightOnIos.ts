import { Screen } from '@/core/theme/Screen'

/** Height of status bar plus home indicator in design points, by window height. */
const margins: Record<number, number> = { 667: 27, 852: 98, 896: 82, 926: 78 }
const usualMargin = 86

/** The maximum height of a sheet on an iPhone. */
export function fullHeightOnIos() {
  const { screenHeight, statusBarHeight } = Screen
  if (screenHeight === 736) return screenHeight - statusBarHeight
  if (screenHeight === 932) return screenHeight - 93
  return screenHeight - Screen.h(margins[screenHeight] ?? usualMargin)
}
