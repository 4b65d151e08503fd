import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { PagedListView } from '@/components/lists/PagedListView'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { buildConfig } from '@/platform/buildConfig'
import { useOnePage } from '../shared/useOnePage'
import { DeviceRow } from './DeviceRow'
import { SecurityOverview } from './SecurityOverview'

const loadLogins = async () => (await Core.Launcher.user.user?.getLoginLog())?.data ?? []

/** The security centre: the account's level, its settings, and the latest sign-ins. */
export function SecurityPage() {
  const { t } = useTranslation()
  const logins = useOnePage(loadLogins)
  useOfflineNotice()
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('security.home.title')} />
      <PagedListView
        list={logins}
        canRefresh={false}
        empty={<EmptyBox height={48} style={styles.empty} />}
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
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  divider: { marginTop: 10 },
  heading: { paddingHorizontal: 20, paddingVertical: 18, fontSize: guide.fontSize.L },
  empty: { paddingVertical: 20 },
  version: { paddingVertical: 12, textAlign: 'center', fontSize: guide.fontSize.S, color: colors.grey5 },
})
