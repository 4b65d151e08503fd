/*
 * Shows a row for the user's Google account, with a name and a mark that depend on whether it is
 * linked. A press on the row goes through `linkGoogle` to the Google sign-in, which is given
 * `bindSocialAccount` to handle its result. That function talks to the server and shows its own
 * toasts, so the page handles no outcome itself. The page is an observer and reads the state of
 * the link from the user record.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { LoginImages } from '@/assets/img/LoginImages'
import { googleLogin, googleLogout } from '@/auth/social/providers'
import { ThirdParty } from '@/auth/social/ThirdParty'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Image } from '@/components/pictures/Image'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { bindSocialAccount } from './bindSocialAccount'
import { StatusMark } from './shared/StatusMark'

function linkGoogle() {
  // The logout has to come before the login. Otherwise a Google session left from before could be
  // used again, and the user would get no choice of account.
  googleLogout()
  return googleLogin(bindSocialAccount)
}

/** The social accounts that the user can sign in with. A link can't be undone here. */
export const ThridParty = observer(() => {
  const { t } = useTranslation()
  const { user } = Core.Launcher.user
  // No user counts as not linked. The flag comes from the user record and not from
  // `ThirdParty.googleName`, because `bindSocialAccount` stores that name even when the server
  // refuses the binding. It also disables the row, so a linked account can't start a second
  // binding.
  const isLinked = !!user?.thirdPartyStatus.google
  const { handlePress } = useSending(linkGoogle)
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('security.thirdParty.title')} />
      <Text style={styles.lead}>{t('security.thirdParty.content')}</Text>
      <WhenKnown loader={user?.profile}>
        <PressableOpacity style={styles.row} disabled={isLinked} onPress={() => handlePress()}>
          <Image source={LoginImages.google} size={30} contentFit="contain" accessible={false} />
          <View style={styles.lines}>
            <Text>{t('security.thirdParty.google')}</Text>
            <Text style={styles.name} numberOfLines={1}>
              {isLinked ? ThirdParty.googleName : t('security.thirdParty.noConnected')}
            </Text>
          </View>
          <StatusMark isVerified={isLinked} />
          <SvgXml xml={Icons.right} width={10} color={colors.grey5} />
        </PressableOpacity>
      </WhenKnown>
    </View>
  )
})

/**
 * These constants stand below the component that uses them. That works because its body runs at
 * render, after the whole module has been evaluated.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  lead: { marginHorizontal: 20, marginTop: 8, lineHeight: 21, color: colors.grey8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: 20,
    padding: 14,
    borderRadius: 8,
    backgroundColor: colors.grey2,
  },
  lines: { flex: 1, gap: 4 },
  name: { fontSize: guide.fontSize.S, color: colors.grey5 },
})
