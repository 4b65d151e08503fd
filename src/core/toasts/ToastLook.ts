import type { ReactNode } from 'react'
import type { TextStyle, ViewStyle } from 'react-native'

/** What a toast may change of the common look. */
export type ToastLook = {
  /** The box. */
  style?: ViewStyle
  contentContainerStyle?: ViewStyle
  text1Style?: TextStyle
  renderLeadingIcon?: () => ReactNode
}
