/*
 * Carries the logic of the registration form: requesting a code, checking input, and sending the
 * new account. The typed values live in Register, while consent and the address of the last sent
 * code are local to the hook. Submitting is possible once a code has been sent to exactly the
 * address that the form now shows.
 */
import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { Storage } from '@/core/Storage'
import { isUserRegisterPassword } from '@/core/texts/isUserRegisterPassword'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { buildConfig } from '@/platform/buildConfig'
import { codeFailureMessage } from '../captcha/codeFailureMessage'
import { requestCode } from '../captcha/requestCode'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { asksForCountry } from '../country/asksForCountry'
import type { CountryChoice } from '../country/countries'
import { Register } from './Register'

function registration() {
  const { account, password, countryId, countryCode } = Register
  // A typed code wins over the build's own. Blanks alone trim to an empty text and fall through to
  // the build value, and an empty build value becomes undefined.
  const source = { ru: Register.ru.trim() || buildConfig.RU || undefined, f: buildConfig.F || undefined }
  // For an e-mail account the spread value is false, which adds no country fields.
  return { account, password, ...source, ...(Register.isPhone && { countryId, countryCode }) }
}

export function useRegisterForm() {
  const { t } = useTranslation()
  const [isAgreed, setIsAgreed] = useState(false)
  // A code proves the address that it went to, and no other.
  const [codeSentTo, setCodeSentTo] = useState<string>()
  useEffect(
    () =>
      reaction(
        () => Register.address,
        () => setCodeSentTo(undefined),
      ),
    [],
  )

  const handleGetCode = async () => {
    // Read before the request, so that address names the one the code is requested for even if the
    // user types on.
    const { isPhone, address, email, mobile: phone, countryCode } = Register
    const { isNedun } = yiDunImageVerify
    const failureText = t('user.login.getCodeFail')
    logEvent(isNedun ? 'getCode_yidunCaptcha' : 'getCode')
    if (isPhone && asksForCountry(countryCode, t)) return false
    const receiver = isPhone ? { phone, countryCode } : { email }
    const isSent = await requestCode(Core.Launcher.user.register, receiver, isNedun ? undefined : failureText)
    // If the form has changed meanwhile, this differs from Register.address and submitting stays
    // disabled.
    if (isSent) setCodeSentTo(address)
    return isSent
  }

  const submit = async () => {
    logEvent('register')
    try {
      await Core.Launcher.user.register.req(Register.code, registration())
    } catch (failure) {
      logEvent('registerFail')
      // Returns before the reset, so the filled form remains for another try.
      return toastMsgShow(codeFailureMessage(failure))
    }
    logEvent('registerSuccess')
    fbLogEvent(`fb_${Storage.getPlatformOs().toLowerCase()}_register_success`)
    // Emptying the account also changes the address, so the reaction above forgets the sent code.
    Register.reset()
    toastMsgShow(t('common.1'))
    // A user who has left the page meanwhile is not redirected.
    if (navigator.stack()?.at(-1) === 'registerPage')
      navigator.replace('fundPage', { edit: false, initial: true })
  }
  const { isSending, handlePress: handleSubmit } = useSending(submit)

  return {
    isAgreed,
    isSending,
    isDisabled: Register.disabled() || codeSentTo !== Register.address || !isAgreed,
    handleAgree: () => setIsAgreed(!isAgreed),
    handleCountry({ countryId, countryCode }: CountryChoice) {
      Register.changeCountryId(countryId)
      Register.changeCountryCode(countryCode)
    },
    handleMobile(mobile: string) {
      // A number with a leading zero is not stored: after "0" the field still holds its former
      // value.
      if (mobile.startsWith('0')) toastMsgShow(t('user.phoneNumZeroWarning'))
      else Register.changeMobile(mobile)
    },
    handlePassword(password: string) {
      Register.changePassword(password)
      Register.changePasswordErr(
        isUserRegisterPassword(password) ? '' : t('security.password.securityPasswordErr'),
      )
    },
    handleGetCode,
    handleSubmit,
  }
}
