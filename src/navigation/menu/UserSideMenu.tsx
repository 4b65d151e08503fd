/*
 * Builds the drawer of the signed-in user from the profile header, the account balances and a list
 * of setting rows. The rows go through the shared navigator, which closes an open drawer itself
 * before it opens a screen, so they don't close it on their own. While mounted, the menu also
 * watches the session and closes the drawer when the login ends.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DrawerIcons } from '@/assets/DrawerIcons'
import { Icons } from '@/assets/Icons'
import { SecurityIcons } from '@/assets/SecurityIcons'
import { DividerPopUp } from '@/components/pictures/DividerPopUp'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { navigator } from '../route/navigator'
import { AccountItem } from './AccountItem'
import { ProfileHeader } from './ProfileHeader'
import { SettingItem } from './SettingItem'
import { useBalances } from './useBalances'

/**
 * `navigate` refers to `navigator` by name and not through `this`, so it still works when taken
 * off the object.
 */
const { navigate } = navigator
/**
 * Does nothing while the navigation container isn't ready, because the navigator then finds no
 * drawer to address.
 */
const close = () => navigator.closeDrawer('Drawer')

/** An expired session leaves its user's record in place. */
const closeWithSession = () =>
  reaction(
    () => Store.login,
    (isSignedIn) => {
      // A reaction skips the value it starts with, so mounting the menu while signed out closes
      // nothing; only a later change to signed out does.
      if (!isSignedIn) close()
    },
  )

function openTransfer() {
  // Keep this before the next line. With a visible position sheet it stores true and then hides
  // the sheet; the other way round it would store false.
  Panel.setPrevVisible(Panel.visible)
  if (Panel.funcType === Modal.FUNC_POSITION) Panel.setVisible(false)
  navigate('transferPage', { coin: 'USDT' })
}

/**
 * An observer of its own, so that a change of balance redraws this list and not the whole menu.
 */
const Accounts = observer(() => {
  const { t } = useTranslation()
  // The tab is compared with undefined because 0 is a real tab: a test for truthiness would leave
  // the spot row without its press. An account without a tab becomes a plain row.
  return (
    <View style={styles.accounts}>
      <TouchableOpacity
        style={styles.title}
        accessibilityLabel={t('assets.btn.transfer')}
        onPress={openTransfer}
      >
        <Text style={styles.titleText}>{t('drawer.account')}</Text>
        <SvgXml xml={Icons.transfer} width={16} />
      </TouchableOpacity>
      {useBalances().map(({ tab, ...account }) => (
        <AccountItem
          key={account.label}
          {...account}
          onPress={tab === undefined ? undefined : () => navigate('assetsTab', { tab })}
        />
      ))}
    </View>
  )
})

/** The user drawer: profile, account balances, and links to the account's screens. */
export const UserSideMenu = observer(() => {
  const { t } = useTranslation()
  const { user } = Core.Launcher.user
  // The result of `hold` goes to React as the cleanup of the effect, so braces around the call
  // would lose it.
  useEffect(() => Core.Launcher.cfd.position.hold(), [])
  // `reaction` returns its disposer, which React calls on unmount.
  useEffect(closeWithSession, [])
  // Returns a handler, so the login is read at the press and not at the render. A session that has
  // ended in the meantime leads to the login page.
  const signedIn = (route: 'securityPage' | 'addressPage') => () =>
    navigate(Store.login ? route : 'loginPage')
  const logout = () => {
    close()
    // The logout isn't awaited: the toast and the home tab follow at once.
    Core.Launcher.user.logout()
    toastMsgShow(t('drawer.dialog.logout'))
    navigate('homeTab')
  }
  // An unread count of 0 gives undefined, since a bare number outside a `Text` is an error in
  // React Native. The security mark waits for the profile, so that a user whose record is still
  // loading isn't shown as unverified.
  return (
    <View>
      <ProfileHeader onClose={close} />
      <Accounts />
      <SettingItem
        icon={DrawerIcons.referral}
        label={t('drawer.refer')}
        onPress={() => navigate('referPage')}
      />
      <SettingItem
        icon={DrawerIcons.notification}
        label={t('drawer.notifications')}
        value={user?.unread ? <Text style={styles.count}>{user.unread}</Text> : undefined}
        onPress={() => navigate('notificationPage')}
      />
      <SettingItem
        icon={DrawerIcons.security}
        label={t('drawer.security')}
        value={
          user?.profile.isKnown && (
            <SvgXml xml={user.pw_w ? SecurityIcons.verified : SecurityIcons.unverified} width={16} />
          )
        }
        onPress={signedIn('securityPage')}
      />
      <SettingItem icon={DrawerIcons.aboutUs} label={t('about.aboutUs')} onPress={() => navigate('about')} />
      <SettingItem
        icon={DrawerIcons.addressBook}
        label={t('drawer.addressBook')}
        onPress={signedIn('addressPage')}
      />
      <DividerPopUp style={styles.divider} />
      <SettingItem icon={DrawerIcons.logout} label={t('drawer.logout')} hasArrow={false} onPress={logout} />
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  accounts: { marginVertical: 16 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 20,
  },
  titleText: { fontSize: guide.fontSize.L, fontWeight: '500' },
  count: { fontSize: guide.fontSize.M, color: colors.grey8 },
  divider: { marginVertical: 8 },
})
