/*
 * Keeps price, amount and total of an order in step with each other, with the balance and with the
 * live price. Quotes come in through `update` and entries through the `change…` methods, which cut
 * a figure to its decimals and store it. The `…ByCalc` methods then derive the other figure from
 * the stored one, so they have to run after it is set. The helper modules for figures and steps
 * are handed the ticket itself and read its getters. `setOrder` sends the result and clears the
 * quantities.
 */
import { action, computed, makeObservable, observable } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { plainText } from '@/core/numbers/decimalText'
import type { Figure } from '@/core/numbers/math'
import { getPricePrecisionRange } from '@/core/numbers/steps'
import { Store } from '@/core/Store'
import { coinDigits } from '@/core/trading/coinDigits'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { type Card, cardFigures } from '../../card'
import { balanceOf, reloadBalances } from '../account'
import type { Item, PairConfig } from '../Item'
import { amountDigits, floatByMinDigit } from './cutting'
import { amountFor, rangeOf, sliderOptionsOf, totalFor } from './figures'
import { orderFields } from './orderFields'
import { decimalSteps, stepAfter } from './stepLists'
import * as steps from './steps'
import { AMOUNT_FIELD, LIMIT_TICKET, MARKET_TICKET, PRICE_FIELD, TOTAL_FIELD } from './ticketTypes'

const orderTimeout = 30

/** The order ticket of one pair. The user enters the amount or the total, and the other one follows the price. */
export class Modal {
  readonly config: PairConfig
  readonly type: string
  readonly id: string
  /**
   * The product code. `code` is the socket code, which quotes are matched with.
   */
  readonly code: string
  readonly name: string
  /** The base coin and the quote coin. */
  readonly crypto: string
  readonly currency: string
  readonly priceDigit: number
  /**
   * Plain text without an exponent, since the number of decimals is taken from it; "0" if the pair
   * has none.
   */
  readonly volumeMin: string
  readonly volumeMinDigit: number
  readonly hasMarket: boolean
  /**
   * The largest total for a guest, who has no balance to limit it. At a price of 200 it allows an
   * amount of 50000.
   */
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
  /**
   * The field that slider and steps act on. It also helps to decide which figure is kept when the
   * price moves.
   */
  activeType = TOTAL_FIELD
  /**
   * Undefined, like the rate, until the first quote of the pair.
   */
  isUp: boolean | undefined = undefined
  rate: string | undefined = undefined
  init = false

  /**
   * Starting values, which stay when a step setter is given undefined.
   */
  pricePrecision: Figure = 0.01
  amountPrecision: Figure = 0.1
  totalPrecision: Figure = 0.01
  readonly priceDigitPrecisionList: string[]
  readonly amountDigitPrecisionList: string[]
  readonly totalDigitPrecisionList: string[]

  constructor(
    readonly link: Item,
    private readonly req: Req,
  ) {
    const { config } = link
    this.config = config
    this.type = config.type ?? 'CH'
    this.id = config.code
    this.code = config.contractCode
    this.name = config.name ?? ''
    this.crypto = config.baseCurrency ?? ''
    this.currency = config.currency ?? ''
    // Just a missing value becomes 2; a configured 0 stays and means whole prices.
    this.priceDigit = config.priceDigit ?? 2
    this.volumeMin = plainText(config.volumeMin) ?? '0'
    this.volumeMinDigit = amountDigits(this.volumeMin)
    // Matches anywhere in the name and in either case; a pair without an exchange takes market
    // orders.
    this.hasMarket = !/gate/i.test(config.exchange ?? '')
    this.orderType = this.hasMarket ? MARKET_TICKET : LIMIT_TICKET
    this.priceDigitPrecisionList = decimalSteps(this.priceDigit)
    this.amountDigitPrecisionList = decimalSteps(this.volumeMinDigit)
    this.totalDigitPrecisionList = decimalSteps(this.currencyDigit)
    // The getters used here pass the unfinished ticket to the step helpers, so decimals and step
    // lists have to be set before.
    this.setPricePrecision(this.priceMaxPrecision)
    this.setAmountPrecision(this.moneies.cryptoMaxPrecision)
    this.setTotalPrecision(this.moneies.currencyMaxPrecision)
    this.init = true
    // Of the getters, `range` alone is cached, and that while something observes it; the others
    // are calculated at each read. `follow` needs no entry, since it runs inside the actions that
    // call it.
    makeObservable(this, {
      orderType: observable,
      isBuy: observable,
      price: observable,
      targetPrice: observable,
      amount: observable,
      total: observable,
      unitType: observable,
      activeType: observable,
      pricePrecision: observable,
      amountPrecision: observable,
      totalPrecision: observable,
      isUp: observable,
      rate: observable,
      range: computed,
      setPricePrecision: action,
      setAmountPrecision: action,
      setTotalPrecision: action,
      update: action,
      changeDirect: action,
      changeOrderType: action,
      changePrice: action,
      changeAmount: action,
      changeTotal: action,
      changeAmountByCalc: action,
      changeTotalByCalc: action,
      setUnitType: action,
      changeActiveType: action,
      changeSliderValue: action,
      reset: action,
      clearAmountTotal: action,
      renewed: action,
    })
  }

