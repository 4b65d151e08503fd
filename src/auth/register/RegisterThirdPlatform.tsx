import { useTranslation } from 'react-i18next'
import { navigator } from '@/navigation/route/navigator'
import type { ProviderCallback } from '../social/providers'
import { SignInFooter } from '../social/SignInFooter'

/** The footer of the registration page: the providers, and a link to the sign-in. */
export function RegisterThirdPlatform({ callback }: { callback: ProviderCallback }) {
  const { t } = useTranslation()
  return (
    <SignInFooter
      callback={callback}
      question={`${t('user.register.haveAccount')}?`}
      link={t('user.register.login')}
      onLink={() => navigator.replace('loginPage')}
    />
  )
}
