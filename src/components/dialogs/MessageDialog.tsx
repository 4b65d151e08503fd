/*
 * Builds a dialog from an optional icon, an optional title, a message and one or two buttons, on
 * top of `Dialog`. It keeps no state of its own: visibility, loading and the outcome of each tap
 * belong to the caller. The second button and the backdrop call `close`, and the main button calls
 * `confirm`, or `close` where no `confirm` is given. The system's back action takes `onBack` first
 * and falls back to `close` too.
 */
import { isValidElement, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { Drawing } from '@/assets/drawn/Drawing'
import { Svgs } from '@/assets/Svgs'
import { appTheme } from '@/core/theme/appTheme'
import { Svg } from '../pictures/Svg'
import { FlatButton } from '../press/FlatButton'
import { Text } from '../text/Text'
import { Dialog } from './Dialog'

const { guide } = appTheme

type Props = {
  isVisible?: boolean
  /** The icon; false for none. */
  source?: Drawing | false | null
  title?: string
  /**
   * An element is drawn as it is, so `contentStyle` and `contentAlign` apply only to other
   * content, such as a string.
   */
  content?: ReactNode
  contentAlign?: TextStyle['textAlign']
  /** Replaces the message's style. */
  contentStyle?: StyleProp<TextStyle>
  dialogStyle?: StyleProp<ViewStyle>
  btnText?: string
  /** When set, a second button is shown. */
  cancelBtnText?: string
  close?: () => void
  /**
   * Replaces `close` on the main button. The dialog then calls nothing else on that tap, so the
   * caller has to hide it.
   */
  confirm?: () => void
  /** Handles the system's back action, if that should differ from `close`. */
  onBack?: () => void
  hideClose?: boolean
  loading?: boolean
}

/** Tells the user something or asks for a confirmation. */
export function MessageDialog(props: Props) {
  // The default icon stands in only for an undefined `source`; null and false pass through and
  // draw none.
  const { source = Svgs.other.notice, title, content, cancelBtnText, close, loading = false } = props
  const { t } = useTranslation()
  // Shared by both buttons, so `loading` reaches the second one as well.
  const button = { small: true, titleColor: '#ffffff', fontSize: guide.text.md, loading }
  // A given `contentStyle` drops the margin, the colour and `contentAlign` together.
  const messageStyle = props.contentStyle ?? [styles.message, { textAlign: props.contentAlign ?? 'center' }]
  return (
    <Dialog
      isVisible={props.isVisible}
      hideClose={props.hideClose}
      onBackdropPress={close}
      onRequestClose={props.onBack ?? close}
      backdropStyle={{ backgroundColor: '#000000CC' }}
      overlayStyle={styles.panel}
    >
      <View style={[styles.content, props.dialogStyle]}>
        {source && (
          <View style={styles.icon}>
            <Svg source={source} width={60} stroke="#ffffff" fill="#ffffff" />
          </View>
        )}
        {title !== undefined && <Text style={styles.title}>{title}</Text>}
        {isValidElement(content) ? content : <Text style={messageStyle}>{content}</Text>}
        <View style={styles.buttons}>
          {cancelBtnText && (
            <FlatButton
              {...button}
              grey
              containerStyle={styles.button}
              title={cancelBtnText}
              onPress={close}
            />
          )}
          <FlatButton
            {...button}
            rise
            containerStyle={styles.button}
            title={props.btnText ?? t('app.ok')}
            onPress={props.confirm ?? close}
          />
        </View>
      </View>
    </Dialog>
  )
}

const background = '#2a2a2a'
const styles = StyleSheet.create({
  panel: {
    paddingTop: 27,
    paddingHorizontal: 27,
    paddingBottom: 27,
    borderRadius: 15,
    backgroundColor: background,
  },
  content: { backgroundColor: background },
  icon: { alignItems: 'center', marginBottom: 17 },
  title: {
    marginBottom: 17,
    textAlign: 'center',
    fontSize: guide.fontSize.L,
    lineHeight: 24,
    color: '#ffffff',
  },
  message: { marginBottom: 17, fontSize: guide.fontSize.M, lineHeight: 22, color: '#ffffff' },
  buttons: { flexDirection: 'row', gap: 23 },
  button: { flex: 1 },
})
