import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { account } from '@/models/margin/account'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { useTradeMode } from '../../shared/TradeMode'
import { currentTicket } from './useTicket'

/** Recalculates a market order's figures on every quote, for both the form and the confirm page. */
export function useFollowMarket() {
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
