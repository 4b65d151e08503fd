/*
 * A button that shows only an icon, so its label is what a screen reader announces.
 */
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Icon, type IconName } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  label: string
  /** The name of an icon, or a drawing. */
  icon: IconName | ReactElement
  /**
   * Applies to a named icon only; a drawing brings its own colours.
   */
  color?: string
  onPress: () => void
}

/**
 * Shared by the style and the touch area, so that the two can't drift apart.
 */
const height = 40

export const IconButton = ({ label, icon, color = appTheme.colors.grey8, onPress }: Props) => (
  <PressableOpacity
    accessibilityLabel={label}
    hitSlop={touchHeight(height)}
    style={styles.button}
    onPress={() => onPress()}
  >
    {typeof icon === 'string' ? <Icon name={icon} size={18} color={color} /> : icon}
  </PressableOpacity>
)

const styles = StyleSheet.create({
  button: { width: 38, height, alignItems: 'center', justifyContent: 'center' },
})
