/*
 * Draws one line of a checklist: an icon, a text, a mark for the state and a chevron. The state
 * alone decides whether the line can be pressed, so `onPress` runs only for a requirement that is
 * still open.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Drawing } from '@/assets/drawn/Drawing'
import { Icon } from '@/assets/Icon'
import { SecurityIcons } from '@/assets/SecurityIcons'
import { PressableOpacity, Svg, SvgXml, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { walletStyles } from '../../walletStyles'

/**
 * `status` and `pending` together give three looks: not met shows the unverified mark, met shows
 * the verified mark, and met but pending shows a text instead of a mark.
 */
type Props = {
  iconSource: Drawing
  iconSize: number
  text: string
  /** Whether the requirement is met. */
  status: boolean
  /**
   * Counts only together with `status`; a requirement that is not met shows the unverified mark
   * even if this is true.
   */
  pending?: boolean
  onPress: () => void
}

/** A requirement for buying. While it is not met, it leads to the page that meets it. */
export function Option({ iconSource, iconSize, text, status, pending, onPress }: Props) {
  const { t } = useTranslation()
  return (
    <PressableOpacity style={styles.row} disabled={status} onPress={onPress}>
      <View style={styles.icon}>
        <Svg source={iconSource} width={iconSize} stroke={colors.grey5} />
      </View>
      <Text style={styles.text}>{text}</Text>
      {status && pending ? (
        <Text style={walletStyles.label}>{t('assets.buy.chippayVerificationPendingKYC')}</Text>
      ) : (
        <SvgXml xml={status ? SecurityIcons.verified : SecurityIcons.unverified} width={16} />
      )}
      <View style={[styles.chevron, status && styles.unseen]}>
        <Icon name="fa-solid fa-chevron-right" size={14} color={colors.grey5} />
      </View>
    </PressableOpacity>
  )
}

const { colors } = appTheme
/**
 * A met requirement hides its chevron through opacity instead of removing it, so the chevron keeps
 * its width and the marks of all lines stay in one column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  icon: { width: 28 },
  text: { flex: 1, fontWeight: '500' },
  chevron: { marginLeft: 7 },
  unseen: { opacity: 0 },
})
