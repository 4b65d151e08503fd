import { cutPadded } from '@/core/numbers/cut'
import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { sum } from '@/models/margin/decimals'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'
import { MARKET } from '@/models/margin/ticket/orderTypes'
import { cappedText } from '../../shared/form/cappedText'
import { enteredSize } from '../../shared/form/enteredSize'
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

  /** The size as the user enters it: the amount or the total. The other one follows the price. */
  get entered() {
    return this.isByAmount ? this.ticket.amount : this.ticket.inputTotal
  }

  /** Returns the text that the field keeps. */
  enterPrice(typed: string) {
    const { price, priceDigit } = this.ticket
    const isQuoted = Number(price) > 0
    const text = cappedText(typed, priceDigit, isQuoted ? decimalOf(price).times(priceBand.most) : undefined)
    if (text === undefined) return undefined
    this.ticket.changePrice(text.replace(/\.$/, ''))
    this.followPrice()
    return text
  }

  /** Returns the text that the field keeps. */
  enterMargin(typed: string) {
    const text = cappedText(typed, this.usdtDigits, this.ticket.marginMaxLatest)
    if (text === undefined) return undefined
    enteredSize.forget(this.ticket)
    this.takeTotal(cutPadded(notionalOf(text, this.ticket.lever), this.usdtDigits))
    return text
  }

  /** The amount or the total, by the ticket's unit. */
  enterSize(typed: string) {
    enteredSize.forget(this.ticket)
    this.takeSize(cappedText(typed, this.sizeDigits, this.largestSize))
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
    enteredSize.forget(this.ticket)
    this.ticket.changeLever(lever)
    const { inputTotal } = this.ticket
    if (this.maxTotal.lt(decimalOf(inputTotal))) this.takeTotal(cutPadded(this.maxTotal, this.usdtDigits))
    else this.takeMarginOf(inputTotal)
  }

  /** Fits the user's entry to the order's price and to the account, and recalculates the other figures. */
  followPrice() {
    enteredSize.fit(
      this.ticket,
      () => this.entered,
      (entered) => this.takeSize(cappedText(String(entered), this.sizeDigits, this.largestSize)),
    )
  }

  private get isByAmount() {
    return !this.isByMargin && this.ticket.unitType === UNIT_TYPES.AMOUNT
  }

  private get sizeDigits() {
    return this.isByAmount ? amountDigits : this.usdtDigits
  }

  private get largestSize() {
    const { marginMaxLatest, lever } = this.ticket
    if (this.isByMargin) return notionalOf(marginMaxLatest, lever)
    if (!this.isByAmount) return this.maxTotal
    // Without a price no amount is too large yet.
    const price = decimalOf(this.orderPrice)
    return price.isZero() ? undefined : this.maxTotal.div(price)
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

  private takeSize(text?: string) {
    if (text === undefined) return
    if (this.isByAmount) this.takeAmount(text)
    else this.takeTotal(text)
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
