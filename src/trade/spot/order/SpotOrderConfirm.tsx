/*
 * Shows an order's figures for a last check before it is sent. The rows are read from the current
 * ticket and the side from SpotPanel, and ConfirmPage receives prepareOrder to obtain the order
 * itself. Without a ticket there are no rows and no order.
 */
import type { TFunction } from 'i18next'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { logEvent } from '@/core/device/logEvent'
import { displayName } from '@/core/language/displayName'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { DetailRow } from '../../shared/DetailRow'
import { pairName } from '../../shared/pairName'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { currentTicket } from './currentTicket'
import { orderOf } from './orderOf'

function rowsOf(t: TFunction, ticket: Ticket) {
  const { currency, isMarketPrice } = ticket
  // The unit is part of the label, and a missing value shows as 0.
  const row = (name: string, unit: string, value: Figure, digits?: number) => ({
    label: `${t(`tradeSheet.spot.confirmModal.${name}`)}(${unit})`,
    value: figure(value, { digits, missing: 0 }),
  })
  // Only a market price is formatted to the ticket's price digits; a limit price is passed on
  // without a digit count.
  return [
    row('orderPrice', currency, ticket.showPrice, isMarketPrice ? ticket.priceDigit : undefined),
    row('amount', displayName(ticket.name), ticket.amount, ticket.volumeMinDigit),
    row('total', currency, ticket.total, ticket.currencyDigit),
    {
      label: t('tradeSheet.spot.confirmModal.type'),
      value: t(isMarketPrice ? 'tradeSheet.spot.market' : 'tradeSheet.spot.limit'),
    },
  ]
}

function useConfirm() {
  const { t } = useTranslation()
  const ticket = currentTicket()
  const isLong = SpotPanel.isBuy

  return {
    isLong,
    pair: pairName(ticket),
    rows: ticket ? rowsOf(t, ticket) : [],
    prepareOrder() {
      logEvent('spotTradeConfirmation')
      // The ticket takes over the side shown on this page before the order is built from it.
      ticket?.changeDirect(isLong)
      return ticket && orderOf(ticket)
    },
  }
}

export const SpotOrderConfirm = observer(() => {
  const { pair, isLong, rows, prepareOrder } = useConfirm()
  // The labels serve as keys, so each row needs a different one.
  return (
    <ConfirmPage kind="spot" pair={pair} isBuy={isLong} prepareOrder={prepareOrder}>
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
