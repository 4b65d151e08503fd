/*
 * Draws one of two icons for a boolean; a single word picks both the icon and its translated
 * label, so the two can't disagree.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { SecurityIcons } from '@/assets/SecurityIcons'
import { SvgXml } from '@/components/pictures/SvgXml'

/** Whether something that guards the account is in place. */
export function StatusMark({ isVerified }: { isVerified: boolean }) {
  const { t } = useTranslation()
  const status = isVerified ? 'verified' : 'unverified'
  return (
    <View role="img" aria-label={t(`security.status.${status}`)}>
      <SvgXml xml={SecurityIcons[status]} width={18} />
    </View>
  )
}
