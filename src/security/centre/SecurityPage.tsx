/*
 * Lays out the security centre as one list, with the overview and a heading as its header and the
 * sign-ins as its rows, so that all of it scrolls together. The version stays fixed below. The
 * page loads the sign-ins itself, while `SecurityOverview` takes care of its own data.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { useLoader } from '@/components/useLoader'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { buildConfig } from '@/platform/buildConfig'
import { DeviceRow } from './DeviceRow'
import { SecurityOverview } from './SecurityOverview'

/** The security centre: the account's level, its settings, and the latest sign-ins. */
export const SecurityPage = observer(() => {
  const { t } = useTranslation()
  // The loader below reads the log of this user. Without a user, or with an answer that holds no
  // data, it yields an empty list instead of failing. The login turn is passed along so that the
  // list is read again for the next user.
  const { user } = Core.Launcher.user
  // An expired session leaves the page open under the login, where another user may sign in.
  const logins = useLoader(async () => (await user?.getLoginLog())?.data ?? [], Store.shownLoginTurn)
  useOfflineNotice()
  // An empty list can mean that nothing has loaded yet, so the empty box sits inside `WhenKnown`
  // and waits for the loader. The rows are keyed by their position, which does no harm as long as
  // `DeviceRow` keeps no state of its own.
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('security.home.title')} />
      <FlatList
        data={logins.value}
        keyExtractor={(_, at) => String(at)}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          <WhenKnown loader={logins}>
            <EmptyBox height={48} style={styles.empty} />
          </WhenKnown>
        }
        renderItem={({ item }) => <DeviceRow login={item} />}
        ListHeaderComponent={
          <>
            <SecurityOverview />
            <Divider style={styles.divider} />
            <Text style={styles.heading} accessibilityRole="header">
              {t('security.home.device')}
            </Text>
          </>
        }
      />
      <Text style={styles.version}>{`${t('security.version')} ${buildConfig.APP_VERSION}`}</Text>
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  divider: { marginTop: 10 },
  heading: { paddingHorizontal: 20, paddingVertical: 18, fontSize: guide.fontSize.L },
  empty: { paddingVertical: 20 },
  version: { paddingVertical: 12, textAlign: 'center', fontSize: guide.fontSize.S, color: colors.grey5 },
})
