import type { ReactNode } from 'react'
import type { TextStyle, ViewStyle } from 'react-native'

/** A toast's overrides of the default style. */
export type ToastLook = {
  /** The box. */
  style?: ViewStyle
  contentContainerStyle?: ViewStyle
  text1Style?: TextStyle
  renderLeadingIcon?: () => ReactNode
}
