/*
 * Handles the buy and sell buttons of the order form. A press is checked in a fixed order: open
 * market, chosen side, valid figures, known user. After that it waits for what the order needs,
 * writes the user's settings onto the ticket, and either opens the confirm page or returns the
 * order to `sendOrder`.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { tellFailure } from '@/core/net/tellFailure'
import { decimalOf } from '@/core/numbers/math'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { LIMIT } from '@/models/margin/ticket/orderTypes'
import { takesOrders } from '../../shared/marketHours'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { useIsOpen } from '../../shared/sheet/useIsOpen'
import { useTradeMode } from '../../shared/TradeMode'
import { useTradeKind } from '../../shared/tradeKinds'
import { priceBand } from './OrderSize'
import { orderOf } from './orderOf'
import { currentTicket, useTicket } from './useTicket'

/** Translation key of the ticket's validation error, if it has one. */
function errorKeyOf({ orderType, price, targetPrice, lever, margin }: Ticket) {
  const [market, limit] = [decimalOf(price), decimalOf(targetPrice)]
  // Both edges belong to the band. While the market price is still 0 the band is 0 to 0 and a
  // limit of 0 lies inside it, so zero needs its own test below.
  const isOutside = limit.lt(market.times(priceBand.least)) || limit.gt(market.times(priceBand.most))
  // The server reads the price 0 as an order at the market.
  if (orderType === LIMIT && (isOutside || limit.isZero())) return 'tradeSheet.tips.limitPriceWarning'
  if (!lever) return 'tradeSheet.tips.pleaseKeyInLeverage'
  return margin ? undefined : 'tradeSheet.tips.pleaseKeyInMargin'
}

export const MarginTradeFooter = observer(() => {
  const { t } = useTranslation()
  const mode = useTradeMode()
  const { engine, MarginPanel } = mode
  const kind = useTradeKind('margin')
  const { ticket } = useTicket()
  const isOpen = useIsOpen()

  const handleSide = (isBuy: boolean) => {
    logEvent(isBuy ? 'marginTradeLong' : 'marginTrade')
    const { user } = Core.Launcher.user
    if (!ticket || !takesOrders(engine, ticket.code)) return toastMsgShow(t('tradeSheet.margin.marketClosed'))
    // The first press on the other side only selects it, and a second press orders. A closed
    // market has returned before this, so it leaves the side alone.
    if (isBuy !== MarginPanel.isBuy) return MarginPanel.setDirect(isBuy)
    const errorKey = errorKeyOf(ticket)
    if (errorKey) return toastMsgShow(t(errorKey))
    if (!user) return
    sendOrder(kind, async () => {
      // Stop-loss, take-profit and overnight are the user's own, or the order doesn't go out.
      try {
        await user.needSettings()
        // The confirm page waits for the fee itself.
        if (!user.confirmPlace) await ticket.needFee()
      } catch (failure) {
        return void tellFailure(failure)
      }
      // During the waits the sheet can close or the ticket can be replaced. Comparing the objects
      // also catches a new ticket for the same product.
      if (!isOpen() || ticket !== currentTicket(mode).ticket) return undefined
      ticket.changeDirect(isBuy)
      ticket.changeDefer(user.overnight)
      // Stops and overnight must be on the ticket before the confirm page opens, because that page
      // sets only the side again.
      ticket.calculate(user.sl, user.tp)
      if (user.confirmPlace) return void MarginPanel.setPanelFunction(kind.bodies.confirm)
      return orderOf(ticket, engine)
    })
  }

  return (
    <OrderFooter
      kind="margin"
      isBuy={MarginPanel.isBuy}
      onSide={handleSide}
      onPositions={() => logEvent('marginPosition')}
    />
  )
})
