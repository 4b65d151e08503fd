/*
 * Shows the futures agreement over the trade panel until the model reports it as accepted.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { sendMoney } from '@/core/net/sendMoney'
import { Store } from '@/core/Store'
import { Panel } from '../../sheet/panels/Panel'
import { getPerp } from '../getPerp'

/** Asks a user once to accept the risks of futures. The system's back action declines. */
export const RiskNotice = observer(() => {
  const { t } = useTranslation()
  const perpetual = getPerp()
  // The agreement belongs to an account, so it is requested on condition of a login.
  useWhileShown(() => void perpetual.updateAgreement(), { when: Store.login })
  // Sending goes through sendMoney, with a reload that reads the agreement back from the model.
  const accept = useSending(() =>
    sendMoney(() => perpetual.setAccept(), { reload: () => perpetual.updateAgreement() }),
  )
  // Declining closes the whole panel and leaves isAccept as it is, so the dialog returns the next
  // time the panel opens.
  return (
    <MessageDialog
      isVisible={Panel.visible && Store.login && !perpetual.isAccept}
      source={false}
      hideClose
      title={t('perpetual.msgDialog.areementTitle')}
      content={t('perpetual.msgDialog.areementContent')}
      btnText={t('perpetual.msgDialog.areementBtn')}
      loading={accept.isSending}
      confirm={accept.handlePress}
      onBack={() => Panel.setVisible(false)}
    />
  )
})
