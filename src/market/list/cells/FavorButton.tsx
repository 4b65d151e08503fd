/*
 * Draws a star that keeps no state: `isOn` sets its colour and selected state, and the caller does
 * the switching.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import { Icons } from '@/assets/Icons'
import { PressableOpacity, SvgXml } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

/**
 * An `onPress` or `style` created anew in the caller's render defeats the `memo`.
 */
type Props = { isOn: boolean; onPress: () => void; style?: StyleProp<ViewStyle> }

/** The star of a favourite, or of a list that shows only favourites. */
export const FavorButton = memo(({ isOn, onPress, style }: Props) => {
  const { t } = useTranslation()
  // The label is the same for both states, so only `aria-selected` tells a screen reader which one
  // it is.
  return (
    <PressableOpacity
      accessibilityLabel={t('market.tab.favorites')}
      aria-selected={isOn}
      onPress={onPress}
      style={style}
    >
      <SvgXml xml={Icons.favor} width={12} color={isOn ? colors.cyan : colors.grey5} />
    </PressableOpacity>
  )
})
