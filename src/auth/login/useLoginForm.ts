/*
 * Binds the sign-in form to the shared Login store. Values are read from Login during render, so
 * the calling component has to be an observer to see typing. Submitting then takes one of two
 * routes, depending on yiDunImageVerify.isNedun.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { navigator } from '@/navigation/route/navigator'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import type { CountryChoice } from '../country/countries'
import { Login } from './Login'
import { loginNavigation } from './loginNavigation'

export function useLoginForm() {
  const { t } = useTranslation()
  // Covers the plain route; the captcha route in handleSubmit calls Login directly and does not
  // pass through this wrapper.
  const { handlePress } = useSending(() => Login.submit(loginNavigation, t))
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
      // A choice without a dialling code keeps the present one.
      if (countryCode) Login.changeCountryCode(countryCode)
    },
    handleMobile: Login.changeMobile,
    handleEmail: Login.changeEmail,
    handlePassword: Login.changePassword,
    handleForgot: () => navigator.navigate('forgetPage'),
    handleSubmit() {
      if (isDisabled) return
      if (yiDunImageVerify.isNedun) Login.submit_yidunCaptcha(loginNavigation, t)
      else handlePress()
    },
  }
}
