import { numRoundToStr } from '@/core/numbers/format'
import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { sum } from '@/models/margin/decimals'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/TicketFields'
import { cappedText } from '../../shared/form/cappedText'
import { worthOf } from '../marginTexts'

export const amountDigits = 4
/** How far a limit price may lie from the market's, as factors. */
export const priceBand = { least: 0.8, most: 1.2 }

const cutText = (value: Figure, digits: number) => numRoundToStr(value, '0', digits)
const quotient = (value: Figure, by: Figure) =>
  decimalOf(by).isZero() ? decimalOf(0) : decimalOf(value).div(decimalOf(by))

/** Keeps a ticket's margin, total and amount in step with each other, and within the limits of product and account. */
export class OrderSize {
  constructor(
    private readonly ticket: Ticket,
    private readonly engine: MarginEngine,
    /** Whether the user types the margin, rather than the amount or the total. */
    private readonly isByMargin: boolean,
  ) {}

  get orderPrice() {
    const { orderType, price, targetPrice, priceDigit } = this.ticket
    return orderType === MARKET ? cutText(price, priceDigit) : targetPrice
  }

  /** Answers the text that the field keeps. */
  enterPrice(typed: string) {
    const { price, priceDigit } = this.ticket
    const text = cappedText(typed, priceDigit, decimalOf(price).times(priceBand.most))
    if (text === undefined) return undefined
    this.ticket.changePrice(text.replace(/\.$/, ''))
    this.followPrice()
    return text
  }

  /** Answers the text that the field keeps. */
  enterMargin(typed: string) {
    const text = cappedText(typed, this.usdtDigits, this.ticket.marginMaxLatest)
    if (text !== undefined) this.takeTotal(cutText(worthOf(text, this.ticket.lever), this.usdtDigits))
    return text
  }

  /** The amount or the total, by the ticket's unit. */
  enterSize(typed: string) {
    if (this.ticket.unitType === UNIT_TYPES.AMOUNT) {
      const amount = cappedText(typed, amountDigits, quotient(this.room, this.orderPrice))
      if (amount !== undefined) this.takeAmount(amount)
    } else {
      const total = cappedText(typed, this.usdtDigits, this.room)
      if (total !== undefined) this.takeTotal(total)
    }
  }

  switchUnit() {
    const toAmount = this.ticket.unitType !== UNIT_TYPES.AMOUNT
    this.ticket.setUnitType(toAmount ? UNIT_TYPES.AMOUNT : UNIT_TYPES.USDT)
    const held = toAmount ? this.ticket.amount : this.ticket.inputTotal
    // A number is what a new ticket starts with, and no entry of the user's.
    if (typeof held === 'string') this.enterSize(held)
  }

  /** The total stays, as far as it still fits, and the margin moves. */
  changeLeverage(lever: string) {
    this.ticket.changeLever(lever)
    const { inputTotal } = this.ticket
    if (this.room.lt(decimalOf(inputTotal))) this.takeTotal(cutText(this.room, this.usdtDigits))
    else this.takeMarginOf(inputTotal)
  }

  /** The figure that the user chose passes its cap again, and the others follow from it at the order's price. */
  followPrice() {
    const { unitType, amount, inputTotal, marginMaxLatest, lever } = this.ticket
    if (this.isByMargin) {
      const isTooLarge = decimalOf(this.marginOf(inputTotal)).gt(marginMaxLatest)
      this.takeTotal(isTooLarge ? cutText(worthOf(marginMaxLatest, lever), this.usdtDigits) : inputTotal)
    } else if (unitType !== UNIT_TYPES.AMOUNT) this.enterSize(String(inputTotal))
    // An emptied price field leaves room for nothing, but must not cost the user the amount.
    else if (decimalOf(this.orderPrice).isZero()) this.takeAmount(amount)
    else this.enterSize(String(amount))
  }

  private get usdtDigits() {
    return this.ticket.sysPriceCoinPrecision
  }

  /** The largest total. A typed margin knows no such limit, so more than the product allows may be held already. */
  private get room(): Decimal {
    const { code, config, balance, marginMax, lever } = this.ticket
    const trades = [...this.engine.position.list, ...this.engine.order.list]
    const held = sum(trades, (trade) => (trade.code === code ? worthOf(trade.margin, trade.lever) : 0))
    const least = math.min(
      config.maxHoldOne ?? 0,
      decimalOf(config.maxHoldAll).minus(held),
      worthOf(balance, lever),
      worthOf(marginMax, lever),
    )
    return math.max(least, 0)
  }

  private takeAmount(amount: number | string) {
    const total = decimalOf(amount).times(decimalOf(this.orderPrice))
    this.ticket.setAmount(amount)
    this.ticket.setInputTotal(cutText(total, this.usdtDigits))
    this.takeMarginOf(total)
  }

  private takeTotal(total: number | string) {
    this.ticket.setInputTotal(total)
    this.ticket.setAmount(cutText(quotient(total, this.orderPrice), amountDigits))
    this.takeMarginOf(total)
  }

  private takeMarginOf(total: Figure) {
    this.ticket.changeMargin(this.marginOf(total))
  }

  private marginOf(total: Figure) {
    return cutText(quotient(total, this.ticket.lever), this.usdtDigits)
  }
}
