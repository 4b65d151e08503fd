/*
 * Draws the bar at the top of the home tab: the account button on the left and the settings button
 * on the right. The sign-in state and the user come from shared stores, and the observer renders
 * the bar again when they change. Only the popover's open state is kept here. While isConfirming
 * is true, the account button is disabled and shows no name.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Avatar } from '@/components/pictures/Avatar'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { useScreenBlur } from '@/components/useScreenBlur'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { navigator } from '@/navigation/route/navigator'
import { SettingsPopover } from './SettingsPopover'
import { useMenuCover } from './useMenuCover'

/**
 * Reads the sign-in state at the moment of the press, so it doesn't depend on what the last render
 * saw.
 */
const openAccount = () => (Store.login ? navigator.openDrawer('Drawer') : navigator.navigate('loginPage'))

/** The signed-in user with the side menu button, and the app's settings. */
export const HomeHeader = observer(() => {
  const { t } = useTranslation()
  // The popover can't close itself: a press outside it, a press on one of its rows and the blur of
  // this screen all end in setting this to false.
  const [isPopoverOpen, setIsPopoverOpen] = useState(false)
  const { user, isConfirming } = Core.Launcher.user
  // When login is set but there is no user yet, the name is undefined. The text is then empty,
  // while the button keeps its spoken label.
  const name = Store.login ? user?.username : t('header.loginRegister')
  useMenuCover()

  // A link may open a screen at any time, and the popover would cover it.
  useScreenBlur(() => setIsPopoverOpen(false))

  return (
    <View style={styles.bar}>
      <TouchableOpacity
        style={styles.account}
        accessibilityLabel={Store.login || isConfirming ? t('drawer.account') : name}
        disabled={isConfirming}
        onPress={openAccount}
      >
        <View>
          <Avatar size={30} />
          {Store.login && !!user && user.unread > 0 && (
            <View style={styles.unread} role="img" aria-label={t('header.unread')} />
          )}
        </View>
        <Text style={styles.name} numberOfLines={1}>
          {!isConfirming && name}
        </Text>
      </TouchableOpacity>
      <TouchableOpacity
        style={styles.settings}
        accessibilityLabel={t('header.settings')}
        aria-expanded={isPopoverOpen}
        onPress={() => setIsPopoverOpen(true)}
      >
        <SvgXml xml={Icons.filter} width={Screen.w(18)} color={isPopoverOpen ? colors.cyan : colors.grey5} />
      </TouchableOpacity>
      <SettingsPopover isVisible={isPopoverOpen} onBackdropPress={() => setIsPopoverOpen(false)} />
    </View>
  )
})

const { colors } = appTheme
/**
 * Both account and name may shrink, so a long username is cut to one line instead of pushing the
 * settings button off the screen.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', height: Screen.w(63) },
  account: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 8, paddingLeft: 20 },
  unread: {
    position: 'absolute',
    right: 0,
    bottom: 1,
    width: 9,
    height: 9,
    borderRadius: 4.5,
    backgroundColor: colors.yellow,
  },
  name: { flexShrink: 1, fontSize: Screen.w(12), color: colors.lightText },
  settings: { justifyContent: 'center', paddingHorizontal: 20 },
})
