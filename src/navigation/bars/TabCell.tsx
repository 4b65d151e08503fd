/*
 * Draws one cell of the menu bar: a picture above its label, inside a pressable element that
 * assistive technology sees as a tab. It keeps no state; the highlight, the picture and the
 * availability all come in as properties.
 */
import { memo } from 'react'
import { type ImageRequireSource, StyleSheet } from 'react-native'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  label: string
  picture: ImageRequireSource
  isActive: boolean
  /** It takes no press for now, and looks like it. */
  isDisabled: boolean
  onPress: () => void
}

/**
 * Memo compares properties by identity, so a cell skips a render only while the bar passes the
 * same `onPress`.
 */
export const TabCell = memo(({ label, picture, isActive, isDisabled, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="tab"
    accessibilityLabel={label}
    aria-selected={isActive}
    style={[styles.cell, isDisabled && styles.disabled]}
    disabled={isDisabled}
    onPress={onPress}
  >
    <Image source={picture} size={24} />
    <Text style={[styles.label, isActive && styles.active]}>{label}</Text>
  </TouchableOpacity>
))

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', gap: 2, minWidth: 72, height: '100%' },
  disabled: { opacity: 0.4 },
  label: { fontSize: guide.fontSize.S, color: colors.grey5 },
  active: { color: colors.primary },
})
