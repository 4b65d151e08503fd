/*
 * Turns a status code into a small coloured icon with a translated label for screen readers.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { ColorTheme } from '@/components/ColorTheme'
import { Svg } from '@/components/pictures/Svg'
import { appTheme } from '@/core/theme/appTheme'

/**
 * Several codes share one icon, but the label is built from the code itself, so 2 and 3 look alike
 * and can read differently.
 */
const outcomes: Record<number, 'success' | 'fail' | 'pending'> = {
  [-1]: 'pending',
  0: 'pending',
  1: 'success',
  2: 'fail',
  3: 'fail',
  4: 'pending',
  5: 'pending',
  6: 'fail',
  7: 'fail',
}

/** Whether a movement is done, failed or under way; nothing for a status that is not known. */
export const StatusIcon = observer(({ status = 1 }: { status?: number }) => {
  const { t } = useTranslation()
  const outcome = outcomes[status]
  // A code outside the table, such as 8, draws nothing. Only an undefined status falls back to 1.
  if (!outcome) return null
  const fills = {
    success: ColorTheme.getBgUpColor(),
    fail: ColorTheme.getBgDownColor(),
    pending: appTheme.colors.yellow,
  }
  return (
    <View role="img" aria-label={t(`spotHistory.status${status}`)}>
      <Svg source={Svgs.assets[outcome]} width={12} fill={fills[outcome]} />
    </View>
  )
})
