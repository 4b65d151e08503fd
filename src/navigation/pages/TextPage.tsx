/*
 * Provides the three legal pages, which share one layout: a title bar that stays in place above a
 * scrolling text. Each page only picks its dictionary keys.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** A legal text of the dictionaries. */
function TextPage({ title, body }: { title: string; body: string }) {
  // Both props are keys and not finished texts, so the page follows the current language.
  const { t } = useTranslation()
  return (
    <View style={styles.page}>
      <MyTitleBar title={t(title)} />
      <ScrollView contentContainerStyle={styles.body}>
        <Text style={styles.text}>{t(body)}</Text>
      </ScrollView>
    </View>
  )
}

export const PrivacyPolicyPage = () => <TextPage title="about.privacyPolicy" body="privacyPolicy" />
/**
 * The title key differs in name from the body key. It is the one the about page uses for its row,
 * so row and page title read the same.
 */
export const UserAgreementPage = () => <TextPage title="about.termOfService" body="userAgreement" />
export const RiskWarningPage = () => <TextPage title="about.riskWarning" body="riskWarning" />

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  body: { paddingHorizontal: 20, paddingBottom: 32 },
  text: { fontSize: guide.fontSize.M, lineHeight: 21, color: colors.grey8 },
})
