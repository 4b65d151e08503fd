import { action, computed, makeObservable, observableRef } from 'mobx'
import { logEvent } from '@/core/device/logEvent'
import { api } from '@/core/net/api/api'
import type { AttachedTrigger } from '@/core/net/api/perpetualRequests'
import { cutPadded } from '@/core/numbers/cut'
import { exactProduct } from '@/core/numbers/exact'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { addGetters, type Getters } from '../addGetters'
import { type Marks, noMarks } from '../Marks'
import { memberOf, merged, notNegative, parseNum, picked, type Raw } from '../raw'
import { assetFields, findPlanOrder, nextPosition, noAssets, noPosition } from './account'
import { type ContractFields, contractFieldsOf, noContract } from './contract'
import { FormFiller } from './FormFiller'
import * as figures from './figures'
import { noTexts, noTrigger, type Texts, withTexts } from './form'
import { LiquidationEstimate } from './LiquidationEstimate'
import * as limits from './limits'
import { numberGetters } from './numberGetters'
import { precisionGetters } from './precisionGetters'
import * as ranges from './ranges'
import * as tiers from './riskTiers'
import * as steps from './steps'

const { APPEND_MARGIN_TYPES, EDIT_MODE_TYPES, EDIT_TYPES, MARGIN_TYPES, ORDER_TYPES } = PERPETURL
const { PRICE_TYPES, SIDE_TYPES, STRATEGY_TYPES, UNIT_TYPES } = PERPETURL

/** What a deal reads from the engine's other stores. */
type Sources = {
  quotes?: { total: Record<string, { price?: Raw; isUp?: boolean; rate?: string } | undefined> }
  getPositionOrderTotalValueByCode(code: string): limits.HeldValue
  getPositionByCode(code: string): { currentPosition?: Raw } | undefined
  /** Profit and loss of all cross positions. */
  getCrossProfitLoss(): number
}

const log = (event: string) => logEvent(event).catch(() => {})

/** The members that come from tables: the contract's fields and the one-line getters. */
export interface Deal
  extends ContractFields,
    Getters<typeof numberGetters>,
    Getters<typeof precisionGetters>,
    Getters<typeof steps.stepGetters> {}

/**
 * One perpetual contract as a user trades it: what is known about it, the order form, and the order itself.
 * The state is here; the arithmetic is in the files beside this one.
 */
export class Deal {
  /** The last price. */
  marketPrice: Raw = '0'
  isUp?: boolean = false
  rate?: string = '0%'
  /** The decimals with which the price coin and the base coin are shown. */
  sysPriceCoinPrecision: Raw = 0
  sysBaseCoinPrecision: Raw = 0
  private marks = noMarks

  assets = noAssets
  /** Whether the account is known. Until then its figures read 0. */
  hasAssets = false
  /** The user's leverage for the contract, and the contract's risk tiers. */
  risk = { leverage: 0, list: [] as tiers.RiskTier[] }
  position = noPosition()

  editMode = 0
  side = 0
  orderType = 0
  editType = 0
  marginType = 0
  unitType = 0
  limitPrice = 0
  /** In the base coin; `total` is in the price coin. */
  amount = 0
  total = 0
  /** The leverage being edited. The account's own changes only through the engine. */
  leverage = 0
  appendMarginType = 0
  appendMargin = 0
  takeProfit = noTrigger(STRATEGY_TYPES.TAKE_PROFIT)
  stopLoss = noTrigger(STRATEGY_TYPES.STOP_LOSS)
  input = noTexts
  digit = steps.noDigits
  /** Where the position would be liquidated after the margin change being edited. */
  estimateLiquidationPrice = 0
  /** Counts the new orders that the form has begun. What was attached to the one before is over. */
  draft = 0

  readonly sources: Sources
  private readonly filler = new FormFiller(this)
  private readonly estimate = new LiquidationEstimate(this)

