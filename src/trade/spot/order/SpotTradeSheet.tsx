import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { HeldForm } from '@/components/press/HeldForm'
import { pairName } from '../../shared/pairName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { useTradeKind } from '../../shared/tradeKinds'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { currentTicket } from './currentTicket'
import { OrderEntry } from './OrderEntry'
import { SpotOrderConfirm } from './SpotOrderConfirm'
import { SpotOrderForm } from './SpotOrderForm'
import { SpotTradeFooter } from './SpotTradeFooter'

const SpotTradeHeader = observer(() => <OrderHeader kind="spot" pair={pairName(currentTicket())} />)

const SpotTradeLayout = observer(() => {
  const ticket = currentTicket()
  const { sending } = useTradeKind('spot')
  return (
    <>
      <SpotTradeHeader />
      {/* What was typed belongs to one pair. */}
      <HeldForm isHeld={sending.isAwaiting}>
        <SpotOrderForm key={ticket?.code} />
      </HeldForm>
      <SpotTradeFooter />
    </>
  )
})

function terms() {
  const ticket = currentTicket()
  return { ticket, isBuy: SpotPanel.isBuy, price: ticket?.showPrice, balance: ticket?.money }
}

/** Keeps the ticket's side and figures up to date on every price, for both the form and the confirm page. */
function useFollowTicket() {
  useLayoutEffect(
    () =>
      reaction(
        terms,
        ({ ticket, isBuy }) => {
          if (!ticket) return
          if (ticket.isBuy !== isBuy) ticket.changeDirect(isBuy)
          new OrderEntry(ticket).follow()
        },
        { fireImmediately: true },
      ),
    [],
  )
}

const heights = { form: 275, confirm: 300, settings: 224 }

/** The order sheet of spot pairs. */
export function SpotTradeSheet() {
  useFollowTicket()
  return (
    <OrderSheet
      kind="spot"
      heights={heights}
      // A new configuration creates a new ticket, without the user's figures.
      contract={currentTicket}
      form={<SpotTradeLayout />}
      confirm={<SpotOrderConfirm />}
      settings={<TradeSettingsSheet />}
    />
  )
}
