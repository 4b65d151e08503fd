import type { ReactNode } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'

const nothing = () => {}

type Props = { isOff?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Stops presses on its content from reaching a pressable parent. */
export function PressStop({ isOff, style, children }: Props) {
  // A disabled Pressable would tell screen readers that all its content is disabled.
  if (isOff) return <View style={style}>{children}</View>
  return (
    <Pressable onPress={nothing} accessible={false} tabIndex={-1} style={[{ cursor: 'auto' }, style]}>
      {children}
    </Pressable>
  )
}
