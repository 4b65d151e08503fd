/*
 * Draws a filter icon as a button and leaves the opening itself to the caller's `onPress`.
 */
import { useTranslation } from 'react-i18next'
import { Icon } from '@/assets/Icon'
import { touchTarget } from '@/components/press/touchTarget'
import { PressableOpacity } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'

/**
 * Used for the icon and for its hit slop, so the touch area follows when the icon changes size.
 */
const size = 18

/** Opens the picker of a list's days. */
export function FilterButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <PressableOpacity
      accessibilityLabel={t('assets.profitData.popup.title')}
      hitSlop={touchTarget(size)}
      onPress={onPress}
    >
      <Icon name="fa-light fa-filter" size={size} color={appTheme.colors.black} />
    </PressableOpacity>
  )
}
