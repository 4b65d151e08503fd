import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { HeldForm } from '@/components/press/HeldForm'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { poll } from '@/core/loading/poll'
import { account } from '@/models/margin/account'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { pairName } from '../../shared/pairName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { useTradeMode } from '../../shared/TradeMode'
import { useTradeKind } from '../../shared/tradeKinds'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { MarginOrderForm } from './MarginOrderForm'
import { MarginTradeConfirm } from './MarginTradeConfirm'
import { MarginTradeFooter } from './MarginTradeFooter'
import { OrderLeverageSheet } from './OrderLeverageSheet'
import { currentTicket, useTicket } from './useTicket'

const MarginTradeHeader = observer(() => {
  const { ticket } = useTicket()
  return <OrderHeader kind="margin" pair={pairName(ticket)} />
})

const MarginTradeLayout = observer(() => {
  const { ticket } = useTicket()
  const { sending } = useTradeKind('margin')
  return (
    <>
      <MarginTradeHeader />
      {/* What was typed belongs to one product. */}
      <HeldForm isHeld={sending.isAwaiting}>
        <MarginOrderForm key={ticket?.code} />
      </HeldForm>
      <MarginTradeFooter />
      <OrderLeverageSheet />
    </>
  )
})

/** Recalculates a market order's figures on every quote, for both the form and the confirm page. */
function useFollowMarket() {
  const mode = useTradeMode()
  useLayoutEffect(() => {
    const ends = [
      reaction(
        () => {
          const { ticket, size } = currentTicket(mode)
          return ticket?.orderType === MARKET ? { size, price: ticket.price } : undefined
        },
        (quoted) => quoted?.size?.followPrice(),
        { fireImmediately: true },
      ),
      // What was typed before the balance was known may be too much for it.
      reaction(
        () => account.isAvailableKnown,
        (isKnown) => isKnown && currentTicket(mode).size?.followPrice(),
      ),
    ]
    return () => {
      for (const end of ends) end()
    }
  }, [mode])
}

const minute = 60_000

/** An order takes its stop-loss from the user's settings, which another device may change meanwhile. */
function useFreshSettings() {
  const { user } = Core.Launcher.user
  const pollSettings = () => {
    if (!user) return
    // No order waits for the first answer, as it would after a `reload`.
    const { load } = user.settings
    return poll({ load, reload: load }, minute)
  }
  useWhileShown(pollSettings, { restartOn: user })
}

const heights = { form: 308, confirm: 330, settings: 460 }

/** The order sheet of margin products, for real and for simulated money. */
export const MarginTradeSheet = observer(() => {
  const mode = useTradeMode()
  useFollowMarket()
  useFreshSettings()
  return (
    <OrderSheet
      kind="margin"
      heights={heights}
      // A new configuration creates a new ticket, which has neither the user's figures nor their stop-loss.
      contract={() => currentTicket(mode).ticket}
      form={<MarginTradeLayout />}
      confirm={<MarginTradeConfirm />}
      settings={<TradeSettingsSheet />}
    />
  )
})
