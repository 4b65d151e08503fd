import type { ReactNode } from 'react'
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { LogoBar } from './LogoBar'

type Props = { title: string; back?: () => void; children: ReactNode }

/** What the pages share that let somebody in. */
export const AuthFrame = ({ title, back, children }: Props) => (
  // Android makes room for its keyboard by itself.
  <KeyboardAvoidingView style={styles.page} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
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

const { colors } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 40 },
  form: { paddingHorizontal: 20 },
  title: { marginTop: 36, marginBottom: 20, fontSize: 24, fontWeight: '600' },
})
