/*
 * Fills the shared order sheet with the perpetual form, its confirm panel and the settings, and
 * lays the risk dialog over them. One draft feeds both the form and the confirm panel, so the two
 * work on the same order. The keyboard's state is written to SheetPerpetual and read back from
 * there, and with tradeTpslVisible it decides how tall the form is.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { sendMoney } from '@/core/net/sendMoney'
import { Store } from '@/core/Store'
import { OrderSheet } from '../shared/sheet/OrderSheet'
import { Panel } from '../sheet/panels/Panel'
import { TradeSettingsSheet } from '../sheet/settings/TradeSettingsSheet'
import { SheetPerpetual } from '../sheet/stores/SheetPerpetual'
import { getPerp } from './getPerp'
import { PerpetualConfirmPanel } from './order/PerpetualConfirmPanel'
import { PerpetualTradeBody } from './order/PerpetualTradeBody'
import { useOrderDraft } from './order/useOrderDraft'
import { useLiveData } from './useLiveData'

/** Asks a user once to accept the risks of futures. The system's back action declines. */
const RiskNotice = observer(() => {
  const { t } = useTranslation()
  const perpetual = getPerp()
  useWhileShown(() => void perpetual.updateAgreement(), { when: Store.login })
  // A press does not hide the dialog by itself. The reload reads the agreement again, and the
  // dialog goes once perpetual.isAccept is true.
  const accept = useSending(() =>
    sendMoney(() => perpetual.setAccept(), { reload: () => perpetual.updateAgreement() }),
  )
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

/**
 * Only the form grows when the extra legs are shown, from 355 to 520. The confirm panel and the
 * settings keep 400 and 224 in both sets.
 */
const heights = { form: 355, confirm: 400, settings: 224 }
const heightsWithLegs = { ...heights, form: 520 }

/** The order sheet for perpetual contracts. */
export const PerpetualTradeSheet = observer(() => {
  const draft = useOrderDraft()
  useLiveData('perpetual_trade')

  const hasKeyboard = useKeyboardHeight() > 0
  // Autofocus is switched off as soon as a keyboard appears, and hiding the keyboard does not
  // switch it on again here.
  useEffect(() => {
    SheetPerpetual.setIsKeyBoardVisible(hasKeyboard)
    if (hasKeyboard) Panel.setShouldAutoFocus(false)
  }, [hasKeyboard])

  // With the legs open and no keyboard the form is 520 high and not fixed. When the keyboard comes
  // up it drops to 355 and isFormFixed turns true.
  const { tradeTpslVisible, isKeyBoardVisible } = SheetPerpetual
  return (
    <>
      <OrderSheet
        kind="perpetual"
        heights={tradeTpslVisible && !isKeyBoardVisible ? heightsWithLegs : heights}
        isFormFixed={tradeTpslVisible && isKeyBoardVisible}
        contract={() => getPerp().code}
        form={<PerpetualTradeBody draft={draft} />}
        confirm={draft && <PerpetualConfirmPanel entry={draft.entry} />}
        settings={<TradeSettingsSheet />}
      />
      <RiskNotice />
    </>
  )
})
