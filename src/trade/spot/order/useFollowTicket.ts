import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { currentTicket } from './currentTicket'
import { OrderEntry } from './OrderEntry'

function terms() {
  const ticket = currentTicket()
  return { ticket, isBuy: SpotPanel.isBuy, price: ticket?.showPrice, balance: ticket?.money }
}

/** Keeps the ticket on the panel's side and its figures right at every price, under form and confirm page alike. */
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
