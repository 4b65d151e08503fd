/*
 * Shows the table of levels, two notes and, depending on how far the identity check has come, a
 * review notice or a submit button. useKycPage holds that state and the submit action, and the
 * page only draws them.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { useOfflineNotice } from '../components/useOfflineNotice'
import { LevelsTable } from './identity/LevelsTable'
import { useKycPage } from './identity/useKycPage'
import { Note } from './shared/Note'

/** The benefits of a verified identity. The verification itself is done on a site outside the app. */
export const KycPage = observer(({ route }: ScreenProps<'kycPage'>) => {
  const { t } = useTranslation()
  // The page can be opened without params, and the flag is then undefined.
  const page = useKycPage(route.params?.fetchCerified)
  useOfflineNotice()
  // Only the table waits for page.awaited. The notes are shown at once, and the notice and the
  // button follow flags of their own. Those two come after the ScrollView, so they stay in view
  // however long the table is.
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('security.kyc.title')} />
      <ScrollView>
        <WhenKnown loader={page.awaited}>
          <LevelsTable isVerified={page.isVerified} />
        </WhenKnown>
        <View style={styles.notes}>
          <Note>{`*${t('security.kyc.afterSubmit')}`}</Note>
          <Note>{`*${t('security.kyc.onceIdentity')}`}</Note>
        </View>
      </ScrollView>
      {page.isUnderReview && <Text style={styles.review}>{t('security.kyc.underReview')}</Text>}
      {page.canSubmit && (
        <FlatButton rise containerStyle={styles.submit} loading={page.isSending} onPress={page.handleSubmit}>
          {t('security.kyc.submit')}
        </FlatButton>
      )}
    </View>
  )
})

const { colors } = appTheme
/**
 * With flex 1 the page fills the screen, and the scrolling part gets the height that the title
 * bar, notice and button leave.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  notes: { gap: 18, padding: 20 },
  review: { padding: 32, textAlign: 'center', color: colors.yellow },
  submit: { marginHorizontal: 20, marginVertical: 20 },
})
