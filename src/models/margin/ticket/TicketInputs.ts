import { action, computed, makeObservable } from 'mobx'
import type { Req } from '@/core/net/Req'
import { fullText, readNumber } from '@/core/numbers/decimalText'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { account } from '../account'
import { cut } from '../decimals'
import type { Item } from '../products/Item'
import type { Terms } from '../terms'
import { lossPrice, profitPrice } from '../triggerPrice'
import { LIMIT, MARKET, TicketFields } from './TicketFields'

type Input = number | string

/** "12." is on its way to "12.5". */
const isUnfinished = (value: Input) => {
  const text = String(value)
  return text.indexOf('.') === text.length - 1 && text !== ''
}

/** What the user types into the form, and the figures that follow from it. */
export class TicketInputs extends TicketFields {
  constructor(link: Item, req: Req, terms: Terms) {
    super(link, req, terms)
    makeObservable(this, {
      changeOrderType: action,
      changePrice: action,
      changeLever: action,
      changeMargin: action,
      calculate: action,
      sysPriceCoinPrecision: computed,
      chargeFormula: computed,
      chargeRate: computed,
      charge: computed,
      total: computed,
      marginMaxLatest: computed,
      balance: computed,
    })
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  /** The product's fee as it is now: it changes with the login. */
  get chargeFormula() {
    return this.chargeUnits[0]
  }

  get chargeRate() {
    return decimalOf(this.chargeUnits[1]).div(1000).toNumber()
  }

  /** The opening fee. */
  get charge() {
    const worth = decimalOf(this.margin).times(decimalOf(this.lever))
    return numRoundToStr(worth.times(this.chargeRate), '0', this.sysPriceCoinPrecision)
  }

  get total() {
    return decimalOf(this.charge).plus(this.margin).toNumber()
  }

  get marginMaxLatest() {
    return Math.min(this.marginMax, this.balance)
  }

  get balance() {
    return Store.login ? account.available : this.marginMax
  }

  /** A limit price starts at the market's. */
  changeOrderType(orderType: number) {
    if (orderType === this.orderType || ![MARKET, LIMIT].includes(orderType)) return
    this.orderType = orderType
    this.changePrice(this.price)
  }

  /** This and the next two say whether what is kept differs from what was given. */
  changePrice(value: Input) {
    if (isUnfinished(value) || readNumber(value) < 0) return false
    this.targetPrice = this.floatByMinDigit(value, this.priceDigit)
    return this.targetPrice !== value
  }

  changeLever(value: Input) {
    this.lever = cut(decimalOf(Math.min(this.leverMax, decimalOf(value).toNumber())), 2)
    return this.lever !== value
  }

  changeMargin(value: Input) {
    if (isUnfinished(value)) return false
    const margin = decimalOf(value)
    const most = decimalOf(this.marginMaxLatest)
    this.margin = cut(margin.gt(most) ? most : margin, this.sysPriceCoinPrecision)
    return this.margin !== value
  }

  /** The stop-loss and take-profit ratios and their prices. Cross positions are covered by the account instead. */
  calculate(stopLoss = this.stopLoss, stopProfit = this.stopProfit) {
    const isCross = this.tradeType === TRADE_TYPE_CROSS
    this.stopLoss = isCross ? 0 : stopLoss
    this.stopProfit = isCross ? 0 : stopProfit
    const { lever, isBuy, priceDigit } = this
    const opPrice = this.orderType === MARKET ? this.price : this.targetPrice
    const stand = { opPrice, lever, isBuy, priceDigit }
    const ratio = (wanted: number) => (Number(lever) ? wanted : 0)
    this.stopLossPrice = isCross ? 0 : lossPrice(stand, ratio(Math.abs(stopLoss)))
    this.stopProfitPrice = isCross ? 0 : profitPrice(stand, ratio(stopProfit))
  }

  /** Cut to the digits, but a tiny figure keeps its first one that counts: 0.000004 stays itself. */
  floatByMinDigit(value: Figure, digits: number): number | string {
    const figure = decimalOf(value)
    if (!figure.gt(0)) return 0
    const fraction = fullText(figure.toFixed()).split('.')[1] ?? ''
    return numRoundToStr(figure, '0', Math.max(digits, fraction.search(/[1-9]/) + 1), true)
  }

  private get chargeUnits(): [number, number] {
    const units = this.link.charge.chargeUnitList
    return units?.length === 2 ? (units as [number, number]) : [0, 0]
  }
}
