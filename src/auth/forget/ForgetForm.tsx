/*
 * Draws the two steps of the password reset with one button. The typed account lives in the Forget
 * store, while the step, the passwords and their messages come from useForgetForm. One handleNext
 * serves both steps: it first moves on to the password fields and, once they are filled, submits.
 * Being an observer, the form redraws when the tab or the account changes in the store.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { AccountField } from '../AccountField'
import { FormField } from '../FormField'
import { Forget } from './Forget'
import { useForgetForm } from './useForgetForm'

/**
 * Shared so that both fields stop at the same 16 characters; with different limits a long password
 * could not be matched by its confirmation. The literal types fit the props when spread.
 */
const passwordField = { type: 'password', autoComplete: 'new-password', maxLength: 16 } as const

/** First the account, then the new password twice. */
export const ForgetForm = observer(() => {
  const { t } = useTranslation()
  const form = useForgetForm()
  return (
    <View style={styles.form}>
      {/* Hidden, not unmounted: a remounted picker would replace the chosen country with its initial one. */}
      <View style={form.isResetStep && styles.hidden}>
        <AccountField
          isPhone={Forget.isPhone}
          countryCode={Forget.countryCode}
          mobile={Forget.mobile}
          email={Forget.email}
          onCountry={form.handleCountry}
          onMobile={Forget.changeMobile}
          onEmail={Forget.changeEmail}
        />
      </View>
      {form.isResetStep && (
        <>
          <FormField
            {...passwordField}
            placeholder={t('user.forget.newPassword')}
            value={form.password}
            errorMessage={form.passwordErr}
            onChangeText={form.handlePassword}
          />
          <FormField
            {...passwordField}
            placeholder={t('user.forget.cfmPassword')}
            value={form.confirmation}
            errorMessage={form.confirmationErr}
            onChangeText={form.handleConfirmation}
          />
        </>
      )}
      <FlatButton primary containerStyle={styles.next} disabled={form.isDisabled} onPress={form.handleNext}>
        {t('user.forget.submit')}
      </FlatButton>
    </View>
  )
})

const styles = StyleSheet.create({
  form: { marginTop: 20 },
  hidden: { display: 'none' },
  next: { marginTop: 16 },
})
