import { action, makeObservable, observable, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { getIdentity } from '@/core/net/getIdentity'
import type { Req } from '@/core/net/Req'
import { plainText } from '@/core/numbers/decimalText'
import type { Figure } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { SPOT_LIMIT, SPOT_MARKET } from '@/core/trading/commodities'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { type Card, cardFigures } from '../../card'
import { reloadBalances } from '../account'
import type { Item } from '../Item'
import { floatByMinDigit } from './cutting'
import { AMOUNT_FIELD, LIMIT_TICKET, MARKET_TICKET, PRICE_FIELD, TOTAL_FIELD } from './TicketFigures'
import { TicketSteps } from './TicketSteps'

const slowest = 30

/** The order ticket of one pair. Of amount and total one is entered and the other follows the price. */
export class Modal extends TicketSteps {
  isUp: boolean | undefined = undefined
  rate: string | undefined = undefined
  init = false

  constructor(
    link: Item,
    private readonly req: Req,
  ) {
    super(link)
    runInAction(() => {
      this.activeType = TOTAL_FIELD
    })
    this.init = true
    makeObservable(this, {
      isUp: observable,
      rate: observable,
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
    })
  }

  /** Takes the pair's quote card. */
  update(quote?: Card) {
    if (quote?.symbol !== this.code) return
    Object.assign(this, cardFigures(quote, this.priceDigit, 'ROUND'))
    const isRefilled = this.activeType === TOTAL_FIELD && !(Number(this.targetPrice) > 0)
    if (isRefilled) this.changePrice(this.price)
    if (this.isMarketPrice || isRefilled) this.follow()
  }

  changeDirect(isBuy: boolean) {
    this.isBuy = isBuy
    this.updatePresicion()
  }

  /** Every switch starts the limit price from the last price again. */
  changeOrderType(type: number) {
    if (type !== MARKET_TICKET && type !== LIMIT_TICKET) return
    this.orderType = type
    this.changePrice(this.price)
    this.follow()
  }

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

  /** Selling for all that the balance is worth sells the balance itself, without a rest. */
  changeAmountByCalc() {
    const most = floatByMinDigit(this.range.totalMax, this.currencyDigit)
    const isAll = !this.isBuy && this.isAbove0(this.total) && Number(most) <= Number(this.total)
    this.changeAmount(isAll ? this.range.amountMax : this.calcAmount)
  }

  /** Buying all that the balance can pay for spends the balance itself. */
  changeTotalByCalc() {
    const most = floatByMinDigit(this.range.amountMax, this.volumeMinDigit)
    const isAll = this.isBuy && this.isAbove0(this.amount) && Number(most) <= Number(this.amount)
    this.changeTotal(isAll ? this.range.totalMax : this.calcTotal)
  }

  changeActiveType(type: number) {
    this.activeType = type
    if (this.init) this.updatePresicion()
  }

  switchActiveType() {
    const isIdle = this.isMarketPrice && this.activeType === PRICE_FIELD
    this.changeActiveType(isIdle ? TOTAL_FIELD : this.activeType)
  }

  changeSliderValue(value: Figure) {
    if (this.activeType === PRICE_FIELD) {
      this.changePrice(value)
      if (this.isBuy) this.changeAmountByCalc()
      else this.changeTotalByCalc()
    } else if (this.activeType === AMOUNT_FIELD) {
      this.changeAmount(value)
      this.changeTotalByCalc()
    } else if (this.activeType === TOTAL_FIELD) {
      this.changeTotal(value)
      this.changeAmountByCalc()
    }
  }

  /** The decimals of the active field. */
  get digit() {
    return [this.priceDigit, this.volumeMinDigit, this.currencyDigit][this.activeType] ?? 0
  }

  get sliderOptions() {
    const { priceMin, priceMax, amountMin, amountMax, totalMin, totalMax } = this.range
    const fields = [
      [priceMin, priceMax, this.targetPrice, this.pricePrecision],
      [amountMin, amountMax, this.amount, this.amountPrecision],
      [totalMin, totalMax, this.total, this.totalPrecision],
    ]
    const [minimum, maximum, value, step] = fields[this.activeType] ?? []
    const cut = (figure: Figure) =>
      figure === undefined ? undefined : Number(floatByMinDigit(figure, this.digit))
    const [minimumValue, maximumValue] = [cut(minimum), cut(maximum)]
    const isEmpty = !((maximumValue ?? 0) > (minimumValue ?? 0))
    return {
      minimumValue,
      maximumValue,
      value: cut(value),
      step,
      disabled: (Store.login && this.isBalanceZero) || isEmpty,
    }
  }

  /** Clears amount and total; side, order type, limit price and unit stay. */
  reset() {
    this.changeActiveType(TOTAL_FIELD)
    this.changeSliderValue(0)
  }

  clearAmountTotal() {
    this.changeTotal(0)
    this.reset()
  }

  /** Places the order and answers the server's message. Without a login nothing is sent and nothing answered. */
  async setOrder(): Promise<string | undefined> {
    if (!Store.login) return undefined
    const { crypto, currency, isBuy, isMarketPrice } = this
    const data = {
      identity: getIdentity(16),
      commodity: this.id,
      buy: isBuy,
      type: isMarketPrice ? SPOT_MARKET : SPOT_LIMIT,
      srcCurrency: isBuy ? currency : crypto,
      desCurrency: isBuy ? crypto : currency,
      price: isMarketPrice ? '0' : plainText(this.targetPrice),
      volume: floatByMinDigit(this.amount, this.volumeMinDigit),
      totalAmount: floatByMinDigit(this.total, this.currencyDigit),
      platform: 'app',
      chargeEagle: 0,
    }
    const request = { url: apiPaths.spot.open, type: 'POST', data, animate: true, timeout: slowest } as const
    const { message } = await this.req.connect({ ...request, answer: is.reply })
    reloadBalances()
    this.reset()
    return message
  }

  /** The entered figure stays and the other is worked out anew. */
  private follow() {
    if (this.unitType === UNIT_TYPES.AMOUNT || this.activeType === AMOUNT_FIELD) this.changeTotalByCalc()
    else if (this.activeType === TOTAL_FIELD) this.changeAmountByCalc()
  }

  /** Without a price every maximum is 0, and anything would count as everything. */
  private isAbove0(entered: Figure) {
    return Number(this.showPrice) > 0 && Number(entered) > 0
  }
}
