import { useTranslation } from 'react-i18next'
import { navigator } from '@/navigation/route/navigator'
import type { ProviderCallback } from './providers'
import { SignInFooter } from './SignInFooter'

/** The footer of the sign-in page: the providers, and a link to registration. */
export function ThirdPlatform({ callback }: { callback: ProviderCallback }) {
  const { t } = useTranslation()
  return (
    <SignInFooter
      callback={callback}
      question={t('user.login.noAccount')}
      link={t('user.login.register')}
      onLink={() => navigator.replace('registerPage')}
    />
  )
}
