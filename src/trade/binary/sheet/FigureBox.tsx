/*
 * Draws a label above a figure in a box that can double as the opener of a list. The presence of
 * onPress decides the rest: with it the box is a focusable button with a caret and an expanded
 * state, without it a plain group with a grey figure. The parent owns the open state; the box only
 * draws it.
 */
import type { Ref } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Pressable } from '@/components/press/Pressable'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../../shared/popupWindow'

const { colors } = appTheme

type Props = {
  label: string
  value: string
  isOpen?: boolean
  /**
   * Reaches the outer pressable, so a caller can measure the whole box, as usePopupPlace does with
   * its anchor.
   */
  innerRef?: Ref<View>
  style?: StyleProp<ViewStyle>
  /** Without it the box only shows its figure, in grey. */
  onPress?: () => void
}

/** A figure under its label, in the shape of a field. */
export const FigureBox = ({ label, value, isOpen, innerRef, style, onPress }: Props) => (
  <Pressable
    innerRef={innerRef}
    role={onPress ? 'button' : 'group'}
    aria-label={`${label} ${value}`}
    aria-expanded={onPress && isOpen}
    focusable={!!onPress}
    style={[styles.box, isOpen && styles.open, style]}
    onPress={onPress}
  >
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <View style={styles.line}>
      <View style={styles.room}>
        <FittedText style={[styles.figure, !onPress && styles.grey]}>{value}</FittedText>
      </View>
      {onPress && <Icon name="fa-solid fa-caret-down" size={10} color={colors.grey8} />}
    </View>
  </Pressable>
)

/**
 * The open border is applied after the box style and before the caller's style, so the caller has
 * the last word. Equal-width digits keep a changing figure from shifting.
 */
const styles = StyleSheet.create({
  box: { ...popupWindow.box, justifyContent: 'center', paddingHorizontal: 10 },
  open: { borderColor: colors.black },
  label: { fontSize: 10, lineHeight: 13, color: colors.grey8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  room: { flex: 1 },
  figure: { fontSize: 15, lineHeight: 20, fontWeight: '500', fontVariant: ['tabular-nums'] },
  grey: { color: colors.grey8 },
})
