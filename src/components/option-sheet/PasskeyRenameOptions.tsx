/*
 * Edits the name of the passkey that the registered store has marked for editing. Typed text is
 * cleaned, then checked for length, and only then becomes the state that the field and the counter
 * show. Confirming sends the name with the passkey's id to the store and closes the sheet.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { Input } from '../inputs/Input'
import { FlatButton } from '../press/FlatButton'
import { Text } from '../text/Text'
import { passkeyNames } from './passkeyNames'

const { colors, guide } = appTheme
/**
 * The input itself accepts one character more, 31, so that `handleChange` gets to see a name that
 * is too long and can warn about it.
 */
const longest = 30

/** A name holds letters, digits, "_", Chinese characters and blanks. */
const cleaned = (text: string) => text.replace(/[^A-Za-z0-9_\u4e00-\u9fa5\s]/g, '')

/** Gives a passkey another name. */
export function PasskeyRenameOptions({ onClose }: { onClose?: () => void }) {
  const { t } = useTranslation()
  // Read once, on mount; without a registered store the field starts empty.
  const [name, setName] = useState(() => passkeyNames.store?.getName_edit() ?? '')

  // The button can still be pressed while the sheet slides out.
  const isSent = useRef(false)

  // Cleaning comes first, so removed characters don't count: "new-名 é!" becomes "new名 ", which is
  // 5 long. A name that is still too long is dropped whole, and the field keeps the previous one.
  const handleChange = (text: string) => {
    const next = cleaned(text)
    if (next.length <= longest) setName(next)
    else toastMsgShow(t('security.passkey.nameLimitWarn', { count: longest }))
  }
  const handleConfirm = () => {
    // A ref changes at once, so a second press is stopped even before the next render.
    if (isSent.current) return
    isSent.current = true
    const { store } = passkeyNames
    store?.updatePasskeyName({ credentialId: store.getCredentialId_edit(), name })
    onClose?.()
  }

  return (
    <View style={styles.form}>
      <Text style={styles.caption}>{t('security.passkey.editInputTitle')}</Text>
      <Input
        type="text"
        maxLength={longest + 1}
        value={name}
        onChangeText={handleChange}
        accessibilityLabel={t('security.passkey.editInputTitle')}
        inputHeight={guide.space.verificationSheetInput}
        inputContainerStyle={styles.field}
        renderErrorMessage={false}
      />
      <Text style={styles.count}>{`${name.length}/${longest}`}</Text>
      <FlatButton rise title={t('security.passkey.confirmButton')} onPress={handleConfirm} />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 20, paddingTop: 15 },
  caption: { marginBottom: 8, fontSize: guide.fontSize.S, color: colors.grey5 },
  field: { paddingHorizontal: 10, borderBottomWidth: 0, borderRadius: 5, backgroundColor: '#333333' },
  count: {
    marginTop: 5,
    marginBottom: 10,
    textAlign: 'right',
    fontSize: guide.fontSize.S,
    color: colors.grey5,
  },
})
