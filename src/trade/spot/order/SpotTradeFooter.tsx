/*
 * Draws the buy and sell buttons and decides what a press on them does. A press on the side that
 * isn't selected only selects it. A press on the selected side checks the ticket, then opens the
 * confirm page or sends the order at once.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { useTradeKind } from '../../shared/tradeKinds'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { currentTicket } from './currentTicket'
import { orderOf } from './orderOf'

export const SpotTradeFooter = observer(() => {
  const { t } = useTranslation()
  const kind = useTradeKind('spot')

  const handleSide = (isBuy: boolean) => {
    logEvent('spotTrade')
    if (isBuy !== SpotPanel.isBuy) return SpotPanel.setDirect(isBuy)
    const ticket = currentTicket()
    // `Number` turns a missing price into NaN and an empty one into 0, so both end here.
    if (!ticket || !Number(ticket.showPrice)) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInPrice'))
    if (!Number(ticket.amount)) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
    // A price and an amount can still give no total: 0.001 at a price of 0.01.
    if (!Number(ticket.total)) return toastMsgShow(t('tradeSheet.spot.totalMustLargerThanZero'))
    ticket.changeDirect(isBuy)
    // Ask for confirmation until the user's settings have loaded.
    if (Core.Launcher.user.user?.spotConfirmPlace ?? true) SpotPanel.setPanelFunction(kind.bodies.confirm)
    else sendOrder(kind, () => orderOf(ticket))
  }

  return (
    <OrderFooter
      kind="spot"
      isBuy={SpotPanel.isBuy}
      onSide={handleSide}
      onPositions={() => logEvent('spotPosition')}
    />
  )
})