  constructor(
    config: object,
    quotes: Sources['quotes'],
    getPositionOrderTotalValueByCode: Sources['getPositionOrderTotalValueByCode'],
    getPositionByCode: Sources['getPositionByCode'],
    getCrossProfitLoss: Sources['getCrossProfitLoss'],
  ) {
    this.sources = { quotes, getPositionOrderTotalValueByCode, getPositionByCode, getCrossProfitLoss }
    Object.assign(this, noContract)
    makeObservable<this, 'filler' | 'estimate' | 'priceLimits'>(this, {
      ...Object.fromEntries(Object.keys(this).map((name) => [name, observableRef])),
      sources: false,
      filler: false,
      estimate: false,
      aliasPair: computed,
      balance: computed,
      calcDelegateTotalValue: computed,
      maxAmount: computed,
      guestMaxAmount: computed,
      maxUserAmount: computed,
      priceLimits: computed,
      rangeAmountMax: computed,
      rangeOriginPrice: computed,
      rangePrice: computed,
      rangeAmount: computed,
      rangeTotal: computed,
      rangeLeverage: computed,
      rangeAppendMargin: computed,
      rangeTriggerPriceTP: computed,
      rangeTriggerPriceSL: computed,
      precisionRange: computed,
      sliderOptions: computed,
      updateConfig: action,
      updateTimingPerpInfo: action,
      updateRealTimePerpPrice: action,
      updateRealTimeMarketPrice: action,
      updateSysCoinPrecision: action,
      updateAssets: action,
      updateRisks: action,
      updateRisk: action,
      updateRiskLeverage: action,
      updatePosition: action,
      forgetUser: action,
      updateEditMode: action,
      setSide: action,
      setOrderType: action,
      setEditType: action,
      setMarginType: action,
      setUnitType: action,
      setLimitPrice: action,
      setAmount: action,
      setTotal: action,
      setLeverage: action,
      setAppendMarginType: action,
      setAppendMargin: action,
      setTakeProfitOrderId: action,
      setTakeProfitPriceType: action,
      setTakeProfitTriggerPrice: action,
      setStopLossOrderId: action,
      setStopLossPriceType: action,
      setStopLossTriggerPrice: action,
      setInput: action,
      setEstimatedLiquidationPrice: action,
      setDigit: action,
      beginDraft: action,
    })
    this.updateConfig(config)
    this.updateEditMode(EDIT_MODE_TYPES.OPEN)
    this.setSide(SIDE_TYPES.LONG)
    this.setOrderType(ORDER_TYPES.MARKET)
    this.setEditType(EDIT_TYPES.AMOUNT)
    this.setMarginType(MARGIN_TYPES.ISOLATE)
    this.setUnitType(UNIT_TYPES.AMOUNT)
    this.setLeverage(1)
    this.updateRiskLeverage(1)
    this.setDigit(this.precisionDefault)
  }

  // The contract and its prices

  /** The mark price. */
  get flagPrice() {
    return this.marks.flagPrice
  }

  get indexPrice() {
    return this.marks.indexPrice
  }

  get fundRate() {
    return this.marks.fundRate
  }

  /** "BTCUSDT" as "BTC/USDT". */
  get aliasPair() {
    return (this.alias ?? '').replace(/USDT$/, '/USDT')
  }

  /** Takes the values that a configuration has; the other fields stay as they are. */
  updateConfig(config: object = {}) {
    Object.assign(this, contractFieldsOf(config))
    const {
      flagPrice = this.flagPrice,
      indexPrice = this.indexPrice,
      fundRate = this.fundRate,
    }: Marks = config
    this.marks = merged(this.marks, { flagPrice, indexPrice, fundRate })
  }

  updateRealTimePerpPrice(marks: Marks = {}) {
    this.marks = marks
  }

  updateTimingPerpInfo(info: Marks & { nextFundRateTime?: Raw } = {}) {
    this.updateRealTimePerpPrice(info)
    this.nextFundRateTime = info.nextFundRateTime
  }

