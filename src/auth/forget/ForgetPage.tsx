/*
 * Frames the forgotten-password form under tabs for phone and e-mail. The tabs write tabIndex to
 * the Forget store, and the form reads the kind of account from there.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { AuthFrame } from '../AuthFrame'
import { PhoneEmail } from '../PhoneEmail'
import { Forget } from './Forget'
import { ForgetForm } from './ForgetForm'

export const ForgetPage = observer(() => {
  const { t } = useTranslation()
  return (
    <AuthFrame title={t('user.forget.title')}>
      <PhoneEmail value={Forget.tabIndex} onChange={Forget.setTabIndex} />
      <ForgetForm />
    </AuthFrame>
  )
})
