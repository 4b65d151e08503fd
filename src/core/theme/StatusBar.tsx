/*
 * Draws the platform's status bar with light content on the theme's background unless the caller
 * passes other values.
 */
import { StatusBar as PlatformStatusBar, type StatusBarProps } from 'react-native'
import { appTheme } from './appTheme'

export const StatusBar = ({
  barStyle = 'light-content',
  backgroundColor = appTheme.colors.background,
  ...rest
}: StatusBarProps) => <PlatformStatusBar barStyle={barStyle} backgroundColor={backgroundColor} {...rest} />