  /** Takes the given last price, or the one of the contract's quote row. */
  updateRealTimeMarketPrice(quote?: { marketPrice?: Raw; isUp?: boolean; rate?: string }) {
    const ticker = this.sources.quotes?.total[this.code]
    const { marketPrice, isUp, rate } = quote ?? { ...ticker, marketPrice: ticker?.price }
    this.marketPrice = marketPrice
    this.isUp = isUp
    this.rate = rate
  }

  updateSysCoinPrecision(scales: { sysPriceCoinPrecision?: Raw; sysBaseCoinPrecision?: Raw } = {}) {
    this.sysPriceCoinPrecision = scales.sysPriceCoinPrecision
    this.sysBaseCoinPrecision = scales.sysBaseCoinPrecision
  }

  // The user's account, position and risk tiers

  updateAssets(record?: object) {
    this.assets = merged(this.assets, picked(record, assetFields))
    this.hasAssets = true
  }

  updatePosition(record?: object) {
    this.position = nextPosition(this.position, record)
  }

  updateRisks(list: unknown) {
    this.risk = merged(this.risk, { list: tiers.nextTiers(this.risk.list, list) })
  }

  updateRisk(tier: tiers.RiskTier = {}) {
    this.risk = merged(this.risk, { list: tiers.withTier(this.risk.list, tier) })
  }

  updateRiskLeverage(leverage: unknown) {
    this.risk = merged(this.risk, { leverage: Math.max(1, parseNum(leverage)) })
  }

  /** The next user must find neither this one's order nor a largest order from this one's account. */
  forgetUser() {
    this.assets = noAssets
    this.hasAssets = false
    this.position = noPosition()
    this.setMarginType(MARGIN_TYPES.ISOLATE)
    this.setLeverage(1)
    this.updateRiskLeverage(1)
    this.setOrderType(ORDER_TYPES.MARKET)
    this.resetOpen()
  }

  get positionOrdersTakeProfitNum() {
    return findPlanOrder(this.position, STRATEGY_TYPES.TAKE_PROFIT)
  }

  get positionOrdersStopLossNum() {
    return findPlanOrder(this.position, STRATEGY_TYPES.STOP_LOSS)
  }

  get riskMap() {
    return tiers.byLeverage(this.risk.list)
  }

  get riskMapNum() {
    return tiers.numbersByLeverage(this.risk.list)
  }

  get riskListNum() {
    return this.risk.list.map(tiers.tierNumbers)
  }

  get riskConfigByEditLeverage() {
    return this.getRiskConfigByEditLeverage(this.leverage)
  }

  get riskConfigByPositionTotalValue() {
    return tiers.tierForValue(
      this.risk.list,
      this.sources.getPositionOrderTotalValueByCode(this.code).position,
    )
  }

  getRiskConfigByEditLeverage(leverage: Raw) {
    return tiers.tierForLeverage(this.risk.list, parseNum(leverage), parseNum(this.leverageLevel))
  }

  // The form: a new order, an open position's settings, or a close

  /** Opens the form of a new order. */
  updateOpenOrderEditValue() {
    this.filler.newOrder()
  }

  resetOpen() {
    this.filler.resetOrder()
  }

  beginDraft() {
    this.draft += 1
  }

  /** Takes a position and opens the form that edits or closes it. */
  updatePositionByEditMode(position: object | undefined, editMode: number) {
    this.updatePosition(position)
    if (editMode === EDIT_MODE_TYPES.POSITION) {
      this.estimate.cancel() // It may be about another position.
      this.filler.editPosition()
    }
    if (editMode === EDIT_MODE_TYPES.CLOSE) this.filler.closePosition()
  }

  updateEditMode(mode: number) {
    this.editMode = memberOf(EDIT_MODE_TYPES, mode)
  }

  setSide(side: number) {
    this.side = memberOf(SIDE_TYPES, side)
  }

  setOrderType(type: number) {
    this.orderType = memberOf(ORDER_TYPES, type)
  }

