import { type Insets, Platform, View } from 'react-native'

/** Browsers know no hit slop. There this box reaches out as far, and a touch on it is one on its parent. */
export function HitArea({ slop: { top = 0, bottom = 0, left = 0, right = 0 } }: { slop: Insets }) {
  if (Platform.OS !== 'web' || !(top || bottom || left || right)) return null
  return <View style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />
}
