/*
 * Lays out the sign-in screen by placing the account kind switch, the form, the passkey button and
 * the provider footer in one frame, with the social flow's own element beside it.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { AuthFrame } from '../AuthFrame'
import { PhoneEmail } from '../PhoneEmail'
import { ThirdPartyLogin } from '../social/ThirdPartyLogin'
import { ThirdPlatform } from '../social/ThirdPlatform'
import { useThirdPartyLogin } from '../social/useThirdPartyLogin'
import { LoginForm } from './LoginForm'
import { PasskeyButton } from './PasskeyButton'
import { useLoginPage } from './useLoginPage'

export const LoginPage = observer(() => {
  const { t } = useTranslation()
  const { kind, handleKind } = useLoginPage()
  // Created once here, because the footer's callback and the element outside the frame must work
  // on the same flow.
  const social = useThirdPartyLogin()
  return (
    <>
      <AuthFrame title={t('user.login.title')}>
        <PhoneEmail value={kind} onChange={handleKind} />
        <LoginForm />
        <PasskeyButton />
        <ThirdPlatform callback={social.thirdPartyCallback} />
      </AuthFrame>
      <ThirdPartyLogin flow={social} />
    </>
  )
})
