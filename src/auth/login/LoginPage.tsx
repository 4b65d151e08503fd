import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { AuthFrame } from '../AuthFrame'
import { PhoneEmail } from '../PhoneEmail'
import { LoginForm } from './LoginForm'
import { useLoginPage } from './useLoginPage'

export const LoginPage = observer(() => {
  const { t } = useTranslation()
  const { kind, handleKind } = useLoginPage()
  return (
    <AuthFrame title={t('user.login.title')}>
      <PhoneEmail value={kind} onChange={handleKind} />
      <LoginForm />
    </AuthFrame>
  )
})
