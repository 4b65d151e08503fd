import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { MyTitleBar } from '@/components/sheetKit'
import { walletStyles } from '../walletStyles'

type Props = { title: string; action?: ReactNode; footer?: ReactNode; children: ReactNode }

/** A title, content that scrolls, and the main button, which stays above the keyboard. */
export function FormPage({ title, action, footer, children }: Props) {
  const keyboardSpace = useKeyboardSpace()
  return (
    <View style={[walletStyles.page, { paddingBottom: keyboardSpace }]}>
      <MyTitleBar title={title} rightComponent={action} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingTop: 8, paddingBottom: 20, paddingHorizontal: 20 },
  footer: { paddingTop: 10, paddingBottom: 24, paddingHorizontal: 20 },
})
