import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { useTradeMode } from '../../shared/TradeMode'
import { currentTicket } from './useTicket'

/** Recalculates a market order's figures on every quote, for both the form and the confirm page. */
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
