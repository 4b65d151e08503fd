/*
 * Shows a dialog under the title for a forgotten fund password, with a text and an optional
 * picture from the caller. Its visibility belongs to the caller: the dialog only calls `close`,
 * and stays until `show` turns false. Without a replacement from `customBtn` it offers cancel and
 * confirm.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Dialog } from '@/components/dialogs/Dialog'
import { SvgXml } from '@/components/pictures/SvgXml'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  show: boolean
  close: () => void
  desc: string
  /** The markup of a picture above the title. */
  svg?: string
  /** Replaces the two default buttons. */
  customBtn?: (close: () => void) => ReactNode
  /**
   * Runs on confirm, before `close`.
   */
  afterSubmit?: () => void
  /**
   * Runs only for the cancel button; a press on the backdrop closes without it.
   */
  afterCancel?: () => void
}

/** What to do about a forgotten fund password. */
export function AlertView({ show, close, desc, svg, customBtn, afterSubmit, afterCancel }: Props) {
  const { t } = useTranslation()
  // Builds a press handler that runs the optional action first and then closes, so a caller that
  // passes no action still gets a working button.
  const closing = (action?: () => void) => () => {
    action?.()
    close()
  }
  return (
    <Dialog isVisible={show} overlayStyle={styles.panel} onBackdropPress={close}>
      <View style={styles.content}>
        {!!svg && <SvgXml xml={svg} width={60} />}
        <Text style={styles.title} accessibilityRole="header">
          {t('security.fund.forgot')}
        </Text>
        <Text style={styles.text}>{desc}</Text>
      </View>
      {customBtn?.(close) ?? (
        <View style={styles.buttons}>
          <FlatButton small grey containerStyle={styles.button} onPress={closing(afterCancel)}>
            {t('app.cancel')}
          </FlatButton>
          <FlatButton small rise containerStyle={styles.button} onPress={closing(afterSubmit)}>
            {t('app.confirm')}
          </FlatButton>
        </View>
      )}
    </Dialog>
  )
}

/**
 * Read when the dialog renders, so it may follow the component.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  panel: { paddingHorizontal: 27, paddingBottom: 27, borderRadius: 15, backgroundColor: colors.grey9 },
  content: { alignItems: 'center', gap: 16, marginBottom: 20 },
  title: { textAlign: 'center', fontSize: guide.fontSize.L },
  text: { textAlign: 'center', fontSize: guide.fontSize.M, lineHeight: 20, color: colors.grey8 },
  buttons: { flexDirection: 'row', gap: 20 },
  button: { flex: 1 },
})
