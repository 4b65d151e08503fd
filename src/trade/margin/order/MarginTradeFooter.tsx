import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useIsMounted } from '@/components/useIsMounted'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { tellFailure } from '@/core/net/tellFailure'
import { hasJumped } from '@/core/numbers/hasJumped'
import { decimalOf } from '@/core/numbers/math'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { warnOffline } from '@/core/toasts/warnOffline'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { LIMIT } from '@/models/margin/ticket/orderTypes'
import { enteredSize } from '../../shared/form/enteredSize'
import { takesOrders } from '../../shared/marketHours'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SideButtons } from '../../shared/sheet/SideButtons'
import { useTradeMode } from '../../shared/TradeMode'
import { useTradeKind } from '../../shared/tradeKinds'
import { type OrderSize, priceBand } from './OrderSize'
import { orderOf } from './orderOf'
import { currentTicket, useTicket } from './useTicket'

/** Translation key of the ticket's validation error, if it has one. */
function errorKeyOf({ orderType, price, targetPrice, lever, margin }: Ticket) {
  const [market, limit] = [decimalOf(price), decimalOf(targetPrice)]
  const isOutside = limit.lt(market.times(priceBand.least)) || limit.gt(market.times(priceBand.most))
  // The server reads the price 0 as an order at the market.
  if (orderType === LIMIT && (isOutside || limit.isZero())) return 'tradeSheet.tips.limitPriceWarning'
  if (!lever) return 'tradeSheet.tips.pleaseKeyInLeverage'
  return margin ? undefined : 'tradeSheet.tips.pleaseKeyInMargin'
}

/** What the user has chosen and typed. The other figures follow the market. */
function entriesOf(ticket: Ticket, size?: OrderSize) {
  const { orderType, targetPrice, tradeType, lever } = ticket
  return [orderType, targetPrice, tradeType, lever, enteredSize.of(ticket, size?.entered)].join()
}

function useFooter() {
  const { t } = useTranslation()
  const mode = useTradeMode()
  const { engine, MarginPanel, SheetPosition } = mode
  const kind = useTradeKind('margin')
  const { bodies, sending } = kind
  const { ticket, size } = useTicket()
  const isOpen = useIsMounted()

  const submit = (isBuy: boolean) => {
    const { user } = Core.Launcher.user
    if (!ticket || !takesOrders(engine, ticket.code)) return toastMsgShow(t('tradeSheet.margin.marketClosed'))
    if (isBuy !== MarginPanel.isBuy) return MarginPanel.setDirect(isBuy)
    const errorKey = errorKeyOf(ticket)
    if (errorKey) return toastMsgShow(t(errorKey))
    if (!user) return
    const entries = entriesOf(ticket, size)
    const [price, margin] = [size?.orderPrice, ticket.margin]
    sendOrder(kind, async () => {
      // Stop-loss, take-profit and overnight are the user's own, or the order doesn't go out.
      try {
        await user.needSettings()
        // The confirm page waits for the fee itself.
        if (!user.confirmPlace) await ticket.needFee()
      } catch (failure) {
        return void tellFailure(failure)
      }
      // Over some pages no overlay covers the form meanwhile: the press was meant for the figures of that moment, and
      // whoever has closed the form has given up waiting.
      const isSameForm = isOpen() && ticket === currentTicket(mode).ticket
      if (!isSameForm || entriesOf(ticket, size) !== entries) return undefined
      ticket.changeDirect(isBuy)
      ticket.changeDefer(user.overnight)
      ticket.calculate(user.sl, user.tp)
      // The price has moved meanwhile, or money came or went: the order's figures are others than those of the press.
      const isOther = hasJumped(price, size?.orderPrice) || hasJumped(margin, ticket.margin)
      const isAsked = user.confirmPlace || isOther
      if (isAsked) return void MarginPanel.setPanelFunction(bodies.confirm)
      return orderOf(ticket, engine)
    })
  }

  return {
    isBuy: MarginPanel.isBuy,
    isSending: sending.isBusy,
    handleSidePress(isBuy: boolean) {
      logEvent(isBuy ? 'marginTradeLong' : 'marginTrade')
      warnOffline(() => submit(isBuy))()
    },
    handlePositionClick() {
      logEvent('marginPosition')
      SheetPosition.setIsKeyBoardShow(false)
    },
  }
}

export const MarginTradeFooter = observer(() => {
  const { isBuy, isSending, handleSidePress, handlePositionClick } = useFooter()
  return (
    <OrderFooter kind="margin" onPositions={handlePositionClick} side={isBuy}>
      <SideButtons isBuy={isBuy} isSending={isSending} onPress={handleSidePress} />
    </OrderFooter>
  )
})
