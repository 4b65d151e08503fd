import { runInAction } from 'mobx'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { LIMIT_TICKET, MARKET_TICKET, PRICE_FIELD, TOTAL_FIELD } from '@/models/spot/ticket/ticketTypes'
import { cappedText } from '../../shared/form/cappedText'
import { enteredSize } from '../../shared/form/enteredSize'

/** Writes the user's entries into a ticket. The size is the amount or the total, whichever the user types. */
export class OrderEntry {
  constructor(private readonly ticket: Ticket) {}

  /** Returns the text that the field keeps. */
  enterPrice(typed: string) {
    const { ticket } = this
    const text = cappedText(typed, ticket.priceDigit, ticket.range.priceMax || undefined)
    if (text === undefined) return undefined
    runInAction(() => {
      // While this is the active field, the ticket puts no market price into it when it is empty.
      ticket.changeActiveType(PRICE_FIELD)
      ticket.changePrice(decimalOf(text))
      this.follow()
    })
    return text
  }

  /** Returns the text that the field keeps. */
  enterSize(typed: string) {
    const { volumeMinDigit, currencyDigit } = this.ticket
    const text = cappedText(typed, this.isByAmount ? volumeMinDigit : currencyDigit, this.largestSize)
    if (text === undefined) return undefined
    enteredSize.forget(this.ticket)
    runInAction(() => this.takeSize(text))
    return text
  }

  switchOrderType() {
    this.leave()
    this.ticket.changeOrderType(this.ticket.isMarketPrice ? LIMIT_TICKET : MARKET_TICKET)
  }

  switchUnit() {
    enteredSize.forget(this.ticket)
    this.ticket.setUnitType(this.isByAmount ? UNIT_TYPES.USDT : UNIT_TYPES.AMOUNT)
  }

  /** Fits the size to the order's price and to the balance, and recalculates the other figure. */
  follow() {
    enteredSize.fit(
      this.ticket,
      () => this.size,
      (entered) => this.takeSize(entered),
    )
  }

  /** The user has finished typing the price. */
  leave() {
    this.ticket.changeActiveType(TOTAL_FIELD)
  }

  private get isByAmount() {
    return this.ticket.unitType === UNIT_TYPES.AMOUNT
  }

  private get size() {
    return this.isByAmount ? this.ticket.amount : this.ticket.total
  }

  /** None without a price: every maximum would be 0. */
  private get largestSize() {
    const { range, showPrice } = this.ticket
    if (!(Number(showPrice) > 0)) return undefined
    return this.isByAmount ? range.amountMax : range.totalMax
  }

  private takeSize(wanted: Figure) {
    const { ticket } = this
    const size = math.min(decimalOf(wanted), this.largestSize ?? decimalOf(wanted))
    if (this.isByAmount) {
      ticket.changeAmount(size)
      ticket.changeTotalByCalc()
    } else {
      ticket.changeTotal(size)
      ticket.changeAmountByCalc()
    }
  }
}
