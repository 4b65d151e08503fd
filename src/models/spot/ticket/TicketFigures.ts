import { computed, makeObservable, observable } from 'mobx'
import { plainText } from '@/core/numbers/decimalText'
import { type Figure, math } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { coinDigits } from '@/core/trading/coinDigits'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { balanceOf } from '../account'
import type { Item, PairConfig } from '../Item'
import { amountDigits, floatByMinDigit } from './cutting'

/** The ticket's own count; requests count the other way round. */
export const MARKET_TICKET = 0
export const LIMIT_TICKET = 1
/** The fields of a ticket, as `activeType` names them. */
export const PRICE_FIELD = 0
export const AMOUNT_FIELD = 1
export const TOTAL_FIELD = 2

/** What the user has entered on the order form of one pair, and what follows from it, the price and the balances. */
export class TicketFigures {
  readonly config: PairConfig
  readonly type: string
  readonly id: string
  readonly code: string
  readonly name: string
  /** The base coin and the quote coin. */
  readonly crypto: string
  readonly currency: string
  readonly priceDigit: number
  readonly volumeMin: string
  readonly volumeMinDigit: number
  readonly hasMarket: boolean
  readonly TOTAL_MAX = 10000000
  orderType: number
  isBuy = true
  /** The last price, and the limit price. */
  price: Figure = 0
  targetPrice: Figure = 0
  /** In the base coin. */
  amount: Figure = 0
  /** In the quote coin. */
  total: Figure = 0
  /** Whether the form's one quantity field edits the amount or the total. */
  unitType: number = UNIT_TYPES.USDT
  activeType = -1

  constructor(readonly link: Item) {
    const { config } = link
    this.config = config
    this.type = config.type ?? 'CH'
    this.id = config.code
    this.code = config.contractCode
    this.name = config.name ?? ''
    this.crypto = config.baseCurrency ?? ''
    this.currency = config.currency ?? ''
    this.priceDigit = config.priceDigit ?? 2
    this.volumeMin = plainText(config.volumeMin) ?? '0'
    this.volumeMinDigit = amountDigits(this.volumeMin)
    this.hasMarket = !/gate/i.test(config.exchange ?? '')
    this.orderType = this.hasMarket ? MARKET_TICKET : LIMIT_TICKET
    makeObservable(this, {
      orderType: observable,
      isBuy: observable,
      price: observable,
      targetPrice: observable,
      amount: observable,
      total: observable,
      unitType: observable,
      activeType: observable,
      range: computed,
    })
  }

  get currencyDigit() {
    return coinDigits(this.currency)
  }

  get cryptoDigit() {
    return coinDigits(this.crypto)
  }

  get isMarketPrice() {
    return this.orderType === MARKET_TICKET
  }

  /** The price that everything is worked out with. */
  get showPrice() {
    return this.isMarketPrice ? this.price : this.targetPrice
  }

  /** What the order spends. */
  get money() {
    return balanceOf(this.isBuy ? this.currency : this.crypto)
  }

  get moneyType() {
    return (this.isBuy ? this.currency : this.crypto).toLowerCase()
  }

  get balanceDigit() {
    return this.isBuy ? this.currencyDigit : this.cryptoDigit
  }

  get balance() {
    return floatByMinDigit(this.money, this.balanceDigit)
  }

  get isBalanceZero() {
    return Number(this.balance) === 0
  }

  get calcAmount() {
    return this.amountFor(this.total)
  }

  get calcTotal() {
    return this.totalFor(this.amount)
  }

  get calcMaxAmount() {
    return this.isBuy ? this.amountFor(this.money) : this.money
  }

  get calcMaxTotal() {
    return this.isBuy ? this.money : this.totalFor(this.money)
  }

  /** What each field can hold. Who isn't signed in may try figures out. */
  get range() {
    const price = new math(this.price ?? 0)
    const shown = Number(this.showPrice)
    const guestAmount = shown > 0 ? this.TOTAL_MAX / shown : 0
    return {
      priceMin: price.times(0.9).toNumber(),
      priceMax: price.times(1.1).toNumber(),
      amountMin: 0,
      amountMax: Store.login ? Number(this.calcMaxAmount) : guestAmount,
      totalMin: 0,
      totalMax: Store.login ? Number(this.calcMaxTotal) : this.TOTAL_MAX,
    }
  }

  private amountFor(total: Figure) {
    const price = Number(this.showPrice)
    return price > 0 ? floatByMinDigit(new math(total ?? 0).div(price), this.volumeMinDigit) : 0
  }

  private totalFor(amount: Figure) {
    return floatByMinDigit(new math(this.showPrice ?? 0).times(amount ?? 0), this.currencyDigit)
  }
}
