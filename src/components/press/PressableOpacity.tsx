/*
 * Dims a Pressable while a finger is on it and offers its press action to other components through
 * a ref.
 */
import { type Ref, useImperativeHandle } from 'react'
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from './Pressable'

/** Lets a wider row press the control inside it. */
export type PressHandle = { press(): void }

type Props = Omit<PressableProps, 'style' | 'onPress'> & {
  ref?: Ref<PressHandle>
  style?: StyleProp<ViewStyle>
  /**
   * Zero counts as not given and leads to 0.75 as well.
   */
  activeOpacity?: number
  onPress?: (event?: GestureResponderEvent) => void
}

export function PressableOpacity({ ref, style, activeOpacity, onPress, disabled, ...rest }: Props) {
  // A press through the handle respects `disabled` and passes no event, so `onPress` can't rely on
  // one.
  useImperativeHandle(ref, () => ({ press: () => !disabled && onPress?.() }), [onPress, disabled])
  return (
    <Pressable
      {...rest}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity || 0.75 }]}
    />
  )
}
