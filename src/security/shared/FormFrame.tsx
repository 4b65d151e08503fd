/*
 * Lays out a form as an optional title bar, a scrolling column of fields and a foot that stays in
 * place. It keeps no form state: the caller passes everything in and hears of a press through
 * `onConfirm`. The keyboard's space becomes bottom padding, which shrinks the scroll area and
 * lifts the foot.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { FlatButton } from '@/components/press/FlatButton'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  /** Without one there is no title bar and no arrow back. */
  title?: string
  children: ReactNode
  /** Shown above the button. */
  footer?: ReactNode
  isDisabled?: boolean
  isSending: boolean
  onConfirm: () => void
}

/** A page of fields with "Confirm" at its foot, clear of the keyboard. */
export function FormFrame({ title, children, footer, isDisabled, isSending, onConfirm }: Props) {
  const { t } = useTranslation()
  const keyboardSpace = useKeyboardSpace()
  useOfflineNotice()
  // With taps "handled", a press on a control among the fields works at once; by default the first
  // tap would only close the keyboard.
  return (
    <View style={[styles.page, { paddingBottom: keyboardSpace }]}>
      {!!title && <MyTitleBar title={title} />}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        {children}
      </ScrollView>
      <View style={styles.footer}>
        {footer}
        <FlatButton rise disabled={isDisabled} loading={isSending} onPress={onConfirm}>
          {t('app.confirm')}
        </FlatButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  fields: { gap: 24, paddingHorizontal: 20, paddingTop: 12 },
  footer: { gap: 16, padding: 20 },
})
