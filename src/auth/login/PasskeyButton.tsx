/*
 * Shows the biometric sign-in button together with the dialog that tells of a lost key. Both hang
 * on usePasskeyLogin: a press starts its sequence, and the dialog stays visible from the moment
 * the hook reports the loss until closing it clears the flag.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { MessageDialog2 } from '../MessageDialog2'
import { usePasskeyLogin } from './usePasskeyLogin'

/** Signs the typed account in with this device's passkey. */
export function PasskeyButton() {
  const { t } = useTranslation()
  const { isKeyLost, handlePress, handleNoticeClose } = usePasskeyLogin()
  return (
    <>
      <PressableOpacity style={styles.button} onPress={() => handlePress()}>
        <SvgXml xml={Icons.FaceID} width={35} />
        <Text style={styles.text}>{t('security.passkey.biometrics')}</Text>
      </PressableOpacity>
      <MessageDialog2
        isVisible={isKeyLost}
        content={t('security.passkey.passkeyResetNotice')}
        btnConfirmText={t('security.passkey.confirmButton')}
        close={handleNoticeClose}
      />
    </>
  )
}

/**
 * Evaluated when the module loads, which is before the first render, so the component above can
 * use styles that are declared below it.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  button: { alignSelf: 'center', alignItems: 'center', gap: 8, marginTop: 28, paddingHorizontal: 12 },
  text: { fontSize: guide.fontSize.S, color: colors.grey8 },
})
