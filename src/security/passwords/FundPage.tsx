/*
 * Renders two password fields inside a `FormFrame`, while `useFundPage` keeps the values, checks
 * them and submits. `initial` picks the layout: with it, a greeting, tips and a skip link stand in
 * for the title bar and the description. `edit` goes to the hook, which chooses between changing
 * and creating. The spread field objects carry the value, the error and the change handler, so the
 * page adds only the labels.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { SheetField } from '@/auth/SheetField'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FormFrame } from '../shared/FormFrame'
import { Note } from '../shared/Note'
import { useFundPage } from './useFundPage'

/** Creates or changes the fund password. Right after a registration it greets the user, and can be skipped. */
export const FundPage = observer(({ route }: ScreenProps<'fundPage'>) => {
  const { t } = useTranslation()
  // A route opened without params gives neither flag; the hook's default then turns `edit` into
  // false, and the ordinary layout is shown.
  const { edit, initial } = route.params ?? {}
  const page = useFundPage(edit)
  // While the keyboard is up this is `false`, which React renders as nothing, so the first-time
  // layout has an empty footer.
  const skip = !page.isKeyboardShown && (
    <PressableOpacity style={styles.skip} onPress={page.handleSkip}>
      <Text style={styles.link}>{t('security.fund.skip')}</Text>
    </PressableOpacity>
  )
  return (
    <FormFrame
      title={initial ? undefined : page.title}
      footer={initial ? skip : <Note>{t('security.fund.desc')}</Note>}
      isDisabled={!page.isValid}
      isSending={page.isSending}
      onConfirm={page.handleConfirm}
    >
      {initial && (
        <View style={styles.greeting}>
          <Text style={styles.title} accessibilityRole="header">
            {t('security.fund.initialTitle')}
          </Text>
          <Text style={styles.purpose}>{t('security.fund.initialDesc')}</Text>
        </View>
      )}
      <SheetField
        {...page.firstField}
        title={t('security.fund.newFundPassword')}
        placeholder={t('security.fund.fundPassword')}
      />
      <SheetField
        {...page.secondField}
        title={t('security.fund.confirmPassword')}
        placeholder={t('security.fund.cfmPassword')}
      />
      {initial && <Note>{t('security.fund.tips')}</Note>}
    </FormFrame>
  )
})

const { colors } = appTheme
const styles = StyleSheet.create({
  greeting: { gap: 14, marginTop: 44, marginBottom: 8 },
  title: { fontSize: 24, fontWeight: '600' },
  purpose: { lineHeight: 21, color: colors.grey8 },
  skip: { alignSelf: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  link: { color: colors.primary },
})
