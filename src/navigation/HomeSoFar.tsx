import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { DrawerIcons } from '@/assets/DrawerIcons'
import { SettingIcons } from '@/assets/SettingIcons'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { HomeTab } from '@/home/HomeTab'
import { SettingItem } from './menu/SettingItem'
import { navigator } from './route/navigator'
import { redirectNativePath } from './route/redirectNativePath'

const textOf = (value: unknown) => String(value ?? '')
const openMenu = () => (Store.login ? navigator.openDrawer('Drawer') : navigator.navigate('loginPage'))

/** The way to the user's menu, the language and the server's links, over the home tab until that has its own. */
export const HomeSoFar = observer(() => {
  const { t } = useTranslation()
  useEffect(() => {
    Core.Launcher.app.updateCarousel()
  }, [])
  return (
    <View style={styles.page}>
      <SettingItem icon={DrawerIcons.security} label={t('drawer.account')} onPress={openMenu} />
      <SettingItem
        icon={SettingIcons.language}
        label={t(`language.${Lang.language}`)}
        onPress={() => OptionSheet.open('LANGUAGE')}
      />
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  banners: { flexGrow: 0 },
  row: { gap: 12, paddingHorizontal: 20 },
  banner: { width: 221, height: 83, borderRadius: 6 },
})
