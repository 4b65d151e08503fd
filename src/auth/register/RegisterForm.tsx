/*
 * Puts the registration fields in order and ties them to the Register store and to
 * useRegisterForm. Typed values flow into the store and come back through render, while consent,
 * sending state and the submit handler come from the hook.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { AccountField } from '../AccountField'
import { FormField } from '../FormField'
import { ReferralSection } from './ReferralSection'
import { Register } from './Register'
import { TermsRow } from './TermsRow'
import { useRegisterForm } from './useRegisterForm'

/**
 * Has to be an observer. Both this body and the hook read Register during the same render, and
 * that is how a keystroke updates the fields and the submit button's disabled state together.
 */
export const RegisterForm = observer(() => {
  const { t } = useTranslation()
  // Its handlers cover input that needs more than one plain store write, such as a check or two
  // fields at once. E-mail, code and referral go straight to the store's setters.
  const form = useRegisterForm()
  return (
    <View style={styles.form}>
      <AccountField
        isPhone={Register.isPhone}
        countryCode={Register.countryCode}
        mobile={Register.mobile}
        email={Register.email}
        onCountry={form.handleCountry}
        onMobile={form.handleMobile}
        onEmail={Register.changeEmail}
      />
      <FormField
        // A new address needs a new code, so the countdown restarts.
        key={Register.address}
        type="code"
        placeholder={t(Register.isPhone ? 'user.forget.smsCodeHint' : 'user.forget.emailCodeHint')}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={Register.code}
        codeProps={{ disabled: !Register.account }}
        onChangeText={Register.changeCode}
        onGetCode={form.handleGetCode}
      />
      <FormField
        type="password"
        placeholder={t('user.passwordHint')}
        autoComplete="new-password"
        maxLength={16}
        value={Register.password}
        errorMessage={Register.passwordErr}
        onChangeText={form.handlePassword}
      />
      <ReferralSection code={Register.ru} onChange={Register.changeRu} />
      <TermsRow isAgreed={form.isAgreed} onToggle={form.handleAgree} />
      <FlatButton primary disabled={form.isDisabled} loading={form.isSending} onPress={form.handleSubmit}>
        {t('user.register.submit')}
      </FlatButton>
    </View>
  )
})

const styles = StyleSheet.create({ form: { marginTop: 20 } })
