import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { currentTicket } from './currentTicket'
import { OrderEntry } from './OrderEntry'

function terms() {
  const ticket = currentTicket()
  return { ticket, isBuy: SpotPanel.isBuy, price: ticket?.showPrice, balance: ticket?.money }
}

/** Keeps the ticket's side and figures up to date on every price, for both the form and the confirm page. */
export function useFollowTicket() {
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
