/*
 * Composes the registration screen from the kind switch, the form and the provider footer, all
 * around the shared Register store. The social flow is created here and handed to both the footer
 * and its own element outside the frame.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { navigator } from '@/navigation/route/navigator'
import { AuthFrame } from '../AuthFrame'
import { PhoneEmail } from '../PhoneEmail'
import { ThirdPartyLogin } from '../social/ThirdPartyLogin'
import { useThirdPartyLogin } from '../social/useThirdPartyLogin'
import { Register } from './Register'
import { RegisterForm } from './RegisterForm'
import { RegisterThirdPlatform } from './RegisterThirdPlatform'

/** This page replaced the sign-in page, so going back replaces it again. */
const openLogin = () => navigator.replace('loginPage')

export const RegisterPage = observer(() => {
  const { t } = useTranslation()
  const social = useThirdPartyLogin()
  // The effect returns reset as its cleanup, so the typed data is cleared on leaving the page, not
  // on entering it.
  useEffect(() => Register.reset, [])
  return (
    <>
      <AuthFrame title={t('user.register.title')} back={openLogin}>
        <PhoneEmail value={Register.tabIndex} onChange={Register.setTabIndex} />
        <RegisterForm />
        <RegisterThirdPlatform callback={social.thirdPartyCallback} />
      </AuthFrame>
      <ThirdPartyLogin flow={social} />
    </>
  )
})
