import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { navigator } from '@/navigation/route/navigator'
import { AuthFrame } from '../AuthFrame'
import { PhoneEmail } from '../PhoneEmail'
import { ThirdPartyLogin } from '../social/ThirdPartyLogin'
import { ThirdPlatform } from '../social/ThirdPlatform'
import { useThirdPartyLogin } from '../social/useThirdPartyLogin'
import { Register } from './Register'
import { RegisterForm } from './RegisterForm'

/** This page has taken the sign-in page's place, and gives it back. */
const openLogin = () => navigator.replace('loginPage')

export const RegisterPage = observer(() => {
  const { t } = useTranslation()
  const social = useThirdPartyLogin()
  useEffect(() => Register.reset, [])
  return (
    <>
      <AuthFrame title={t('user.register.title')} back={openLogin}>
        <PhoneEmail value={Register.tabIndex} onChange={Register.setTabIndex} />
        <RegisterForm />
        <ThirdPlatform
          callback={social.thirdPartyCallback}
          question={`${t('user.register.haveAccount')}?`}
          link={t('user.register.login')}
          onLink={openLogin}
        />
      </AuthFrame>
      <ThirdPartyLogin flow={social} />
    </>
  )
})
