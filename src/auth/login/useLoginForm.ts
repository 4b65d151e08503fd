import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import type { CountryChoice } from '../country/countries'
import { Login } from './Login'

const longestEmail = 50

/** The way back from here. Whoever has left meanwhile stays where they are. */
const way = {
  canGoBack: () => navigator.stack()?.at(-1) === 'loginPage' && navigator.canGoBack(),
  goBack: navigator.goBack,
}

export function useLoginForm() {
  const { t } = useTranslation()
  const { handlePress } = useSending(() => Login.submit(way, t))
  const isDisabled = Login.disabled()

  useEffect(() => {
    // Without the remembered account the user types it.
    Login.restore().catch(() => {})
  }, [])

  return {
    isPhone: Login.tabIndex === 0,
    countryCode: Login.countryCode,
    mobile: Login.mobile,
    email: Login.email,
    password: Login.password,
    isDisabled,
    handleCountry({ countryCode }: CountryChoice) {
      if (countryCode) Login.changeCountryCode(countryCode)
    },
    handleMobile: Login.changeMobile,
    handleEmail(email: string) {
      if (email.length > longestEmail) toastMsgShow(t('user.emailLenLimitWarn'))
      else Login.changeEmail(email)
    },
    handlePassword: Login.changePassword,
    handleForgot: () => navigator.navigate('forgetPage'),
    handleSubmit() {
      if (isDisabled) return
      if (yiDunImageVerify.isNedun) Login.submit_yidunCaptcha(way, t)
      else handlePress()
    },
  }
}