  // Balances and figures

  get currencyDigit() {
    return coinDigits(this.currency)
  }

  get cryptoDigit() {
    return coinDigits(this.crypto)
  }

  get isMarketPrice() {
    return this.orderType === MARKET_TICKET
  }

  /** The price that all figures are calculated with. */
  get showPrice() {
    return this.isMarketPrice ? this.price : this.targetPrice
  }

  /** The balance of the coin that the order spends; 0 also while it is unknown. */
  get money() {
    return balanceOf(this.isBuy ? this.currency : this.crypto) ?? 0
  }

  /**
   * Tells an empty balance from one that hasn't loaded: `money` is 0 in both cases. A guest's 0
   * counts as known.
   */
  get isMoneyKnown() {
    return balanceOf(this.isBuy ? this.currency : this.crypto) !== undefined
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

  /**
   * Judges the cut balance, so a remainder too small to be shown counts as nothing: 0.009 with two
   * decimals is 0.
   */
  get isBalanceZero() {
    return Number(this.balance) === 0
  }

  get calcAmount() {
    return amountFor(this, this.total)
  }

  get calcTotal() {
    return totalFor(this, this.amount)
  }

  /**
   * The price matters for a purchase alone: 1000 at a price of 500 buys 2, while a sale is limited
   * by the balance as it is.
   */
  get calcMaxAmount() {
    return this.isBuy ? amountFor(this, this.money) : this.money
  }

  get calcMaxTotal() {
    return this.isBuy ? this.money : totalFor(this, this.money)
  }

  get range() {
    return rangeOf(this)
  }

  // The form

  /** Takes the pair's quote card. */
  update(quote?: Card) {
    // Without a card, or with another pair's, nothing changes.
    if (quote?.symbol !== this.code) return
    // Writes the card's figures straight into the fields of the same names. It has to come first,
    // because the lines below use the new price.
    Object.assign(this, cardFigures(quote, this.priceDigit, 'ROUND'))
    // Fills an empty limit price while the total is the active field. An entered price stays, and
    // so does an empty one while another field is active.
    const isRefilled = this.activeType === TOTAL_FIELD && !(Number(this.targetPrice) > 0)
    if (isRefilled) this.changePrice(this.price)
    // The figures of a limit ticket depend on its own price, so a new last price leaves them
    // alone.
    if (this.isMarketPrice || isRefilled) this.follow()
  }

  /**
   * Amount and total stay as they are, although `money` and `range` now refer to the other coin. A
   * caller that wants them to match calls one of the `…ByCalc` methods.
   */
  changeDirect(isBuy: boolean) {
    this.isBuy = isBuy
    this.updatePresicion()
  }

  /** Every switch starts the limit price from the last price again. */
  changeOrderType(type: number) {
    if (type !== MARKET_TICKET && type !== LIMIT_TICKET) return
    this.orderType = type
    // Has to precede `follow`, which calculates a limit ticket with this price.
    this.changePrice(this.price)
    this.follow()
  }

  /**
   * Stores the price and recalculates nothing. Empty and negative input becomes 0.
   */
  changePrice(value: Figure) {
    this.targetPrice = floatByMinDigit(value, this.priceDigit)
  }

  changeAmount(value: Figure) {
    this.amount = floatByMinDigit(value, this.volumeMinDigit)
  }

  changeTotal(value: Figure) {
    this.total = floatByMinDigit(value, this.currencyDigit)
  }

  setUnitType(unitType: number) {
    this.unitType = unitType
  }

  /** A sale for the balance's full value sells the whole balance, so that no dust is left. */
  changeAmountByCalc() {
    // The maximum is cut like the entered total. If the balance is worth 300.129, the user can
    // enter 300.12 at most; compared with the uncut value this wouldn't count as everything, and a
    // remainder would stay unsold.
    const most = floatByMinDigit(this.range.totalMax, this.currencyDigit)
    const isAll = !this.isBuy && this.isAbove0(this.total) && Number(most) <= Number(this.total)
    this.changeAmount(isAll ? this.range.amountMax : this.calcAmount)
  }

  /** A purchase of the largest possible amount spends the whole balance. */
  changeTotalByCalc() {
    // With 1000.12 at a price of 300 the largest amount is 3.3337, which multiplies to 1000.11.
    // Taking the largest total instead spends the last 0.01 too.
    const most = floatByMinDigit(this.range.amountMax, this.volumeMinDigit)
    const isAll = this.isBuy && this.isAbove0(this.amount) && Number(most) <= Number(this.amount)
    this.changeTotal(isAll ? this.range.totalMax : this.calcTotal)
  }

  changeActiveType(type: number) {
    this.activeType = type
    if (this.init) this.updatePresicion()
  }

  switchActiveType() {
    // A market ticket has no limit price to edit, so the price field gives way to the total.
    // Otherwise the field stays, and the call just checks its step again.
    const isIdle = this.isMarketPrice && this.activeType === PRICE_FIELD
    this.changeActiveType(isIdle ? TOTAL_FIELD : this.activeType)
  }

  changeSliderValue(value: Figure) {
    if (this.activeType === PRICE_FIELD) {
      this.changePrice(value)
      // At a new price a purchase keeps its total and a sale its amount. A purchase for 100 goes
      // from 0.2 to 0.25 when the price is moved from 500 to 400.
      if (this.isBuy) this.changeAmountByCalc()
      else this.changeTotalByCalc()
    } else if (this.activeType === AMOUNT_FIELD) {
      // The entry is stored first, because the calculation reads the field and takes no argument.
      this.changeAmount(value)
      this.changeTotalByCalc()
    } else if (this.activeType === TOTAL_FIELD) {
      this.changeTotal(value)
      this.changeAmountByCalc()
    }
  }

  /** The decimals of the active field. */
  get digit() {
    // The order of the list has to match the values of the field constants. Any other value gives
    // 0 decimals.
    return [this.priceDigit, this.volumeMinDigit, this.currencyDigit][this.activeType] ?? 0
  }

  get sliderOptions() {
    return sliderOptionsOf(this)
  }

  /** Clears amount and total; side, order type, limit price and unit stay. */
  reset() {
    // The total has to be active first, so that the 0 goes there and the amount is derived from
    // it. `isAbove0` keeps that 0 from counting as a sale of everything.
    this.changeActiveType(TOTAL_FIELD)
    this.changeSliderValue(0)
  }

  clearAmountTotal() {
    this.changeTotal(0)
    this.reset()
  }

  /** A new ticket at the same market price, with none of this one's figures. */
  renewed() {
    // Side, order type, unit and steps start afresh. The limit price is 0 until the next quote
    // fills it.
    const { price, isUp, rate } = this
    return Object.assign(new Modal(this.link, this.req), { price, isUp, rate })
  }

  /** Places the order and resolves with the server's message. Without a login nothing is sent. */
  async setOrder(): Promise<string | undefined> {
    if (!Store.login) return undefined
    const data = orderFields(this)
    const request = {
      url: apiPaths.spot.open,
      type: 'POST',
      data,
      animate: true,
      timeout: orderTimeout,
    } as const
    // A rejection passes to the caller from here, so after a failed order the balances aren't
    // reloaded and the entered figures stay for another try.
    const { message } = await this.req.connect({ ...request, answer: is.reply })
    // Not awaited: the ticket is cleared and the message returned without waiting for the new
    // balances.
    reloadBalances()
    this.reset()
    return message
  }

  // The steps of stepper and slider: for each field a list of all, and a range of one coarse and one fine step

  get moneies() {
    return steps.balancesWithSteps(this)
  }

  get priceMaxPrecision() {
    return steps.coarsestPrice(this)
  }

  get pricePrecisionList() {
    return steps.priceList(this)
  }

  get amountPrecisionList() {
    return steps.amountList(this)
  }

  get totalPrecisionList() {
    return steps.totalList(this)
  }

  /**
   * Undefined keeps the present step, which covers a lookup in a list or range that finds nothing.
   */
  setPricePrecision(step?: Figure) {
    this.pricePrecision = step ?? this.pricePrecision
  }

  setAmountPrecision(step?: Figure) {
    this.amountPrecision = step ?? this.amountPrecision
  }

  setTotalPrecision(step?: Figure) {
    this.totalPrecision = step ?? this.totalPrecision
  }

  switchPricePrecision() {
    // Goes one step finer, and from the finest back to the coarsest: 10, 1, 0.1, 10.
    this.setPricePrecision(stepAfter(this.pricePrecisionList, this.pricePrecision))
  }

  switchAmountPrecision() {
    this.setAmountPrecision(stepAfter(this.amountPrecisionList, this.amountPrecision))
  }

  switchTotalPrecision() {
    this.setTotalPrecision(stepAfter(this.totalPrecisionList, this.totalPrecision))
  }

  /** Makes the active field's step finer when it is coarser than the field's figures. */
  updatePresicion() {
    if (this.activeType === PRICE_FIELD) {
      const most = this.priceMaxPrecision
      // A step that is fine enough stays as chosen. At a price of 4.5 a step of 10 becomes 1,
      // while 0.1 is kept.
      if (steps.isCoarser(this.pricePrecisionList, this.pricePrecision, most)) this.setPricePrecision(most)
    } else if (this.activeType === AMOUNT_FIELD) {
      const most = steps.coarsestAmount(this)
      if (steps.isCoarser(this.amountPrecisionList, this.amountPrecision, most)) this.setAmountPrecision(most)
    } else if (this.activeType === TOTAL_FIELD) {
      const most = steps.coarsestTotal(this)
      if (steps.isCoarser(this.totalPrecisionList, this.totalPrecision, most)) this.setTotalPrecision(most)
    }
  }

  get precisionRangePrice() {
    return getPricePrecisionRange(this.range.priceMin, this.range.priceMax, this.priceDigit)
  }

  get precisionRangeAmount() {
    return steps.rangeUpTo(this, this.range.amountMax, this.volumeMinDigit)
  }

  get precisionRangeTotal() {
    return steps.rangeUpTo(this, this.range.totalMax, this.cryptoDigit)
  }

  get precisionPriceIndex() {
    return steps.indexIn(this.precisionRangePrice, this.pricePrecision)
  }

  get precisionAmountIndex() {
    return steps.indexIn(this.precisionRangeAmount, this.amountPrecision)
  }

  get precisionTotalIndex() {
    return steps.indexIn(this.precisionRangeTotal, this.totalPrecision)
  }

  /**
   * The default is worked out at each call: the entry of the current range at the index of the
   * present step.
   */
  changePricePrecision(step: Figure = this.precisionRangePrice[this.precisionPriceIndex]) {
    this.setPricePrecision(step)
  }

  changeAmountPrecision(step: Figure = this.precisionRangeAmount[this.precisionAmountIndex]) {
    this.setAmountPrecision(step)
  }

  changeTotalPrecision(step: Figure = this.precisionRangeTotal[this.precisionTotalIndex]) {
    this.setTotalPrecision(step)
  }

  nextPricePresision() {
    // The range has two entries, so the remainder switches between index 0 and 1.
    this.changePricePrecision(this.precisionRangePrice[(this.precisionPriceIndex + 1) % 2])
  }

  nextAmountPresision() {
    this.changeAmountPrecision(this.precisionRangeAmount[(this.precisionAmountIndex + 1) % 2])
  }

  nextTotalPresision() {
    this.changeTotalPrecision(this.precisionRangeTotal[(this.precisionTotalIndex + 1) % 2])
  }

  /** Keeps the entered figure and recalculates the other. */
  private follow() {
    // The amount is kept if the form is set to amounts or the amount is the active field; this
    // comes before the active total. With the price field active and the form set to totals,
    // neither figure changes.
    if (this.unitType === UNIT_TYPES.AMOUNT || this.activeType === AMOUNT_FIELD) this.changeTotalByCalc()
    else if (this.activeType === TOTAL_FIELD) this.changeAmountByCalc()
  }

  /** Without a price every maximum is 0, and any figure would count as the whole balance. */
  private isAbove0(entered: Figure) {
    // The entry has to be above 0 as well: with an empty balance the maximum is 0, and an empty
    // field would equal it.
    return Number(this.showPrice) > 0 && Number(entered) > 0
  }
}
