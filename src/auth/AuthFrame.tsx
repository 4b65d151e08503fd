/*
 * Lays out a page as a logo bar above a titled form, in a scroll view that makes way for the
 * keyboard on iOS. The caller passes the fields as children and, where wanted, `back`, which goes
 * straight on to the logo bar. The frame holds no state of its own.
 */
import type { ReactNode } from 'react'
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { LogoBar } from './LogoBar'

type Props = { title: string; back?: () => void; children: ReactNode }

/** The layout shared by the sign-in, registration and password reset pages. */
export function AuthFrame({ title, back, children }: Props) {
  useOfflineNotice()
  // With `handled` a tap on a button works while the keyboard is open; by default the first tap
  // would only close the keyboard.
  return (
    // On Android the app's root makes room for the keyboard.
    <KeyboardAvoidingView
      style={styles.page}
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={Screen.statusBarHeight}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <LogoBar back={back} />
        <View style={styles.form}>
          <Text style={styles.title} accessibilityRole="header">
            {title}
          </Text>
          {children}
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 40 },
  form: { paddingHorizontal: 20 },
  title: { marginTop: 36, marginBottom: 20, fontSize: 24, fontWeight: '600' },
})
