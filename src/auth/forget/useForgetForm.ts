/*
 * Runs the password reset from account to new password. The account is read from the Forget store,
 * while the step and the passwords are local state. handleNext checks the country and moves to the
 * second step, and from there hands the request to VerificationStore with handleReport as its
 * callback. Success empties the store, and with no account left the hook falls back to the first
 * step.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { isUserRegisterPassword } from '@/core/texts/isUserRegisterPassword'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { asksForCountry } from '../country/asksForCountry'
import type { CountryChoice } from '../country/countries'
import { Login } from '../login/Login'
import { _CAT_TYPE } from '../verification/VerificationCall'
import { VerificationStore } from '../verification/VerificationStore'
import { Forget } from './Forget'

export function useForgetForm() {
  const { t } = useTranslation()
  const [isResetStep, setIsResetStep] = useState(false)
  // Undefined until something is typed: an untouched field shows no message.
  const [password, setPassword] = useState<string>()
  const [confirmation, setConfirmation] = useState('')
  // The user may switch to a kind of account that they have not typed yet.
  if (isResetStep && Forget.disabled()) setIsResetStep(false)

  const ruleMessage = (text: string) =>
    isUserRegisterPassword(text) ? '' : t('security.password.securityPasswordErr')
  const passwordErr = password === undefined ? '' : ruleMessage(password)
  // Also keeps the button off at the start, since undefined and the empty string differ. If both
  // fields have been emptied again they match, and passwordErr decides.
  const isSame = confirmation === password
  // A mismatch comes before the rule: 'abc' and 'ab' give the message that they differ, while
  // 'abc' twice repeats the message of the first field, if it has one.
  const confirmationErr = confirmation && (isSame ? passwordErr : t('security.password.cfmPasswordErr'))

  const handleReport = (report: 'success' | 'error', failure?: unknown) => {
    // A failure leaves the store and both passwords as they are, so the user can try again.
    if (report === 'error') return tellFailure(failure)
    toastMsgShow(t('common.1'))
    Forget.reset()
    // The old one still stands there, as dots.
    Login.changePassword('')
    // Another screen may lie on top by now, and goBack would close that one instead.
    if (navigator.stack()?.at(-1) === 'forgetPage') navigator.goBack()
  }

  const handleSubmit = () => {
    const { isPhone, mobile, email, countryCode } = Forget
    VerificationStore.initialAndShow({
      title: t('user.forget.title'),
      reqObj: Core.Launcher.user.forgotPassword,
      catType: isPhone ? _CAT_TYPE.PHONE : _CAT_TYPE.EMAIL,
      reqParams: {
        newPassword: confirmation,
        ...(isPhone ? { account: mobile, countryCode } : { account: email }),
      },
      cb: handleReport,
    })
  }

  return {
    isResetStep,
    password: password ?? '',
    passwordErr,
    confirmation,
    confirmationErr,
    isDisabled: isResetStep ? !isSame || !!passwordErr : Forget.disabled(),
    handleCountry({ countryCode, countryId }: CountryChoice) {
      Forget.changeCountryCode(countryCode)
      Forget.changeCountryId(countryId)
    },
    handlePassword: setPassword,
    handleConfirmation: setConfirmation,
    handleNext() {
      // The country is chosen in the first step.
      if (Forget.isPhone && asksForCountry(Forget.countryCode, t)) return setIsResetStep(false)
      if (isResetStep) handleSubmit()
      else setIsResetStep(true)
    },
  }
}
