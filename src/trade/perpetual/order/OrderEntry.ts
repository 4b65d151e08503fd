import { action, makeObservable } from 'mobx'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import { getRangeNumStr } from '@/core/numbers/typedDecimal'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { fieldText } from '../fields/fieldText'
import { isLimitWhole } from '../fields/isLimitWhole'
import { sendableAmount } from '../fields/sendableAmount'
import { getPerp } from '../getPerp'

const { EDIT_TYPES, ORDER_TYPES, UNIT_TYPES } = PERPETURL
const noLimit = Number.MAX_SAFE_INTEGER
/** How far a figure follows the market from one price to the next, as a share. */
const usualMove = 0.01

/** The size of an order is typed in coins or in USDT. */
export type Quantity = 'amount' | 'total'

/** Keeps price, amount and total of a new order in step, as numbers and as the texts of their fields. */
export class OrderEntry {
  constructor(readonly deal: Deal) {
    makeObservable(this, {
      typePrice: action,
      typeAmount: action,
      typeTotal: action,
      showNumbers: action,
      followPrice: action,
      cutToContracts: action,
    })
  }

  get isMarket() {
    return this.deal.orderType !== ORDER_TYPES.LIMIT
  }

  get price() {
    const { marketPriceNum, limitPrice, minChangePriceNum } = this.deal
    return parseStep(this.isMarket ? marketPriceNum : limitPrice, minChangePriceNum)
  }

  /**
   * After the start and after each return to the app, the maximum means nothing until all that it rests on is known. Nor does
   * it at a leverage that the exchange hasn't accepted.
   */
  get hasMaximum() {
    const { deal } = this
    return this.price > 0 && deal.leverage === deal.riskLeverageNum && getPerp().hasLimits(deal)
  }

  private get isTotalShown() {
    return this.deal.unitType === UNIT_TYPES.USDT
  }

  get notional() {
    return decimalOf(this.price).times(this.deal.amount)
  }

  typePrice(typed: string) {
    const { deal } = this
    const digits = deal.precisionDealDetailOpenLimitPrice
    const max = deal.marketPriceNum ? deal.rangePrice.max : noLimit
    const text = fieldText(typed, { digits, range: { max }, step: deal.minChangePriceNum })
    if (text === undefined) return
    // Even for an unchanged number: the call stops a new form from filling in the market price later.
    deal.setLimitPrice(cutPadded(text, digits))
    deal.setInput({ price: text })
    this.followLimit()
  }

  typeAmount(typed: string) {
    const { deal } = this
    const text = fieldText(typed, {
      digits: deal.precisionDealDetailOpenAmount,
      range: this.rangeAmount,
    })
    if (text === undefined) return
    deal.setEditType(EDIT_TYPES.AMOUNT)
    this.takeAmount(text)
  }

  typeTotal(typed: string) {
    const { deal } = this
    const range = this.hasMaximum ? deal.rangeTotal : { max: noLimit }
    const text = fieldText(typed, { digits: deal.precisionDealDetailOpenTotal, range })
    if (text === undefined) return
    deal.setEditType(EDIT_TYPES.TOTAL)
    this.takeTotal(text)
  }

  /** Writes the fields' texts from the numbers. */
  showNumbers() {
    const { deal } = this
    if (this.isMarket) deal.setInput({ price: cutPadded(0, deal.precisionDealDetailOpenLimitPrice) })
    else this.showLimit()
    deal.setInput({
      amount: this.amountText(deal.amount),
      total: this.totalText(deal.total),
    })
  }

  /** Call when price, order type or leverage changes. The field that the user is typing in keeps its text. */
  followPrice(inFocus?: Quantity) {
    if (!this.isMarket) return this.followLimit()
    const { input, rangeAmount, rangeTotal, editType } = this.deal
    if (!this.price) return
    const isCut = !inFocus && this.hasMaximum
    const within = (text: string, max: number) => (isCut ? getRangeNumStr(text, 0, max) : text)
    const isTotalFixed = inFocus ? inFocus === 'total' : editType === EDIT_TYPES.TOTAL
    if (isTotalFixed) this.takeTotal(within(input.total, rangeTotal.max))
    else this.takeAmount(within(input.amount, rangeAmount.max))
  }

  /**
   * Rounds the amount down to whole contracts, and returns whether the order is then smaller than its field says. A total
   * always loses a part of one contract. Less than one contract is kept, to be rejected as too small.
   */
  cutToContracts() {
    const { deal } = this
    const amount = sendableAmount(deal)
    if (!amount) return false
    const isChanged = this.isTotalShown ? this.isTotalCapped : amount !== deal.amount
    // Otherwise the next price would recalculate the amount from the rounded total.
    this.deal.setEditType(EDIT_TYPES.AMOUNT)
    this.takeAmount(this.amountText(amount))
    return isChanged
  }

  /** A total in focus keeps its text while the maximum falls below it. */
  private get isTotalCapped() {
    const { input, contractFactorNum } = this.deal
    const total = decimalOf(input.total)
    const missing = total.minus(this.notional)
    const isMore = missing.gte(decimalOf(this.price).times(contractFactorNum))
    return isMore && missing.gt(total.times(usualMove))
  }

  /** A new limit may lower the amount and never raises it. */
  private followLimit() {
    const { deal } = this
    const { amount } = deal
    this.showLimit()
    this.takeAmount(this.amountText(isLimitWhole(deal) ? Math.min(amount, this.rangeAmount.max) : amount))
  }

  /** A tap in the order book sets the number alone. A typed text stays: one with all its decimals would take no more digits. */
  private showLimit() {
    const { deal } = this
    const { limitPrice, input } = deal
    if (decimalOf(input.price).eq(limitPrice)) return
    deal.setInput({ price: cutPadded(limitPrice, deal.precisionDealDetailOpenLimitPrice) })
  }

  private get rangeAmount() {
    const { rangeAmount } = this.deal
    return this.hasMaximum ? rangeAmount : { ...rangeAmount, max: noLimit }
  }

  private takeAmount(text: string) {
    this.deal.setAmount(this.amountText(text))
    const total = this.totalText(this.notional)
    this.deal.setTotal(total)
    this.deal.setInput({ amount: text, total })
  }

  private takeTotal(text: string) {
    const { deal, price } = this
    const { min, max } = this.rangeAmount
    const total = decimalOf(text)
    const bought = price > 0 ? total.div(price) : decimalOf(0)
    const isUnder = bought.gte(min) && total.lt(deal.rangeTotal.min)
    const amount = this.amountText(isUnder ? min : math.min(bought, max))
    deal.setAmount(amount)
    deal.setTotal(this.totalText(isUnder ? this.notional : total))
    deal.setInput({ amount, total: text })
  }

  private amountText(amount: Figure) {
    return cutPadded(amount, this.deal.precisionDealDetailOpenAmount)
  }

  private totalText(total: Figure) {
    return cutPadded(total, this.deal.precisionDealDetailOpenTotal)
  }
}
