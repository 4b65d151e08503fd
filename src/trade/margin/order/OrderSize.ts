import { cutPadded } from '@/core/numbers/cut'
import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { sum } from '@/models/margin/decimals'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { cappedText } from '../../shared/form/cappedText'
import { notionalOf } from '../marginTexts'

export const amountDigits = 4
/** How far a limit price may be from the market price, as factors. */
export const priceBand = { least: 0.8, most: 1.2 }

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
    return orderType === MARKET ? cutPadded(price, priceDigit) : targetPrice
  }

  /** Returns the text that the field keeps. */
  enterPrice(typed: string) {
    const { price, priceDigit } = this.ticket
    const text = cappedText(typed, priceDigit, decimalOf(price).times(priceBand.most))
    if (text === undefined) return undefined
    this.ticket.changePrice(text.replace(/\.$/, ''))
    this.followPrice()
    return text
  }

  /** Returns the text that the field keeps. */
  enterMargin(typed: string) {
    const text = cappedText(typed, this.usdtDigits, this.ticket.marginMaxLatest)
    if (text !== undefined) this.takeTotal(cutPadded(notionalOf(text, this.ticket.lever), this.usdtDigits))
    return text
  }

  /** The amount or the total, by the ticket's unit. */
  enterSize(typed: string) {
    if (this.ticket.unitType === UNIT_TYPES.AMOUNT) {
      const amount = cappedText(typed, amountDigits, quotient(this.maxTotal, this.orderPrice))
      if (amount !== undefined) this.takeAmount(amount)
    } else {
      const total = cappedText(typed, this.usdtDigits, this.maxTotal)
      if (total !== undefined) this.takeTotal(total)
    }
  }

  switchUnit() {
    const toAmount = this.ticket.unitType !== UNIT_TYPES.AMOUNT
    this.ticket.setUnitType(toAmount ? UNIT_TYPES.AMOUNT : UNIT_TYPES.USDT)
    const held = toAmount ? this.ticket.amount : this.ticket.inputTotal
    // A new ticket starts with a number. Only a string was typed by the user.
    if (typeof held === 'string') this.enterSize(held)
  }

  /** Keeps the total, as far as it still fits, and recalculates the margin. */
  changeLeverage(lever: string) {
    this.ticket.changeLever(lever)
    const { inputTotal } = this.ticket
    if (this.maxTotal.lt(decimalOf(inputTotal))) this.takeTotal(cutPadded(this.maxTotal, this.usdtDigits))
    else this.takeMarginOf(inputTotal)
  }

  /** Caps the user's entry again, and recalculates the other figures at the order's price. */
  followPrice() {
    const { unitType, amount, inputTotal, marginMaxLatest, lever } = this.ticket
    if (this.isByMargin) {
      const isTooLarge = decimalOf(this.marginOf(inputTotal)).gt(marginMaxLatest)
      this.takeTotal(isTooLarge ? cutPadded(notionalOf(marginMaxLatest, lever), this.usdtDigits) : inputTotal)
    } else if (unitType !== UNIT_TYPES.AMOUNT) this.enterSize(String(inputTotal))
    // With an empty price field the cap would be 0, which must not clear the user's amount.
    else if (decimalOf(this.orderPrice).isZero()) this.takeAmount(amount)
    else this.enterSize(String(amount))
  }

  private get usdtDigits() {
    return this.ticket.sysPriceCoinPrecision
  }

  /** The largest allowed total. Orders by margin skip this limit, so open trades may already exceed it. */
  private get maxTotal(): Decimal {
    const { code, config, balance, marginMax, lever } = this.ticket
    const trades = [...this.engine.position.list, ...this.engine.order.list]
    const held = sum(trades, (trade) => (trade.code === code ? notionalOf(trade.margin, trade.lever) : 0))
    const least = math.min(
      config.maxHoldOne ?? 0,
      decimalOf(config.maxHoldAll).minus(held),
      notionalOf(balance, lever),
      notionalOf(marginMax, lever),
    )
    return math.max(least, 0)
  }

  private takeAmount(amount: number | string) {
    const total = decimalOf(amount).times(decimalOf(this.orderPrice))
    this.ticket.setAmount(amount)
    this.ticket.setInputTotal(cutPadded(total, this.usdtDigits))
    this.takeMarginOf(total)
  }

  private takeTotal(total: number | string) {
    this.ticket.setInputTotal(total)
    this.ticket.setAmount(cutPadded(quotient(total, this.orderPrice), amountDigits))
    this.takeMarginOf(total)
  }

  private takeMarginOf(total: Figure) {
    this.ticket.changeMargin(this.marginOf(total))
  }

  private marginOf(total: Figure) {
    return cutPadded(quotient(total, this.ticket.lever), this.usdtDigits)
  }
}
