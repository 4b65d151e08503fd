import { View, type ViewStyle } from 'react-native'
import { useFirstMoment } from './useFirstMoment'

/** Whoever presses once more because the app seems slow does so within this time. In milliseconds. */
const secondPress = 1200

type Props = Pick<ViewStyle, 'left' | 'right' | 'width' | 'height' | 'pointerEvents'>

/**
 * Lies at the bottom, for a moment, exactly where the button was that has opened what is there now: its second press must
 * not hit what has come up in its place. Mount it anew for each opening.
 */
export function OpenerCover(place: Props) {
  if (!useFirstMoment(undefined, secondPress)) return null
  // Android leaves out an empty view that may collapse.
  return <View collapsable={false} style={{ position: 'absolute', zIndex: 1, bottom: 0, ...place }} />
}
