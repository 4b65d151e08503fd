/*
 * Frames a form page with a title bar, scrolling content and an optional footer outside the scroll
 * view. The action and the content are wrapped in HeldForm with the same flag. The footer is not,
 * so its button has to handle a running request by itself, as the send page does with its loading
 * state.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { HeldForm } from '@/components/press/HeldForm'
import { MyTitleBar } from '@/components/sheetKit'
import { walletStyles } from '../walletStyles'

type Props = {
  title: string
  action?: ReactNode
  footer?: ReactNode
  /** The request is on its way: what was entered stands still. */
  isHeld?: boolean
  children: ReactNode
}

/** A title, content that scrolls, and the main button, which stays above the keyboard. */
export function FormPage({ title, action, footer, isHeld = false, children }: Props) {
  // Becomes bottom padding of the entire page, so the scroll area shrinks and the footer moves up
  // with it.
  const keyboardSpace = useKeyboardSpace()
  return (
    <View style={[walletStyles.page, { paddingBottom: keyboardSpace }]}>
      <MyTitleBar title={title} rightComponent={action && <HeldForm isHeld={isHeld}>{action}</HeldForm>} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <HeldForm isHeld={isHeld}>{children}</HeldForm>
      </ScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingTop: 8, paddingBottom: 20, paddingHorizontal: 20 },
  footer: { paddingTop: 10, paddingBottom: 24, paddingHorizontal: 20 },
})
