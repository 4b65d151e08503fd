/*
 * Shows the logo, the app's version and a row for each legal text. The rows come from one table
 * that gives the route, the icon and the title, and a press opens the route through the shared
 * navigator.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { buildConfig } from '@/platform/buildConfig'
import { SettingItem } from '../menu/SettingItem'
import { navigator } from '../route/navigator'

/**
 * Each route also names its icon in `Icons`, so a new entry needs an icon under the same name. `as
 * const` keeps the routes as literal types, which `navigate` and the icon lookup need; as plain
 * strings they would not compile.
 */
const texts = [
  { route: 'privacyPolicy', title: 'about.privacyPolicy' },
  { route: 'riskWarning', title: 'about.riskWarning' },
  { route: 'userAgreement', title: 'about.termOfService' },
] as const

/**
 * The titles in the table are dictionary keys. They are translated here, at render, because `t`
 * comes from a hook and isn't available when the module loads.
 */
export function AboutPage() {
  const { t } = useTranslation()
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('about.aboutUs')} />
      <View style={styles.logo}>
        <SvgXml xml={Icons.yavro} width={48} />
      </View>
      <Text style={styles.version}>{`v${buildConfig.APP_VERSION}`}</Text>
      {texts.map(({ route, title }) => (
        <SettingItem
          key={route}
          icon={Icons[route]}
          label={t(title)}
          onPress={() => navigator.navigate(route)}
        />
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  logo: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 80,
    marginTop: 32,
    borderRadius: 16,
    backgroundColor: colors.boxBackground,
  },
  version: {
    marginTop: 12,
    marginBottom: 32,
    textAlign: 'center',
    fontSize: guide.fontSize.M,
    color: colors.grey8,
  },
})
