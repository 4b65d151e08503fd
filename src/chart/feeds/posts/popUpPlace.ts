import type { LayoutRectangle } from 'react-native'

type Size = { width: number; height: number }

const gap = 5

/** Under the button and flush with its left edge, unless the screen ends there. */
export function popUpPlace(button: LayoutRectangle, box: Size, screen: Size) {
  const below = button.y + button.height + gap
  const isTooWide = button.x + Math.max(button.width, box.width) > screen.width
  return {
    left: isTooWide ? button.x + button.width - box.width : button.x,
    top: below + box.height > screen.height ? button.y - gap - box.height : below,
  }
}
