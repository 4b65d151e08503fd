import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { KeyboardProvider, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

export type Wrapper = (props: { children: ReactNode }) => ReactNode

// Android draws edge to edge and shrinks no window for the keyboard. On iOS each screen and sheet lifts itself.
const isAndroid = Platform.OS === 'android'

/** As high as the part of the keyboard that reaches above the system's bar. */
function KeyboardSpace() {
  const { bottom } = useSafeAreaInsets()
  const { height } = useReanimatedKeyboardAnimation()
  // The library counts the height upwards, as a negative number.
  const style = useAnimatedStyle(() => ({ height: Math.max(-height.value - bottom, 0) }))
  return <Animated.View style={style} />
}

/** Tracks the keyboard for `AboveKeyboard`. Mount it once, around the whole app. */
export const KeyboardWatch: Wrapper = ({ children }) =>
  isAndroid ? <KeyboardProvider>{children}</KeyboardProvider> : children

/** Fills its parent down to the keyboard. */
export const AboveKeyboard: Wrapper = ({ children }) => (
  <>
    <View style={styles.all}>{children}</View>
    {isAndroid && <KeyboardSpace />}
  </>
)

const styles = StyleSheet.create({ all: { flex: 1 } })
