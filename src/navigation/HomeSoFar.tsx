/*
 * Draws the home page: a header with account and language, a sideways strip of banners, and the
 * home tab below. Mounting the page requests the carousel, and each banner hands its target to
 * redirectNativePath when pressed. Both components are observers, so they redraw when observable
 * values they read while rendering change.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SettingIcons } from '@/assets/SettingIcons'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { Image } from '@/components/pictures/Image'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { HomeTab } from '@/home/HomeTab'
import { Avatar } from './menu/Avatar'
import { navigator } from './route/navigator'
import { redirectNativePath } from './route/redirectNativePath'

/**
 * Null and undefined become empty text, where String alone would give 'null' or 'undefined'.
 */
const textOf = (value: unknown) => String(value ?? '')
/**
 * Reads the login state at the moment of the press, so the handler needs no renewal after signing
 * in or out.
 */
const openMenu = () => (Store.login ? navigator.openDrawer('Drawer') : navigator.navigate('loginPage'))

/** Who is signed in, with the way to their menu, and the language of the app. */
const Header = observer(() => {
  const { t } = useTranslation()
  // The translation key is built from the current language, 'language.en' for 'en'; the result
  // serves as both visible text and accessibility label.
  const language = t(`language.${Lang.language}`)
  return (
    <View style={styles.header}>
      <TouchableOpacity style={styles.part} accessibilityLabel={t('drawer.account')} onPress={openMenu}>
        <Avatar size={30} />
        <Text style={styles.name} numberOfLines={1}>
          {Store.login ? Core.Launcher.user.user?.username : t('header.loginRegister')}
        </Text>
      </TouchableOpacity>
      <TouchableOpacity
        style={styles.part}
        accessibilityLabel={language}
        onPress={() => OptionSheet.open('LANGUAGE')}
      >
        <SvgXml xml={SettingIcons.language} width={16} color={colors.grey5} />
        <Text style={styles.language}>{language}</Text>
      </TouchableOpacity>
    </View>
  )
})

/** The way to the user's menu, the language and the server's links, over the home tab until that has its own. */
export const HomeSoFar = observer(() => {
  // The empty dependency list ties the request to mounting, not to each redraw. The braces keep
  // the call's result from being returned, as React would take it for a cleanup function.
  useEffect(() => {
    Core.Launcher.app.updateCarousel()
  }, [])
  // The first render uses the carousel as it stands, before the effect has run. A banner's url is
  // also its React key, so entries need distinct urls.
  return (
    <View style={styles.page}>
      <Header />
      <ScrollView horizontal style={styles.banners} contentContainerStyle={styles.row}>
        {Core.Launcher.app.carousel.map(({ url, nativePage, nativeTargetUrl, nativeText, hrefNative }) => (
          <TouchableOpacity
            key={textOf(url)}
            accessibilityLabel={textOf(nativePage)}
            onPress={() =>
              redirectNativePath(
                navigator.navigate,
                textOf(nativePage),
                textOf(nativeTargetUrl),
                textOf(nativeText),
                textOf(hrefNative),
              )
            }
          >
            <Image source={{ uri: textOf(url) }} style={styles.banner} />
          </TouchableOpacity>
        ))}
      </ScrollView>
      <HomeTab />
    </View>
  )
})

/**
 * The components above can use these constants because they read them only when rendering, after
 * the module has loaded. In the styles, flexShrink lets a long username be cut instead of pushing
 * the language out, and flexGrow 0 stops the banner strip from taking height from the home tab.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 20,
    height: 60,
    paddingHorizontal: 20,
  },
  part: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 8, height: '100%' },
  name: { flexShrink: 1, fontSize: guide.fontSize.M },
  language: { fontSize: guide.fontSize.S, color: colors.grey5 },
  banners: { flexGrow: 0 },
  row: { gap: 12, paddingHorizontal: 20 },
  banner: { width: 221, height: 83, borderRadius: 6 },
})
