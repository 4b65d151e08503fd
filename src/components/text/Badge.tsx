/*
 * Draws a value inside a rounded view, or a bare 8 by 8 view when there is none. The caller's
 * styles come last in each list and so win over the defaults.
 */
import type { ReactNode } from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Text } from './Text'

type Props = ViewProps & {
  value?: ReactNode
  badgeStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A count or a short word in a pill; without a value a dot. */
export function Badge({ value, badgeStyle, textStyle, ...rest }: Props) {
  // Only undefined and null count as empty, so a count of 0 still gets a pill that reads 0.
  const isEmpty = value === undefined || value === null
  return (
    <View {...rest} style={[styles.badge, isEmpty ? styles.dot : styles.pill, badgeStyle]}>
      {!isEmpty && <Text style={[styles.text, textStyle]}>{value}</Text>}
    </View>
  )
}

/**
 * The radius of 9 is half the pill's least height of 18, which makes its ends round.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 2,
    minWidth: 0,
    borderRadius: 9,
    backgroundColor: appTheme.colors.grey5,
  },
  pill: { minHeight: 18, paddingHorizontal: 5 },
  dot: { width: 8, height: 8 },
  text: { fontSize: 12, lineHeight: 16, color: appTheme.colors.black },
})
