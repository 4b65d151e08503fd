/*
 * Draws a sheet's background and content, or nothing while it isn't visible.
 */
import { View, type ViewProps } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

/**
 * `isVisible` is false when left out, so callers must set it. A background in `style` wins over
 * `backgroundColor`.
 */
type Props = ViewProps & { isVisible?: boolean; backgroundColor?: string }

/** The plain body of a sheet. */
export function ViewSheet({ isVisible = false, backgroundColor, style, children, ...rest }: Props) {
  if (!isVisible) return null
  return (
    <View {...rest} style={[{ backgroundColor: backgroundColor ?? appTheme.colors.drawerModalBg }, style]}>
      {children}
    </View>
  )
}
