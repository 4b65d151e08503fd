/*
 * Lays out the sign-in: the account field, the password, the link for a forgotten password and the
 * button. Values and handlers come from useLoginForm, so no state lives here. AccountField gets
 * the phone number and the e-mail address together, and isPhone tells it which kind is meant.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { AccountField } from '../AccountField'
import { FormField } from '../FormField'
import { useLoginForm } from './useLoginForm'

/** The password sign-in. */
export const LoginForm = observer(() => {
  const { t } = useTranslation()
  // handleSubmit is reached in two ways: by the button, which isDisabled blocks, and by the submit
  // key of the keyboard, which it doesn't. A check that must hold for both belongs in
  // handleSubmit.
  const form = useLoginForm()
  return (
    <View style={styles.form}>
      <AccountField
        isPhone={form.isPhone}
        countryCode={form.countryCode}
        mobile={form.mobile}
        email={form.email}
        onCountry={form.handleCountry}
        onMobile={form.handleMobile}
        onEmail={form.handleEmail}
      />
      <FormField
        type="password"
        placeholder={t('user.passwordHint')}
        autoComplete="current-password"
        autoCapitalize="none"
        maxLength={16}
        value={form.password}
        onChangeText={form.handlePassword}
        onSubmitEditing={form.handleSubmit}
      />
      <PressableOpacity style={styles.forgot} hitSlop={{ top: 15, bottom: 15 }} onPress={form.handleForgot}>
        <Text style={styles.forgotText}>{t('user.login.forgot')}</Text>
      </PressableOpacity>
      <FlatButton primary disabled={form.isDisabled} onPress={form.handleSubmit}>
        {t('user.login.submit')}
      </FlatButton>
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  form: { marginTop: 20 },
  forgot: { alignSelf: 'flex-end', marginBottom: 28 },
  forgotText: { fontSize: guide.fontSize.S, color: colors.grey8, textDecorationLine: 'underline' },
})
