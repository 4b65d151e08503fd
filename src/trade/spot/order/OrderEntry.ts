import { runInAction } from 'mobx'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { LIMIT_TICKET, MARKET_TICKET, PRICE_FIELD, TOTAL_FIELD } from '@/models/spot/ticket/TicketFigures'
import { cappedText } from '../../shared/form/cappedText'

/** Writes the user's entries into a ticket. The size is the amount or the total, whichever the user types. */
export class OrderEntry {
  /** While a price is typed: the size before its first digit, and what the last digit left of it. */
  private pricing?: { wanted: Figure; left: Figure }

  constructor(private readonly ticket: Ticket) {}

  /** Answers the text that the field keeps. */
  enterPrice(typed: string) {
    const { ticket, pricing } = this
    const text = cappedText(typed, ticket.priceDigit, ticket.range.priceMax)
    if (text === undefined) return undefined
    // On the way to 250 the price is 2, at which the balance is worth little: that must not cost the user the size.
    const wanted = pricing && pricing.left === this.size ? pricing.wanted : this.size
    runInAction(() => {
      // While this is the active field, the ticket puts no market price into it when it is empty.
      ticket.changeActiveType(PRICE_FIELD)
      ticket.changePrice(decimalOf(text))
      this.takeSize(wanted)
    })
    this.pricing = { wanted, left: this.size }
    return text
  }

  /** Answers the text that the field keeps. */
  enterSize(typed: string) {
    const { volumeMinDigit, currencyDigit } = this.ticket
    const text = cappedText(typed, this.isByAmount ? volumeMinDigit : currencyDigit, this.largestSize)
    this.pricing = undefined
    if (text !== undefined) runInAction(() => this.takeSize(text))
    return text
  }

  switchOrderType() {
    this.leave()
    this.ticket.changeOrderType(this.ticket.isMarketPrice ? LIMIT_TICKET : MARKET_TICKET)
  }

  switchUnit() {
    this.pricing = undefined
    this.ticket.setUnitType(this.isByAmount ? UNIT_TYPES.USDT : UNIT_TYPES.AMOUNT)
  }

  /** The size passes its cap again, and the other figure follows from it at the order's price. */
  follow() {
    this.takeSize(this.size)
  }

  /** The user has done with the price. */
  leave() {
    this.pricing = undefined
    this.ticket.changeActiveType(TOTAL_FIELD)
  }

  private get isByAmount() {
    return this.ticket.unitType === UNIT_TYPES.AMOUNT
  }

  private get size() {
    return this.isByAmount ? this.ticket.amount : this.ticket.total
  }

  private get largestSize() {
    return this.isByAmount ? this.ticket.range.amountMax : this.ticket.range.totalMax
  }

  private takeSize(wanted: Figure) {
    const { ticket } = this
    // Without a price there is room for nothing, so the cap waits for one.
    const hasPrice = Number(ticket.showPrice) > 0
    const size = hasPrice ? math.min(decimalOf(wanted), this.largestSize) : decimalOf(wanted)
    if (this.isByAmount) {
      ticket.changeAmount(size)
      ticket.changeTotalByCalc()
    } else {
      ticket.changeTotal(size)
      ticket.changeAmountByCalc()
    }
  }
}
