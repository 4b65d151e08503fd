/*
 * Shows a bottom sheet with one text field and hands the typed name to `onConfirm`. The outer
 * component handles the title, visibility and position above the keyboard, while the inner form
 * holds the text. Confirming does not close the sheet from here: the parent controls that through
 * `visible`, and shows progress through `isSending`.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, View } from 'react-native'
import { BottomSheet } from '@/components/sheetKit'
import { FlatButton, Text } from '@/components/uiKit'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { appTheme } from '@/core/theme/appTheme'
import { TextField } from '../../form/TextField'
import { walletStyles } from '../../walletStyles'

/**
 * These two props pass through the sheet untouched to the form, so a new form prop has to be added
 * only here and in `NameForm`.
 */
type FormProps = { isSending: boolean; onConfirm: (fullName: string) => void }

/** Asks for the buyer's name while the identity check is under review. */
export function FullNameSheet({
  visible,
  onClose,
  ...form
}: FormProps & { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation()
  const keyboardHeight = useKeyboardHeight()
  // On iOS an open keyboard lifts the sheet by its height plus a gap of 20, so a keyboard of 300
  // gives 320. On other platforms, or with the keyboard closed, the sheet stays at 0.
  const bottom = Platform.OS === 'ios' && keyboardHeight ? keyboardHeight + 20 : 0
  return (
    <BottomSheet
      title={t('assets.buy.chippayRealNameTitle')}
      isVisible={visible}
      close={onClose}
      style={{ height: 350, bottom }}
    >
      <NameForm {...form} />
    </BottomSheet>
  )
}

/** Mounted only while the sheet shows, so the name is cleared when it closes. */
function NameForm({ isSending, onConfirm }: FormProps) {
  const { t } = useTranslation()
  // The button stays disabled while this is empty, so `onConfirm` gets at least one character, and
  // the field limits typing to 50.
  const [fullName, setFullName] = useState('')
  return (
    <View style={styles.content}>
      <Text style={[walletStyles.caption, styles.text]}>{t('assets.buy.chippayRealNameContent')}</Text>
      <TextField
        label={t('assets.buy.chippayRealNameInputLabel')}
        placeholder={t('assets.buy.chippayRealNameInputPlaceholder')}
        note={t('assets.buy.chippayRealNameTip')}
        autoCapitalize="words"
        maxLength={50}
        value={fullName}
        onChangeText={setFullName}
      />
      <FlatButton
        rise
        title={t('assets.buy.chippayRealNameConfirm')}
        disabled={!fullName}
        loading={isSending}
        onPress={() => onConfirm(fullName)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: 16,
    paddingBottom: 24,
    paddingHorizontal: 20,
  },
  text: { color: appTheme.colors.black },
})
