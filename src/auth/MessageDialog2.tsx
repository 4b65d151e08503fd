/*
 * Shows a message in a dialog whose visibility, busy state and handlers all belong to the caller.
 * Presses are only reported: the dialog stays open until the caller changes `isVisible`.
 */
import { isValidElement, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Dialog } from '@/components/dialogs/Dialog'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  isVisible: boolean
  title?: string
  /**
   * An element is drawn as it is. Everything else, such as a string, is put inside a styled
   * `Text`.
   */
  content: ReactNode
  dialogStyle?: StyleProp<ViewStyle>
  btnConfirmText?: string
  /** When set, a second button is shown. */
  btnCancelText?: string
  /**
   * Called for a press on the backdrop too, even while `loading` is set.
   */
  close: () => void
  confirm?: () => void
  cancel?: () => void
  hideClose?: boolean
  /**
   * Passed to both buttons alike, not only to the one that was pressed.
   */
  loading?: boolean
}

/** A short message without an icon, with one or two buttons. */
export function MessageDialog2(props: Props) {
  // A button without a handler of its own calls `close`. A given `confirm` or `cancel` replaces
  // it, so that handler must also see to the closing.
  const { title, content, btnCancelText, close, confirm = close, cancel = close, hideClose = true } = props
  const { t } = useTranslation()
  const button = { small: true, loading: props.loading, containerStyle: styles.button }
  return (
    <Dialog
      isVisible={props.isVisible}
      hideClose={hideClose}
      overlayStyle={styles.panel}
      onBackdropPress={close}
    >
      <View style={[styles.column, props.dialogStyle]}>
        {!!title && (
          <Text style={styles.title} accessibilityRole="header">
            {title}
          </Text>
        )}
        {isValidElement(content) ? content : <Text style={styles.text}>{content}</Text>}
        <View style={styles.buttons}>
          {btnCancelText !== undefined && (
            <FlatButton {...button} grey title={btnCancelText || t('app.ok')} onPress={cancel} />
          )}
          <FlatButton {...button} rise title={props.btnConfirmText ?? t('app.ok')} onPress={confirm} />
        </View>
      </View>
    </Dialog>
  )
}

const { colors, guide } = appTheme
/**
 * Equal `flex` lets two buttons share the row evenly and a single one fill it.
 */
const styles = StyleSheet.create({
  panel: {
    width: 300,
    paddingHorizontal: 24,
    paddingBottom: 24,
    borderRadius: 15,
    backgroundColor: colors.grey9,
  },
  column: { alignItems: 'center', gap: 18 },
  title: { textAlign: 'center', fontSize: guide.fontSize.L },
  text: { textAlign: 'center', fontSize: guide.fontSize.M, lineHeight: 22 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 16 },
  button: { flex: 1 },
})
