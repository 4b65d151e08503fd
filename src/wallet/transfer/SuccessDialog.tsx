/*
 * Tells the user that a transfer has succeeded and offers the history as a next step. It keeps no
 * state: the caller sets visible, and the OK button and the backdrop both only ask to close
 * through onClose.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Dialog, FlatButton, PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { reach, walletStyles } from '../walletStyles'
import type { AccountKind } from './accounts'

/**
 * The number of `to` ends the translation key of the link, so each account that can receive money
 * needs its own goHistory text.
 */
type Props = { visible: boolean; to: AccountKind; onClose: () => void; onHistory: () => void }

/**
 * The link calls onHistory alone, so that handler must also hide the dialog, as handleGoHistory in
 * useTransfer does.
 */
export function SuccessDialog({ visible, to, onClose, onHistory }: Props) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={visible} hideClose isQuestion={false} onBackdropPress={onClose}>
      <View style={styles.content}>
        <Icon name="fa-light fa-circle-check" size={48} color={appTheme.colors.primary} />
        <Text style={styles.title}>{t('assets.transfer.transferSuccessfully')}</Text>
        <FlatButton primary small title={t('app.ok')} containerStyle={styles.button} onPress={onClose} />
        <PressableOpacity accessibilityRole="link" hitSlop={reach} onPress={onHistory}>
          <Text style={[walletStyles.caption, styles.link]}>{t(`assets.transfer.goHistory.type${to}`)}</Text>
        </PressableOpacity>
      </View>
    </Dialog>
  )
}

/**
 * The content centres its children, so the button needs its own stretch to fill the width.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingBottom: 4 },
  title: { fontSize: 16, fontWeight: '500' },
  button: { alignSelf: 'stretch', marginTop: 8 },
  link: { textDecorationLine: 'underline' },
})
