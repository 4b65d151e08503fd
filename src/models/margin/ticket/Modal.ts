import i18next from 'i18next'
import { action, computed, makeObservable } from 'mobx'
import type { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { currentLogin, LoginEnded } from '@/core/net/currentLogin'
import type { Req } from '@/core/net/Req'
import { cut, cutPadded } from '@/core/numbers/cut'
import { readNumber } from '@/core/numbers/decimalText'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { getMaxPrecisionRange, getPricePrecisionRange } from '@/core/numbers/steps'
import { Store } from '@/core/Store'
import { coinDigits } from '@/core/trading/coinDigits'
import { TRADE_TYPE_CROSS, TRADE_TYPE_ISOLATION, UNIT_TYPES } from '@/core/trading/tradeTypes'
import { type Card, cardFigures } from '../../card'
import { account } from '../account'
import { everyField } from '../everyField'
import type { Item, ProductConfig } from '../products/Item'
import type { Terms } from '../terms'
import { lossPrice, profitPrice } from '../triggerPrice'
import { orderFields } from './orderFields'
import { LIMIT, MARKET } from './orderTypes'
import { pairOf } from './pairOf'
import { after, indexIn, type Step, stepAfter, stepsTo } from './steps'
import { floatByMinDigit, type Input, isUnfinished } from './typedFigures'

/** The fee rates: every order names its fee. */
export type Fees = Pick<Loader<unknown>, 'need'>

/** The order ticket of a margin product: what the form holds, the figures that follow from it, and the order. */
export class Modal {
  readonly config: Partial<ProductConfig>
  readonly type: string
  readonly id: string
  readonly code: string
  readonly name: string
  readonly crypto: string
  readonly currency: string
  readonly priceDigit: number

  orderType = MARKET
  isBuy = true
  tradeType = TRADE_TYPE_ISOLATION
  /** The market price; `targetPrice` is the limit price. */
  price: number | string = 0
  targetPrice: number | string = 0
  isUp?: boolean = undefined
  rate?: string = undefined

  margin = 10
  marginMin = 5
  marginMax = 10000
  lever = 10
  leverMin = 10
  leverMax = 100
  readonly leverList: number[]
  /** The order's quantity, and its value: margin times leverage. */
  amount: number | string = 0
  inputTotal: number | string = 0
  unitType: number = UNIT_TYPES.USDT

  /** Ratios of the margin and the prices at which they are reached. */
  stopLoss = 0
  stopLossPrice = 0
  stopLossMin = -0.05
  stopLossMax = -0.9
  stopProfit = 0
  stopProfitPrice = 0
  stopProfitMin = 0.05
  stopProfitMax = 9

  /** Whether the position will be held overnight, whether that is allowed, and the daily fee. */
  defer = false
  readonly deferAble: boolean
  readonly deferFee: number

  pricePrecision: Step
  pricePrecisionList: number[]
  marginPrecision: Step = 1
  marginPrecisionList = [1, 0.1, 0.01]
  leverPrecision: Step = 10
  leverPrecisionList = [10, 1]

  // No screen reads these.
  timestamp = 0
  lucky = 0
  buyPrice = 0
  sellPrice = 0
  volumeMin = 0.01
  spread = 0
  maxHold = 0
  useEagle = false
  usableEagle = true
  deductMoney = 0
  deductEagle = 0
  deductCharge = 0
  deferType = 1
  deferBase = 0

  constructor(
    readonly link: Item,
    readonly req: Req,
    private readonly terms: Terms,
    private readonly fees: Fees,
  ) {
    const { config } = link
    const { crypto, currency } = pairOf(config)
    this.config = config
    this.type = config.type ?? 'FT'
    this.id = config.code ?? ''
    this.code = config.contractCode ?? ''
    this.name = config.name ?? ''
    this.crypto = crypto
    this.currency = currency
    this.priceDigit = Number(config.priceDigit ?? 2)
    this.deferAble = !!config.defer
    this.deferFee = config.deferFee ?? 0
    this.leverList = [...(config.leverShowList ?? [])]
    this.pricePrecisionList = stepsTo(this.priceDigit)
    this.pricePrecision = this.pricePrecisionList.at(-1)!
    this.takeRanges(config)
    this.inputTotal = decimalOf(this.lever).times(this.margin).toNumber()
    makeObservable(this, {
      ...everyField(this),
      update: action,
      changeDirect: action,
      switchTradeType: action,
      changeDefer: action,
      setUnitType: action,
      setAmount: action,
      setInputTotal: action,
      changeOrderType: action,
      changePrice: action,
      changeLever: action,
      changeMargin: action,
      empty: action,
      renewed: action,
      calculate: action,
      sysPriceCoinPrecision: computed,
      chargeFormula: computed,
      chargeRate: computed,
      charge: computed,
      total: computed,
      marginMaxLatest: computed,
      balance: computed,
      precisionRangePrice: computed,
      precisionRangeLeverage: computed,
      precisionRangeMargin: computed,
      switchPricePrecision: action,
      switchMarginPrecision: action,
      switchLeverPrecision: action,
      changePricePrecision: action,
      changeLeveragePrecision: action,
      changeMarginPrecision: action,
    })
  }

  // Fee and balance

  get sysPriceCoinPrecision() {
    return coinDigits('USDT')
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
    return this.chargeFor(this.margin, this.lever)
  }

  get total() {
    return decimalOf(this.charge).plus(this.margin).toNumber()
  }

  get marginMaxLatest() {
    return Math.min(this.marginMax, this.balance)
  }

  /** What the account has for a new position. Until that is known, and for guests, only the product sets a limit. */
  get balance(): number {
    return (Store.login ? account.available : undefined) ?? this.marginMax
  }

  // The form

  /** A quote changes only the market price. The form recalculates the other figures. */
  update(frame?: Card) {
    if (frame?.symbol === this.code) Object.assign(this, cardFigures(frame, this.priceDigit))
  }

  changeDirect(isBuy: boolean) {
    this.isBuy = isBuy
  }

  switchTradeType() {
    if (this.tradeType === TRADE_TYPE_ISOLATION) this.tradeType = TRADE_TYPE_CROSS
    else if (this.tradeType === TRADE_TYPE_CROSS) this.tradeType = TRADE_TYPE_ISOLATION
  }

  /** False when the product can't be held overnight. */
  changeDefer(defer = true) {
    if (defer === this.defer) return undefined
    this.defer = this.deferAble && defer
    return this.deferAble ? undefined : false
  }

  setUnitType(unitType: number) {
    this.unitType = unitType
  }

  setAmount(amount: number | string) {
    this.amount = amount
  }

  setInputTotal(total: number | string) {
    this.inputTotal = total
  }

  /** A limit price starts at the market price. */
  changeOrderType(orderType: number) {
    if (orderType === this.orderType || ![MARKET, LIMIT].includes(orderType)) return
    this.orderType = orderType
    this.changePrice(this.price)
  }

  /** This method and the next two return true when the stored value differs from the given one. */
  changePrice(value: Input) {
    if (isUnfinished(value) || readNumber(value) < 0) return false
    this.targetPrice = floatByMinDigit(value, this.priceDigit)
    return this.targetPrice !== value
  }

  changeLever(value: Input) {
    this.lever = cut(Math.min(this.leverMax, decimalOf(value).toNumber()), 2)
    return this.lever !== value
  }

  changeMargin(value: Input) {
    if (isUnfinished(value)) return false
    const margin = decimalOf(value)
    const most = decimalOf(this.marginMaxLatest)
    this.margin = cut(margin.gt(most) ? most : margin, this.sysPriceCoinPrecision)
    return this.margin !== value
  }

  /** Clears margin, total and amount. */
  empty() {
    this.margin = 0
    this.inputTotal = ''
    this.amount = ''
  }

  /** A new ticket for the same contract at the same market price, with none of this one's figures. */
  renewed() {
    // By now the product may have the next month's contract.
    const { code, price, isUp, rate } = this
    return Object.assign(new Modal(this.link, this.req, this.terms, this.fees), { code, price, isUp, rate })
  }

  /** The stop-loss and take-profit ratios and their prices. Cross positions are covered by the account instead. */
  calculate(stopLoss = this.stopLoss, stopProfit = this.stopProfit) {
    const isCross = this.tradeType === TRADE_TYPE_CROSS
    this.stopLoss = isCross ? 0 : stopLoss
    this.stopProfit = isCross ? 0 : stopProfit
    const { lever, isBuy, priceDigit } = this
    const opPrice = this.orderType === MARKET ? this.price : this.targetPrice
    const opening = { opPrice, lever, isBuy, priceDigit }
    const ratio = (wanted: number) => (Number(lever) ? wanted : 0)
    this.stopLossPrice = isCross ? 0 : lossPrice(opening, ratio(Math.abs(stopLoss)))
    this.stopProfitPrice = isCross ? 0 : profitPrice(opening, ratio(stopProfit))
  }

  floatByMinDigit(value: Figure, digits: number) {
    return floatByMinDigit(value, digits)
  }

  /**
   * Sends the order as it stands; the answer's `message` is for the user. Nothing is sent while nobody is signed in, nor
   * without the fee rates.
   */
  order(): Promise<is.Reply> | undefined {
    return Store.login ? this.send(orderFields(this, this.terms)) : undefined
  }

  // The steps of stepper and slider

  get precisionRangePrice(): Step[] {
    const price = decimalOf(this.price)
    return getPricePrecisionRange(price.times(0.9), price.times(1.1), this.priceDigit)
  }

  get precisionRangeLeverage(): Step[] {
    return getMaxPrecisionRange(this.leverMax, 0)
  }

  get precisionRangeMargin(): Step[] {
    const most = this.marginMaxLatest
    return most ? getMaxPrecisionRange(most, this.sysPriceCoinPrecision) : [0, 0]
  }

  get precisionPriceIndex() {
    return indexIn(this.precisionRangePrice, this.pricePrecision)
  }

  get precisionLeverageIndex() {
    return indexIn(this.precisionRangeLeverage, this.leverPrecision)
  }

  get precisionMarginIndex() {
    return indexIn(this.precisionRangeMargin, this.marginPrecision)
  }

  switchPricePrecision() {
    this.pricePrecision = stepAfter(this.pricePrecisionList, this.pricePrecision)
  }

  switchMarginPrecision() {
    this.marginPrecision = stepAfter(this.marginPrecisionList, this.marginPrecision)
  }

  /** With steps of ten, the lowest leverage becomes ten too. */
  switchLeverPrecision() {
    const step = stepAfter(this.leverPrecisionList, this.leverPrecision)
    this.leverPrecision = step
    const isInside = step > this.leverMin && step < this.leverMax
    this.leverMin = isInside ? step : (this.config.leverList?.[0] ?? this.leverMin)
    this.lever = Math.max(this.lever, this.leverMin)
  }

  changePricePrecision(step: Step = this.precisionRangePrice[this.precisionPriceIndex]!) {
    this.pricePrecision = step
  }

  changeLeveragePrecision(step: Step = this.precisionRangeLeverage[this.precisionLeverageIndex]!) {
    this.leverPrecision = step
  }

  changeMarginPrecision(step: Step = this.precisionRangeMargin[this.precisionMarginIndex]!) {
    this.marginPrecision = step
  }

  nextPricePresision() {
    this.changePricePrecision(after(this.precisionRangePrice, this.precisionPriceIndex))
  }

  nextLeveragePresision() {
    this.changeLeveragePrecision(after(this.precisionRangeLeverage, this.precisionLeverageIndex))
  }

  nextMarginPresision() {
    this.changeMarginPrecision(after(this.precisionRangeMargin, this.precisionMarginIndex))
  }

  /** Loads what the fee is worked out from. Rejects when that fails. */
  async needFee(): Promise<void> {
    const isSameUser = currentLogin()
    // The fee is cut to the decimals of USDT.
    await Promise.all([this.fees.need({ animate: true }), account.needScale()]).catch((failure) => {
      throw failure instanceof LoginEnded ? failure : new Error(i18next.t('tradeSheet.tips.feesUnknown'))
    })
    // The coin list is the same for everyone, so waiting for it doesn't end with the login.
    if (!isSameUser()) throw new LoginEnded()
  }

  private async send(fields: ReturnType<typeof orderFields>) {
    await this.needFee()
    const { open: url } = apiPaths.margin
    // The ticket may have changed while the rates were loading.
    const data = { ...fields, serviceCharge: this.chargeFor(fields.margin, fields.lever) }
    const request = { url, type: 'POST', data, timeout: 30, animate: true } as const
    const answer = await this.req.connect({ ...request, answer: is.reply })
    account.refresh()
    return answer
  }

  private chargeFor(margin: number, lever: number) {
    const notional = decimalOf(margin).times(decimalOf(lever))
    return cutPadded(notional.times(this.chargeRate), this.sysPriceCoinPrecision)
  }

  private get chargeUnits(): [number, number] {
    const units = this.link.charge.chargeUnitList
    return units?.length === 2 ? (units as [number, number]) : [0, 0]
  }

  private takeRanges({ depositList, leverList, stopLossList, stopProfitList }: Partial<ProductConfig>) {
    if (depositList?.length === 2) {
      ;[this.marginMin, this.marginMax] = depositList as [number, number]
      this.margin = Math.max(this.margin, this.marginMin)
    }
    if (leverList?.length === 2) {
      ;[this.leverMin, this.leverMax] = leverList as [number, number]
      this.lever = this.leverMin
    }
    if (stopLossList?.length) [this.stopLossMin, this.stopLossMax] = stopLossList as [number, number]
    if (stopProfitList?.length) [this.stopProfitMin, this.stopProfitMax] = stopProfitList as [number, number]
  }
}
