import { action, computed, makeObservable } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { ConnectOptions } from '@/core/net/Req'
import { cut } from '@/core/numbers/cut'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { account } from '../account'
import { everyField } from '../everyField'
import type { ProductConfig } from '../products/Item'
import { TradeItem } from '../TradeItem'
import { lossPrice, profitPrice } from '../triggerPrice'
import { leverWith, liquidationPrice, priceAfter, profitOf, ratioAt, within } from './figures'
import type { Position } from './Position'
import { type PositionRow, rangesOf, valuesOf } from './values'

export type Change = 'margin' | 'lever' | 'tpsl'

/**
 * One open position. `margin`, `lever`, `stopLoss` and `stopProfit` also hold the user's edits. `mgOR`,
 * `leverOR`, `slOR` and `spOR` are the values that the server has accepted; the profit is calculated from
 * these.
 */
export class Item extends TradeItem {
  price: number | string = 0
  /** Fields that begin with "_" hold the server's figure unchanged. */
  _opPrice: Figure = 0
  deferDays = 0
  time = 0

  mgOR = 0
  marginMin = 0
  marginMax = 0
  lever: number | string = 0
  leverOR: number | string = 0
  leverMin = 0
  leverMax = 0

  stopLoss = 0
  slOR = 0
  _stopLoss: Figure = 0
  stopLossMin = 0
  stopLossMax = 0
  stopProfit = 0
  spOR = 0
  _stopProfit: Figure = 0
  stopProfitMin = 0
  stopProfitMax = 0
  stopProfitPriceMin = 0
  stopProfitPriceMax = 0

  /** Whether the last and the opening price are known. Without them the next three are 0. */
  isPriced = false
  /** Profit and loss before it is cut to `income`, and in percent of the margin. */
  originIncome = 0
  rate = 0

