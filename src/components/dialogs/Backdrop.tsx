/*
 * Fills its parent with a pressable layer that is kept out of the tab order and is no
 * accessibility element.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Pressable } from '../press/Pressable'

/**
 * `style` is applied last, so its background colour wins over `transparent`.
 */
type Props = { transparent?: boolean; style?: StyleProp<ViewStyle>; onPress?: () => void }

/** The layer between a modal's panel and the screen below. */
export const Backdrop = ({ transparent = false, style, onPress }: Props) => (
  <Pressable
    testID="backdrop"
    tabIndex={-1}
    accessible={false}
    onPress={onPress}
    style={[
      StyleSheet.absoluteFill,
      { backgroundColor: transparent ? 'transparent' : '#000000BB', cursor: 'auto' },
      style,
    ]}
  />
)
