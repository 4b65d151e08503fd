/*
 * Lays out its children in a row on a coloured bar, and gives the same colour to the status bar so
 * that the two look like one surface.
 */
import type { ReactNode } from 'react'
import {
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { StatusBar } from '@/core/theme/StatusBar'

/**
 * Styling goes through `containerStyle`, because the bar sets its own `style` after spreading the
 * other view props.
 */
type Props = ViewProps & {
  containerStyle?: StyleProp<ViewStyle>
  barStyle?: StatusBarStyle
  backgroundColor?: string
  placement?: 'left' | 'center' | 'right'
  children?: ReactNode
}

/**
 * Alignment along the row, applied to all the children as a group.
 */
const places = { left: 'flex-start', center: 'center', right: 'flex-end' } as const

/** A title bar that reaches under the phone's status bar. */
export function Header(props: Props) {
  const { containerStyle, barStyle, placement = 'left', children, ...rest } = props
  const { backgroundColor = appTheme.colors.background } = props
  return (
    <View
      {...rest}
      style={[styles.bar, { backgroundColor, justifyContent: places[placement] }, containerStyle]}
    >
      <StatusBar barStyle={barStyle} backgroundColor={backgroundColor} />
      {children}
    </View>
  )
}

/**
 * The status bar's height is added to the bar and taken up again by the padding, which leaves the
 * children `Screen.h(57)` below the status bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Screen.h(57) + Screen.statusBarHeight,
    paddingTop: Screen.statusBarHeight,
    paddingHorizontal: 10,
  },
})
