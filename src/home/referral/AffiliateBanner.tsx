/*
 * Draws a banner that is one button as a whole: a drawing, a line of text and an arrow on a
 * gradient.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { HomeIcons } from '@/assets/HomeIcons'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'

/** Leads those who want a higher rate to the support. */
export function AffiliateBanner() {
  const { t } = useTranslation()
  return (
    <TouchableOpacity onPress={() => navigator.navigate('supportPage')}>
      <LinearGradient colors={[colors.rise3, colors.rise1]} start={left} end={right} style={styles.banner}>
        <SvgXml xml={HomeIcons.referCover} width={89} height={80} />
        <Text style={styles.text}>{t('refer.becomeAffiliate')}</Text>
        <SvgXml xml={Icons.right} width={11} color={colors.lightText} />
      </LinearGradient>
    </TouchableOpacity>
  )
}

/**
 * The component reads these constants when it renders, after the module has run to its end, so
 * they may stand below it.
 */
const { colors } = appTheme
/**
 * Start and end differ only in x, so the colours run level from rise3 to rise1.
 */
const left = { x: 0, y: 0 }
const right = { x: 1, y: 0 }
/**
 * The text takes all the room that is left, which pushes the arrow to the right edge.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 80,
    paddingRight: 14,
    borderRadius: 8,
  },
  text: { flex: 1, lineHeight: 20, fontWeight: '600', color: colors.lightText },
})
