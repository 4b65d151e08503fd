/*
 * Shows a checked or unchecked icon with an optional title beside it, in one touchable row. The
 * state belongs to the owner: a press only calls `onPress`, and the icon changes when `checked`
 * does. A string title gets the text styles and serves as the accessibility label, while other
 * nodes are rendered as they come.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Icon } from '@/assets/Icon'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import { Text } from '../text/Text'
import { TouchableOpacity } from './TouchableOpacity'
import { touchTarget } from './touchTarget'

const { colors } = appTheme

type Props = {
  checked?: boolean
  title?: ReactNode
  onPress?: () => void
  disabled?: boolean
  /**
   * Drawn as it is: `size` and `checkedColor` reach only the default icon.
   */
  checkedIcon?: ReactNode
  uncheckedIcon?: ReactNode
  iconSize?: number
  /** Wins over `iconSize`. */
  size?: number
  fontSize?: number
  textColor?: string
  checkedColor?: string
  uncheckedColor?: string
  fontFamily?: string
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Used for a string title only, whose font weight is then set to normal.
   */
  textStyle?: StyleProp<TextStyle>
  /**
   * Needed when the title isn't a string, since no label is derived from it then.
   */
  accessibilityLabel?: string
}

export function CheckBox(props: Props) {
  // `iconSize` has to stand before `size`, whose default reads it: defaults are evaluated from
  // left to right.
  const { checked = false, title, onPress, disabled, iconSize = 16, size = iconSize, fontSize = 12 } = props
  const { textColor = colors.black, checkedColor = colors.cyan, uncheckedColor = colors.grey5 } = props
  const icon = checked
    ? (props.checkedIcon ?? <Icon name="fa-solid fa-square-check" size={size} color={checkedColor} />)
    : (props.uncheckedIcon ?? <Icon name="fa-light fa-square" size={size} color={uncheckedColor} />)
  const label = [
    { fontSize, color: textColor, marginLeft: 5, fontFamily: props.fontFamily },
    StyleSheet.flatten(props.textStyle),
  ]
  return (
    <TouchableOpacity
      disabled={disabled}
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={props.accessibilityLabel ?? (typeof title === 'string' ? title : undefined)}
      hitSlop={touchTarget(title ? 40 : size, size)}
      onPress={onPress}
      style={[styles.row, props.containerStyle]}
    >
      <View>{icon}</View>
      {typeof title === 'string' ? (
        <Text style={{ ...parseFont(label), fontWeight: 'normal' }}>{title}</Text>
      ) : (
        title
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 0, marginVertical: 0 },
})
