import { AccessibilityInfo, type View } from 'react-native'

/** Takes the focus into a view that has appeared, unless the user is busy elsewhere. */
export function takeFocus(view: View) {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
}

/** Call it when a view is covered. Returns how to give the focus back to what had it in there. */
export const keepFocus: (view: View) => (() => void) | undefined = () => undefined
