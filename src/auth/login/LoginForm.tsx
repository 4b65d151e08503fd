import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Input } from '@/components/inputs/Input'
import { FlatButton } from '@/components/press/FlatButton'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { AreaDropdown } from '../country/AreaDropdown'
import { useLoginForm } from './useLoginForm'

/** The password sign-in. */
export const LoginForm = observer(() => {
  const { t } = useTranslation()
  const form = useLoginForm()
  return (
    <View style={styles.form}>
      {/* Hidden rather than gone, so that the chosen dialling code outlives a look at the other kind. */}
      <View style={[styles.phone, !form.isPhone && styles.hidden]}>
        <AreaDropdown countryCode={form.countryCode} onChange={form.handleCountry} />
        <Input
          containerStyle={styles.number}
          inputHeight={fieldHeight}
          inputFontSize={fontSize}
          placeholder={t('user.phoneHint')}
          keyboardType="number-pad"
          autoComplete="tel-national"
          maxLength={15}
          value={form.mobile}
          onChangeText={form.handleMobile}
        />
      </View>
      {!form.isPhone && (
        <Input
          inputHeight={fieldHeight}
          inputFontSize={fontSize}
          placeholder={t('user.emailHint')}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          // One more than it takes, so that typing on is noticed.
          maxLength={51}
          value={form.email}
          onChangeText={form.handleEmail}
        />
      )}
      <Input
        type="password"
        inputHeight={fieldHeight}
        inputFontSize={fontSize}
        placeholder={t('user.passwordHint')}
        autoComplete="current-password"
        autoCapitalize="none"
        maxLength={16}
        value={form.password}
        onChangeText={form.handlePassword}
        onSubmitEditing={form.handleSubmit}
      />
      <PressableOpacity style={styles.forgot} hitSlop={{ top: 12, bottom: 12 }} onPress={form.handleForgot}>
        <Text style={styles.forgotText}>{t('user.login.forgot')}</Text>
      </PressableOpacity>
      <FlatButton primary disabled={form.isDisabled} onPress={form.handleSubmit}>
        {t('user.login.submit')}
      </FlatButton>
    </View>
  )
})

const fieldHeight = 48
const { colors, guide } = appTheme
const fontSize = guide.fontSize.M
const styles = StyleSheet.create({
  form: { marginTop: 20 },
  phone: { flexDirection: 'row', gap: 12 },
  hidden: { display: 'none' },
  number: { flex: 1 },
  forgot: { alignSelf: 'flex-end', marginBottom: 28 },
  forgotText: { fontSize: guide.fontSize.S, color: colors.grey8, textDecorationLine: 'underline' },
})
