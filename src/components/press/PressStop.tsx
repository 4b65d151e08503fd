import type { ReactNode } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'

const nothing = () => {}

/** Keeps the presses on its content from whatever can be pressed around it. */
export const PressStop = (props: { isOff?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <Pressable
    disabled={props.isOff}
    onPress={nothing}
    accessible={false}
    tabIndex={-1}
    style={[{ cursor: 'auto' }, props.style]}
  >
    {props.children}
  </Pressable>
)
