import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { MARKET } from '@/models/margin/ticket/TicketFields'
import { useTradeMode } from '../../shared/TradeMode'
import { currentTicket } from './useTicket'

/** Works a market order's figures out again at every quote, under the form and under the confirm page alike. */
export function useFollowMarket() {
  const mode = useTradeMode()
  useLayoutEffect(
    () =>
      reaction(
        () => {
          const { ticket, size } = currentTicket(mode)
          return ticket?.orderType === MARKET ? { size, price: ticket.price } : undefined
        },
        (quoted) => quoted?.size?.followPrice(),
        { fireImmediately: true },
      ),
    [mode],
  )
}
