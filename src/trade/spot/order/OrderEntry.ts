import { runInAction } from 'mobx'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { LIMIT_TICKET, MARKET_TICKET, PRICE_FIELD, TOTAL_FIELD } from '@/models/spot/ticket/ticketTypes'
import { cappedText } from '../../shared/form/cappedText'

/** Writes the user's entries into a ticket. The size is the amount or the total, whichever the user types. */
export class OrderEntry {
  /** While a price is typed: the size before typing began, and the size after the latest cap. */
  private pricing?: { wanted: Figure; left: Figure }

  constructor(private readonly ticket: Ticket) {}

  /** Returns the text that the field keeps. */
  enterPrice(typed: string) {
    const { ticket, pricing } = this
    const text = cappedText(typed, ticket.priceDigit, ticket.range.priceMax)
    if (text === undefined) return undefined
    // While typing 250 the price is briefly 2, which lowers the cap. That must not shrink the user's size.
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

  /** Returns the text that the field keeps. */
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

  /** Caps the size again, and recalculates the other figure at the order's price. */
  follow() {
    this.takeSize(this.size)
  }

  /** The user has finished typing the price. */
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
    // Without a price the cap would be 0, so it is applied only once there is one.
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