  setEditType(type: number) {
    this.editType = memberOf(EDIT_TYPES, type)
  }

  setMarginType(type: number) {
    this.marginType = memberOf(MARGIN_TYPES, type)
  }

  setUnitType(type: number) {
    this.unitType = memberOf(UNIT_TYPES, type)
  }

  /** A market price that is still to come must not replace the price set here. */
  setLimitPrice(price: Raw) {
    this.filler.cancelLatePrice()
    this.limitPrice = notNegative(price)
  }

  setAmount(amount: Raw) {
    this.amount = notNegative(amount)
  }

  setTotal(total: Raw) {
    this.total = notNegative(total)
  }

  setLeverage(leverage: Raw) {
    this.leverage = Math.max(1, parseNum(leverage))
  }

  setAppendMarginType(type: number) {
    this.appendMarginType = memberOf(APPEND_MARGIN_TYPES, type)
  }

  setAppendMargin(margin: Raw) {
    this.appendMargin = notNegative(margin)
  }

  setTakeProfitOrderId(orderId: Raw) {
    this.takeProfit = merged(this.takeProfit, { orderId })
  }

  setTakeProfitPriceType(type: number) {
    this.takeProfit = merged(this.takeProfit, { priceType: memberOf(PRICE_TYPES, type) })
  }

  setTakeProfitTriggerPrice(price: Raw) {
    this.takeProfit = merged(this.takeProfit, { triggerPrice: notNegative(price) })
  }

  setStopLossOrderId(orderId: Raw) {
    this.stopLoss = merged(this.stopLoss, { orderId })
  }

  setStopLossPriceType(type: number) {
    this.stopLoss = merged(this.stopLoss, { priceType: memberOf(PRICE_TYPES, type) })
  }

  setStopLossTriggerPrice(price: Raw) {
    this.stopLoss = merged(this.stopLoss, { triggerPrice: notNegative(price) })
  }

  setInput(texts: Partial<Texts> = {}) {
    this.input = withTexts(this.input, texts)
  }

  setEstimatedLiquidationPrice(price: unknown = this.position.liquidationPrice) {
    this.estimateLiquidationPrice = parseNum(price)
  }

  updateEstimatedLiquidationPrice(changeMargin: Raw) {
    this.estimate.askSoon(changeMargin)
  }

  /** Sends the order as the form shows it at this moment. */
  async setOrder(placePlanOrders?: AttachedTrigger[]): Promise<void> {
    const { brand, code, side, orderType: type, limitPrice } = this
    const orderQty = cutPadded(this.calcOrderQty, this.precisionDealDetailOpenOrderQty)
    const price = type === ORDER_TYPES.LIMIT ? limitPrice : undefined
    const symbol = code.toLowerCase()
    try {
      await api.perpetual.usd.pushOrder({ brand, symbol, orderQty, price, side, type, placePlanOrders })
    } catch (error) {
      log('perpetualTradeFail')
      throw error
    }
    log('perpetualTradeOk')
    // By now the form may be closing a position.
    if (this.editMode === EDIT_MODE_TYPES.OPEN) this.resetOpen()
  }

  // Money figures

  get balance() {
    return figures.balance(this.assets, this.precisionDealDetailOpenAvailableBalance)
  }

  get isBalanceZero() {
    return Number(this.balance) === 0
  }

  /** The position being edited, in the base coin. */
  get positionAmount() {
    return exactProduct(this.positionCurrentPositionNum, this.contractFactorNum)
  }

  get calcOrderQty() {
    return figures.contractCount(this.amount, this.contractFactorNum)
  }

  get calcDelegateTotalValue() {
    return figures.orderValue(this)
  }

  get calcMargin() {
    return figures.margin(this)
  }

  get calcFee() {
    return this.calcDelegateTotalValue * this.feeRateTakerNum
  }

  /** 0 until the mark price is known. */
  get calcProfitLoss() {
    return this.flagPriceNum && figures.profitAt(this, this.flagPriceNum)
  }

