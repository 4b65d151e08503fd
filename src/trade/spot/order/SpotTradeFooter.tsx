import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { warnOffline } from '@/core/toasts/warnOffline'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SideButtons } from '../../shared/sheet/SideButtons'
import { useTradeKind } from '../../shared/tradeKinds'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { currentTicket } from './currentTicket'
import { orderOf } from './orderOf'

function useFooter() {
  const { t } = useTranslation()
  const kind = useTradeKind('spot')
  const { bodies, sending } = kind

  const submit = (isBuy: boolean) => {
    if (isBuy !== SpotPanel.isBuy) return SpotPanel.setDirect(isBuy)
    const ticket = currentTicket()
    if (!ticket || !Number(ticket.showPrice)) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInPrice'))
    if (!Number(ticket.amount)) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
    if (!Number(ticket.total)) return toastMsgShow(t('tradeSheet.spot.totalMustLargerThanZero'))
    ticket.changeDirect(isBuy)
    // Ask for confirmation until the user's settings have loaded.
    if (Core.Launcher.user.user?.spotConfirmPlace ?? true) SpotPanel.setPanelFunction(bodies.confirm)
    else sendOrder(kind, () => orderOf(ticket))
  }

  return {
    isBuy: SpotPanel.isBuy,
    sending,
    handleSidePress(isBuy: boolean) {
      logEvent('spotTrade')
      warnOffline(() => submit(isBuy))()
    },
    handlePositionClick() {
      logEvent('spotPosition')
      SheetPosition.setIsKeyBoardShow(false)
    },
  }
}

export const SpotTradeFooter = observer(() => {
  const { isBuy, sending, handleSidePress, handlePositionClick } = useFooter()
  return (
    <OrderFooter kind="spot" onPositions={handlePositionClick} side={isBuy}>
      <SideButtons isBuy={isBuy} sending={sending} onPress={handleSidePress} />
    </OrderFooter>
  )
})
