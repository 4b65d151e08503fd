/*
 * Handles the Up and Down buttons of the bet form. A press passes a chain of checks, each of which
 * ends it with a message or a change of side, and what is left either opens the confirm page or
 * sends the order at once.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { isMarketClosed } from '../../shared/marketHours'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { useTradeKind } from '../../shared/tradeKinds'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { DOWN, SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { betOf } from './betOf'

export const BinaryTradeFooter = observer(() => {
  const { t } = useTranslation()
  const kind = useTradeKind('binary')

  const handleSide = (isUp: boolean) => {
    logEvent('binaryTrade')
    const side = isUp ? UP : DOWN
    const { cfd, user } = Core.Launcher
    const contract = trackerOf(BinaryPanel.panel)?.detail.contractCode ?? ''
    // This check comes before the change of side, so in a closed market a press leaves the chosen
    // side as it was.
    if (isMarketClosed(cfd, contract)) return toastMsgShow(t('tradeSheet.options.marketClosed'))
    // The first press on the other side just selects it, and a second one bets. This keeps a slip
    // of the finger from placing a bet.
    if (side !== SheetOptions.btnIndex) return SheetOptions.setBtnIndex(side)
    if (SheetOptions.tradeAmountIsEmptyOrZero) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
    // Ask for confirmation until the user's settings have loaded.
    if (user.user?.gameConfirm ?? true) BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
    else sendOrder(kind, () => betOf(isUp))
  }

  return (
    <OrderFooter
      kind="binary"
      isBuy={SheetOptions.btnIndex === UP}
      onSide={handleSide}
      onPositions={() => logEvent('binaryPosition')}
    />
  )
})
