/*
 * Draws a gradient with two translated lines and a picture from the app's own assets. It has no
 * size of its own and fills the frame that its parent gives it.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** The fallback for the exchange's banners. The app draws it, so it also works offline. */
export function DefaultBanner() {
  const { t, i18n } = useTranslation()
  // The texts exist for this banner in two choices: 'zh-CN' gets its own, and any other language,
  // such as 'ja' or 'zh-TW', gets en-US.
  const lng = i18n.language === 'zh-CN' ? 'zh-CN' : 'en-US'
  return (
    <LinearGradient colors={[colors.rise3, colors.rise1]} start={start} end={end} style={styles.banner}>
      <View style={styles.texts}>
        <Text style={styles.title}>{t('rewardHub.title', { lng })}</Text>
        <Text style={styles.subtitle}>{t('rewardHub.subtitle', { lng })}</Text>
      </View>
      <Svg source={Svgs.rewards.banner} width={160} height={117} />
    </LinearGradient>
  )
}

const { colors, guide } = appTheme
/**
 * The gradient runs from the top left corner to the bottom right. Both points are fractions of the
 * banner's size, not pixels.
 */
const start = { x: 0, y: 0 }
const end = { x: 1, y: 1 }
const styles = StyleSheet.create({
  banner: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 20 },
  texts: { flex: 1, gap: 8 },
  title: { fontSize: guide.fontSize.XL, fontWeight: '700', color: colors.lightText },
  subtitle: { fontSize: guide.fontSize.S, opacity: 0.8 },
})
