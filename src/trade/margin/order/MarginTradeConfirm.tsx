/*
 * Shows the prepared ticket once more and turns it into an order on confirmation. The rows are
 * computed from the ticket at each render, so they follow its changes. `prepareOrder` goes to
 * `ConfirmPage` and gives either an order or, after a message to the user, undefined.
 */
import type { TFunction } from 'i18next'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { logEvent } from '@/core/device/logEvent'
import { tellFailure } from '@/core/net/tellFailure'
import { figure } from '@/core/numbers/figure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { DetailRow } from '../../shared/DetailRow'
import { takesOrders } from '../../shared/marketHours'
import { pairName } from '../../shared/pairName'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useTradeMode } from '../../shared/TradeMode'
import { priceText, termsText, usdtText } from '../marginTexts'
import { amountDigits } from './OrderSize'
import { orderOf } from './orderOf'
import { useTicket } from './useTicket'

/**
 * A market order shows the current price with the product's digits, a limit order the price that
 * the user has set. A missing amount reads as 0.
 */
function rowsOf(t: TFunction, ticket: Ticket) {
  const { currency, crypto, price, targetPrice, priceDigit } = ticket
  const isMarket = ticket.orderType === MARKET
  const label = (name: string, unit: string) => `${t(`tradeSheet.margin.confirmModal.${name}`)}(${unit})`
  return [
    {
      label: label('orderPrice', currency),
      value: isMarket ? priceText(price, { digits: priceDigit }) : figure(targetPrice),
    },
    { label: label('amount', crypto), value: figure(ticket.amount, { digits: amountDigits, missing: 0 }) },
    { label: label('total', currency), value: usdtText(ticket.inputTotal) },
    { label: label('margin', currency), value: usdtText(ticket.margin) },
    {
      label: t('tradeSheet.margin.confirmModal.type'),
      value: t(isMarket ? 'tradeSheet.margin.market' : 'tradeSheet.margin.limit'),
    },
  ]
}

function useConfirm() {
  const { t } = useTranslation()
  const { engine, MarginPanel } = useTradeMode()
  const { ticket } = useTicket()
  const isLong = MarginPanel.isBuy

  // Without a ticket the page has no terms and no rows, and `prepareOrder` ends at its first
  // check.
  return {
    isLong,
    pair: pairName(ticket),
    marginTypeLeverText: ticket && termsText(t, ticket.tradeType, ticket.lever),
    rows: ticket ? rowsOf(t, ticket) : [],
    async prepareOrder() {
      logEvent('marginTradeConfirmation')
      if (!ticket || !takesOrders(engine, ticket.code))
        return void toastMsgShow(t('tradeSheet.margin.marketClosed'))
      try {
        // The fee comes before any change to the ticket, so a failure leaves the ticket as it was.
        await ticket.needFee()
      } catch (failure) {
        return void tellFailure(failure)
      }
      // The side is the one of the render that made this function. If the panel's side changes
      // during the wait for the fee, this order keeps the side that was shown when it was
      // confirmed.
      ticket.changeDirect(isLong)
      return orderOf(ticket, engine)
    },
  }
}

export const MarginTradeConfirm = observer(() => {
  const { pair, isLong, marginTypeLeverText, rows, prepareOrder } = useConfirm()
  return (
    <ConfirmPage
      kind="margin"
      pair={pair}
      isBuy={isLong}
      terms={marginTypeLeverText}
      prepareOrder={prepareOrder}
    >
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
