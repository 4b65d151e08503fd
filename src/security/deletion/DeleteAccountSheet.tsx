/*
 * Collects the last proofs for a deletion in a sheet over the page. A field appears only if the
 * account has that guard, and its text goes to VerificationStore rather than to local state.
 * onConfirm therefore carries no values: useDeleteAccount hides the sheet and reads both proofs
 * from the store. The page mounts this component only while the sheet's flag is set, which is why
 * isVisible is constant.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { SheetField } from '@/auth/SheetField'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { VerificationStore as store } from '@/auth/verification/VerificationStore'
import { FlatButton } from '@/components/press/FlatButton'
import { PlainSheet } from '@/components/sheets/PlainSheet'
import { TitleBar } from '@/components/sheets/TitleBar'
import { appTheme } from '@/core/theme/appTheme'
import { hexToRgb } from '@/core/theme/hexa'

/**
 * Only the flag changes here. What was typed stays in the store, so a sheet that is closed and
 * opened again still shows it, until the page clears the form.
 */
const close = () => store.setIsShowDeleteAccountSheet(false)

/** The last step before an account is deleted: its fund password and its authenticator's code. */
export const DeleteAccountSheet = observer(({ onConfirm }: { onConfirm: () => void }) => {
  const { t } = useTranslation()
  // Becomes the bottom margin of the fields, which lifts them and the button above the keyboard.
  const keyboardSpace = useKeyboardSpace()
  return (
    <PlainSheet
      isVisible
      backdropStyle={styles.backdrop}
      modalProps={{ animationType: 'slide' }}
      onBackdropPress={close}
    >
      <TitleBar title={t('security.home.deleteAccount')} showClose onPress={close} />
      <View style={[styles.fields, { marginBottom: keyboardSpace }]}>
        {store.userDetail_bindPassword && (
          <SheetField
            type="password"
            title={t('verifySheet.3')}
            placeholder={t('verifySheet.7')}
            value={store.deleteAccount_fundPassword}
            onChangeText={store.setDeleteAccount_fundPassword}
          />
        )}
        {store.userDetail_bindGoogle && (
          <SheetField
            title={t('verifySheet.5')}
            placeholder={t('verifySheet.6')}
            keyboardType="number-pad"
            value={store.deleteAccount_googleCode}
            onChangeText={store.setDeleteAccount_googleCode}
          />
        )}
        <FlatButton rise containerStyle={styles.confirm} onPress={onConfirm}>
          {t('app.confirm')}
        </FlatButton>
      </View>
    </PlainSheet>
  )
})

const styles = StyleSheet.create({
  backdrop: { backgroundColor: hexToRgb(appTheme.colors.white, 0.7).rgba },
  fields: { gap: 18, paddingHorizontal: 20, paddingTop: 18, paddingBottom: 30 },
  confirm: { marginTop: 6 },
})
