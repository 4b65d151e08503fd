/*
 * Draws a box that shows a choice and reports presses; the caller owns both the value and the
 * picker. The visible text is also part of the accessibility label.
 */
import type { ReactNode } from 'react'
import { ActivityIndicator } from 'react-native'
import { PressableOpacity, Svg, Svgs, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { walletStyles } from '../walletStyles'

const { colors } = appTheme

type Props = {
  /** What is chosen here, for screen readers. */
  label: string
  value?: string
  placeholder?: string
  icon?: ReactNode
  /** It isn't known yet what can be chosen. */
  isLoading?: boolean
  /**
   * Loading alone does not block presses; a caller that wants that must set this too.
   */
  disabled?: boolean
  onPress: () => void
}

/** Shows a choice and opens its picker. */
export function SelectButton({ label, icon, isLoading = false, disabled, onPress, ...props }: Props) {
  // While loading, "--" hides even a value that is set. An empty value gives way to the
  // placeholder, which ?? would not do.
  const text = isLoading ? '--' : props.value || props.placeholder
  return (
    <PressableOpacity
      accessibilityLabel={`${label}, ${text}`}
      aria-busy={isLoading}
      style={walletStyles.box}
      disabled={disabled}
      onPress={onPress}
    >
      {icon}
      <Text style={[walletStyles.fill, !props.value && { color: colors.grey7 }]} numberOfLines={1}>
        {text}
      </Text>
      {isLoading ? (
        <ActivityIndicator size="small" color={colors.grey5} />
      ) : (
        <Svg source={Svgs.other.down} width={8} fill={disabled ? colors.grey6 : colors.grey5} />
      )}
    </PressableOpacity>
  )
}