  constructor(
    row: PositionRow,
    config: Partial<ProductConfig> | undefined,
    private readonly owner: Position,
  ) {
    super()
    makeObservable<this, 'owner'>(this, {
      ...everyField(this),
      owner: false,
      init: action,
      update: action,
      calculate: action,
      setMargin: action,
      modifyLever: action,
      setStopLoss: action,
      setStopProfit: action,
      setStopLossPrice: action,
      setStopProfitPrice: action,
      seTpsl: action,
      stopLossPrice: computed,
      stopProfitPrice: computed,
      crossLiquidationPrice: computed,
    })
    this.init(row, config)
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  init(row: PositionRow, config?: Partial<ProductConfig>) {
    // A price that the row leaves out stays as a quote or an earlier row has told it.
    const price = Number(row.price) ? row.price : this.price
    const opPrice = Number(row.opPrice) ? row.opPrice : this.opPrice
    const priceDigit = row.priceDigit || config?.priceDigit || 0
    const known = { ...row, price, opPrice, priceDigit }
    Object.assign(this, valuesOf(known, config), rangesOf(known, config))
    this.calculate()
  }

  /** An unreadable price is ignored. */
  update(record: string[]) {
    this.price = numRoundToStr(record[2], String(this.price), this.priceDigit)
    this.calculate()
  }

  calculate() {
    if (!this.isPriced) {
      if (!(Number(this.price) > 0 && Number(this.opPrice) > 0)) return
      this.isPriced = true
    }
    const { originIncome, income, rate } = profitOf(this, this.sysPriceCoinPrecision)
    this.originIncome = originIncome
    this.income = income
    this.rate = rate
  }

  /** More margin lowers the leverage: the position's value stays. */
  setMargin(value: Figure) {
    this.margin = within(value, this.marginMin, this.marginMax)
    this.lever = leverWith(this, this.margin)
    this.seTpsl(this.spOR, this.slOR)
  }

  modifyLever(lever: number | string) {
    this.lever = lever
  }

  setStopLoss(ratio: Figure) {
    this.dropMarginEdit()
    this.stopLoss = this.isCross
      ? decimalOf(ratio).toNumber()
      : within(ratio, this.stopLossMin, this.stopLossMax)
  }

  setStopProfit(ratio: Figure) {
    this.dropMarginEdit()
    this.stopProfit = this.isCross
      ? decimalOf(ratio).toNumber()
      : within(ratio, this.stopProfitMin, this.stopProfitMax)
  }

  setStopLossPrice(price: Figure) {
    this.dropMarginEdit()
    this.stopLoss = ratioAt(this, within(price, this.stopLossPriceMin, this.stopLossPriceMax), !this.isBuy)
  }

  setStopProfitPrice(price: Figure) {
    this.dropMarginEdit()
    this.stopProfit = ratioAt(
      this,
      within(price, this.stopProfitPriceMin, this.stopProfitPriceMax),
      this.isBuy,
    )
  }

  seTpsl(stopProfit: number, stopLoss: number) {
    this.stopProfit = stopProfit
    this.stopLoss = stopLoss
  }

  get originalStopLossPrice() {
    return this.isCross && !this.stopLoss ? 0 : lossPrice(this.openedWith(this.leverOR), this.slOR)
  }

  get originalStopProfitPrice() {
    return this.isCross && !this.stopProfit ? 0 : profitPrice(this.openedWith(this.leverOR), this.spOR)
  }

  /** The prices that the server's stop-loss and take-profit amounts stand for, uncut. */
  get slPrice() {
    return priceAfter(this, decimalOf(this._stopLoss).abs(), !this.isBuy)
  }

  get tpPrice() {
    return priceAfter(this, this._stopProfit, this.isBuy)
  }

  getStopLossPriceMin() {
    return lossPrice(this.openedWith(leverWith(this, this.marginMin)), this.stopLossMin)
  }

  getStopLossPriceMax() {
    return lossPrice(this.openedWith(leverWith(this, this.marginMax)), this.stopLossMax)
  }

  getStopProfitPriceMin() {
    return profitPrice(this.openedWith(leverWith(this, this.marginMin)), this.stopProfitMin)
  }

  getStopProfitPriceMax() {
    return profitPrice(this.openedWith(leverWith(this, this.marginMax)), this.stopProfitMax)
  }

  /**
   * The price that would use up the account's funds if only this position moved. It may be below zero. It is true only
   * while the list's `isCoverKnown`.
   */
  get crossLiquidationPrice() {
    return liquidationPrice(this, this.owner.cover, this.isCross ? this.originIncome : 0)
  }

  /** How much margin may still be added. Only the product limits it while the account's money is unknown. */
  get marginRange() {
    const { available, total } = account
    const most = Math.min(Math.round(total ?? Infinity) + this.mgOR, this.marginMax)
    const addable = decimalOf(most).minus(this.margin).toNumber()
    const held = available === undefined ? addable : cut(available, this.sysPriceCoinPrecision)
    return { min: 0, max: Math.max(0, Math.min(addable, held)) }
  }

  /** The request that sends one kind of change. */
  getConfig(source = '修改订单', kind?: Change): ConnectOptions | undefined {
    const { submitMargin, modifyLever, submitSPSL } = apiPaths.margin
    const bettingId = this.uid
    if (kind === 'margin') {
      const margin = decimalOf(this.margin).minus(this.mgOR).abs().toFixed()
      return { url: submitMargin, type: 'POST', animate: true, data: { bettingId, margin } }
    }
    if (kind === 'lever') {
      return { url: modifyLever, type: 'POST', payload: true, data: { bettingId, lever: this.lever } }
    }
    if (kind !== 'tpsl') return undefined
    const { tradeType } = this.owner.engine.terms
    const { stopProfit, stopLoss } = this
    const data = { bettingId, tradeType, stopProfit, stopLoss: 0 - stopLoss, source }
    return { url: submitSPSL, type: 'POST', animate: true, data }
  }

  private dropMarginEdit() {
    if (this.margin === this.mgOR) return
    this.margin = this.mgOR
    this.lever = this.leverOR
  }

  private openedWith(lever: Figure) {
    return { opPrice: this.opPrice, lever, isBuy: this.isBuy, priceDigit: this.priceDigit }
  }
}
