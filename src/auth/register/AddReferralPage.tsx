/*
 * Presents a page with one field for a referral code and a confirm button. The text and the
 * sending state live in useAddReferral, which also sends the code and leaves the page, so this
 * component holds no state of its own.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { SheetField } from '../SheetField'
import { useKeyboardSpace } from '../useKeyboardSpace'
import { useAddReferral } from './useAddReferral'

/** Asks for the referral code that a social sign-in has no field for. */
export function AddReferralPage() {
  const { t } = useTranslation()
  const { ru, isSending, handleChange, handleConfirm } = useAddReferral()
  // Becomes bottom padding of the whole page, not of the scroll view. The confirm button sits
  // outside the scroll view, so this is what lifts it along with the field when the space grows.
  const keyboardSpace = useKeyboardSpace()
  return (
    <View style={[styles.page, { paddingBottom: keyboardSpace }]}>
      <MyTitleBar title={t('user.AddReferralTitle')} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={styles.info}>{t('user.AddReferralInfo')}</Text>
        <SheetField
          title={t('user.referralAccordion')}
          placeholder={t('user.referralHint2')}
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={30}
          value={ru}
          onChangeText={handleChange}
        />
      </ScrollView>
      <View style={styles.done}>
        <FlatButton rise loading={isSending} onPress={handleConfirm}>
          {t('user.AddReferralBtnNext')}
        </FlatButton>
      </View>
    </View>
  )
}

/**
 * The styles are built at module load, so the colours are those that appTheme holds at that time.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  body: { gap: 28, paddingHorizontal: 20, paddingTop: 8 },
  info: { lineHeight: 21, color: colors.grey8 },
  done: { padding: 20 },
})
