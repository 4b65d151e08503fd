import type { AccessibilityActionEvent } from 'react-native'

/** How many presses of an arrow key take a slider without marks from end to end. */
export const keySteps = 20

const directions: Record<string, 1 | -1> = {
  ArrowRight: 1,
  ArrowUp: 1,
  increment: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  decrement: -1,
}

/** Lets a slider move without a drag: by the arrow keys, and by a screen reader's swipes. */
export function slideSteps(isDisabled: boolean, move: (direction: 1 | -1) => void) {
  const take = (name: string) => {
    const direction = isDisabled ? undefined : directions[name]
    if (direction) move(direction)
    return !!direction
  }
  // Only browsers know the keys, so React Native's types don't.
  const browserProps = {
    onKeyDown: (event: KeyboardEvent) => {
      // The arrows would scroll the page as well.
      if (take(event.key)) event.preventDefault()
    },
  }
  return {
    ...browserProps,
    accessible: true,
    tabIndex: isDisabled ? (-1 as const) : (0 as const),
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => take(nativeEvent.actionName),
  }
}
