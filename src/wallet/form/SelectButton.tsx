import type { ReactNode } from 'react'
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
  disabled?: boolean
  onPress: () => void
}

/** Shows a choice and opens its picker. */
export const SelectButton = ({ label, value, placeholder, icon, disabled, onPress }: Props) => (
  <PressableOpacity
    accessibilityLabel={`${label}, ${value || placeholder}`}
    style={walletStyles.box}
    disabled={disabled}
    onPress={onPress}
  >
    {icon}
    <Text style={[walletStyles.fill, !value && { color: colors.grey7 }]} numberOfLines={1}>
      {value || placeholder}
    </Text>
    <Svg source={Svgs.other.down} width={8} fill={disabled ? colors.grey6 : colors.grey5} />
  </PressableOpacity>
)
