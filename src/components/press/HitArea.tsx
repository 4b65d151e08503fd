import { type Insets, Platform, View } from 'react-native'

/** Browsers have no `hitSlop`. There this box extends as far, and touches on it go to its parent. */
export function HitArea({ slop: { top = 0, bottom = 0, left = 0, right = 0 } }: { slop: Insets }) {
  if (Platform.OS !== 'web' || !(top || bottom || left || right)) return null
  return <View style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />
}