  /** Without a take-profit price, a long position has no estimated profit. */
  get calcEstimateProfit() {
    const { triggerPrice } = this.takeProfit
    return !triggerPrice && this.side === SIDE_TYPES.LONG ? 0 : figures.profitAt(this, triggerPrice)
  }

  get calcEstimateLoss() {
    const { triggerPrice } = this.stopLoss
    return !triggerPrice && this.side === SIDE_TYPES.SHORT ? 0 : figures.profitAt(this, triggerPrice)
  }

  // Limits and ranges

  get maxDelegateAmount() {
    return this.maxDelegateNumNum * this.contractFactorNum
  }

  get maxUserAmount() {
    return limits.byPositionLimit(this)
  }

  get maxAmount() {
    return limits.byAccount(this)
  }

  get guestMaxAmount() {
    return limits.forGuest(this)
  }

  private get priceLimits() {
    return ranges.priceLimits(this)
  }

  get rangePriceMin() {
    return this.priceLimits.min
  }

  get rangePriceMax() {
    return this.priceLimits.max
  }

  get rangeOriginPrice() {
    return {
      min: ranges.onPriceStep(this, this.rangePriceMin),
      max: ranges.onPriceStep(this, this.rangePriceMax),
    }
  }

  get rangePrice() {
    return ranges.price(this)
  }

  get rangeAmountMax() {
    return ranges.largestAmount(this)
  }

  get rangeOriginAmount() {
    return ranges.uncutAmount(this)
  }

  get rangeAmount() {
    return ranges.amount(this)
  }

  get rangeTotal() {
    return ranges.total(this)
  }

  get rangeLeverage() {
    return ranges.leverage(this)
  }

  get rangeAppendMargin() {
    return ranges.appendMargin(this)
  }

  get rangeAppendMarginIncrease() {
    const balance = this.hasAssets ? Number(this.balance) : Infinity
    return { min: 0, max: Math.min(balance, this.positionMaxAddMarginNum) }
  }

  get rangeAppendMarginReduce() {
    return { min: 0, max: Math.max(0, this.positionMaxSubMarginNum + Math.min(0, this.calcProfitLoss)) }
  }

  get rangePositionPrice() {
    return { avgCostPrice: this.positionAvgCostPriceNum, liquidationPrice: this.positionLiquidationPriceNum }
  }

  get rangeTriggerPriceTP() {
    return ranges.takeProfit(this)
  }

  get rangeTriggerPriceSL() {
    return ranges.stopLoss(this)
  }

  // The steps of slider and stepper

  get precisionDigit() {
    return steps.decimals(this)
  }

  get precisionRange() {
    return steps.digitRanges(this)
  }

  get precisionDefault() {
    return steps.forEachField((field) => this.precisionRange[field].min)
  }

  /** The digits offered, the finest step first. */
  get precisionDigitList() {
    return steps.forEachField((field) => steps.digitList(this.precisionRange[field]))
  }

  get sliderOptions() {
    return steps.sliderOptions(this)
  }

  setDigit(digits: Partial<Record<steps.Field, Raw>>, asDigits = true) {
    this.digit = merged(this.digit, steps.readDigits(digits, asDigits))
  }

  /** Sets the edited field's digit. Without one, a digit that is no longer offered becomes the coarsest step. */
  changeDigit(digit?: number) {
    const { field, offered, index } = steps.editedDigits(this)
    const next = digit ?? offered[index]
    if (field && next !== undefined) this.setDigit({ ...this.digit, [field]: next })
  }

  /** Moves the edited field to the next coarser or finer step; after the last one comes the first. */
  switchDigit(up = true) {
    const { field, offered, index } = steps.editedDigits(this)
    if (field) this.setDigit({ ...this.digit, [field]: offered.at((index + (up ? 1 : -1)) % offered.length) })
  }
}

addGetters(Deal, { ...numberGetters, ...precisionGetters, ...steps.stepGetters })
