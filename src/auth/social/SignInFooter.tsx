/*
 * Lays out the bottom of a sign-in or registration page: a row of provider buttons, and a question
 * with a link beside it. Both buttons get the same `callback`, which learns from its second
 * argument which provider answered. A provider that isn't available has no button, so the row can
 * be empty. Texts and the link's action come from the caller.
 */
import { StyleSheet, View } from 'react-native'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { socialSignIn } from '@/platform/socialSignIn'
import { AppleLogin } from './AppleLogin'
import { GoogleLogin } from './GoogleLogin'
import type { ProviderCallback } from './providers'

type Props = { callback: ProviderCallback; question: string; link: string; onLink: () => void }

/** The sign-in providers of this build, and under them a link between sign-in and registration. */
export const SignInFooter = ({ callback, question, link, onLink }: Props) => (
  <View style={styles.footer}>
    <View style={styles.providers}>
      {socialSignIn.google.isAvailable && <GoogleLogin callback={callback} />}
      {socialSignIn.apple.isAvailable && <AppleLogin callback={callback} />}
    </View>
    <View style={styles.line}>
      <Text style={styles.question}>{question}</Text>
      <PressableOpacity
        accessibilityRole="link"
        hitSlop={{ top: 13, bottom: 13, right: 12 }}
        onPress={onLink}
      >
        <Text style={styles.link}>{link}</Text>
      </PressableOpacity>
    </View>
  </View>
)

/**
 * These constants may stand below the component because it reads `styles` only when it renders,
 * after the module has been evaluated.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 24, marginTop: 32 },
  providers: { flexDirection: 'row', gap: 28 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  question: { color: colors.grey5 },
  link: { color: colors.primary },
})
