import { action, computed, makeObservable } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { ConnectOptions } from '@/core/net/Req'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { account } from '../account'
import { cut, cutIfClear, divisor } from '../decimals'
import type { ProductConfig } from '../products/Item'
import { lossPrice, profitPrice } from '../triggerPrice'
import type { Position } from './Position'
import { PositionFigures } from './PositionFigures'
import type { PositionRow } from './values'

export type Change = 'margin' | 'lever' | 'tpsl'

/** A range that isn't known yet limits nothing: the server has the last word. */
const within = (value: Figure, least: number, most: number) => {
  const wanted = decimalOf(value).toNumber()
  return most ? Math.min(Math.max(wanted, least), most) : wanted
}

/** One open position with the user's edits and the prices that follow from them. */
export class Item extends PositionFigures {
  constructor(
    row: PositionRow,
    config: Partial<ProductConfig> | undefined,
    private readonly owner: Position,
  ) {
    super(row, config)
    makeObservable(this, {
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
  }

  /** More margin lowers the leverage: the position's worth stays. */
  setMargin(value: Figure) {
    this.margin = within(value, this.marginMin, this.marginMax)
    this.lever = this.leverWith(this.margin)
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
    this.stopLoss = this.ratioAt(within(price, this.stopLossPriceMin, this.stopLossPriceMax), !this.isBuy)
  }

  setStopProfitPrice(price: Figure) {
    this.dropMarginEdit()
    this.stopProfit = this.ratioAt(
      within(price, this.stopProfitPriceMin, this.stopProfitPriceMax),
      this.isBuy,
    )
  }

  seTpsl(stopProfit: number, stopLoss: number) {
    this.stopProfit = stopProfit
    this.stopLoss = stopLoss
  }

  get stopLossPrice() {
    return this.isCross && !this.stopLoss ? 0 : lossPrice(this, this.stopLoss)
  }

  get stopProfitPrice() {
    return this.isCross && !this.stopProfit ? 0 : profitPrice(this, this.stopProfit)
  }

  get originalStopLossPrice() {
    return this.isCross && !this.stopLoss ? 0 : lossPrice(this.standWith(this.leverOR), this.slOR)
  }

  get originalStopProfitPrice() {
    return this.isCross && !this.stopProfit ? 0 : profitPrice(this.standWith(this.leverOR), this.spOR)
  }

  /** The prices that the server's stop-loss and take-profit amounts stand for, uncut. */
  get slPrice() {
    return this.priceAfter(decimalOf(this._stopLoss).abs(), !this.isBuy)
  }

  get tpPrice() {
    return this.priceAfter(this._stopProfit, this.isBuy)
  }

  getStopLossPriceMin() {
    return lossPrice(this.standWith(this.leverWith(this.marginMin)), this.stopLossMin)
  }

  getStopLossPriceMax() {
    return lossPrice(this.standWith(this.leverWith(this.marginMax)), this.stopLossMax)
  }

  getStopProfitPriceMin() {
    return profitPrice(this.standWith(this.leverWith(this.marginMin)), this.stopProfitMin)
  }

  getStopProfitPriceMax() {
    return profitPrice(this.standWith(this.leverWith(this.marginMax)), this.stopProfitMax)
  }

  /** Where the account's money would be used up if only this position moved. It may lie below zero. */
  get crossLiquidationPrice() {
    const opening = Number(this.opPrice)
    const perCoin = (this.isBuy ? -opening : opening) / (this.margin * Number(this.lever))
    const { cover } = this.owner
    const own = this.isCross ? this.originIncome : 0
    const size = opening + Math.abs(perCoin) * (Math.abs(cover) + Math.abs(own))
    return (
      cutIfClear(opening + perCoin * (cover - own), this.priceDigit, size) ?? this.exactLiquidationPrice()
    )
  }

  private exactLiquidationPrice() {
    const [opening, worth] = [decimalOf(this.opPrice), decimalOf(this.margin).times(decimalOf(this.lever))]
    if (worth.isZero()) return 0
    const others = decimalOf(this.owner.cover).minus(this.isCross ? this.originIncome : 0)
    const distance = others.times(opening).div(worth)
    return cut(this.isBuy ? opening.minus(distance) : opening.plus(distance), this.priceDigit)
  }

  /** How much margin may still be added. */
  get marginRange() {
    const available = cut(decimalOf(account.available), this.sysPriceCoinPrecision)
    const most = Math.min(Math.round(account.total) + this.mgOR, this.marginMax)
    const room = decimalOf(most).minus(this.margin).toNumber()
    return { min: 0, max: Math.max(0, Math.min(room, available)) }
  }

  /** The request for one kind of change; none for another kind. */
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

  private get isCross() {
    return this.marginType === TRADE_TYPE_CROSS
  }

  private dropMarginEdit() {
    if (this.margin === this.mgOR) return
    this.margin = this.mgOR
    this.lever = this.leverOR
  }

  private leverWith(margin: number) {
    return numRoundToStr(decimalOf(this.leverOR).times(this.mgOR).div(divisor(margin)), '0', 2)
  }

  private standWith(lever: Figure) {
    return { opPrice: this.opPrice, lever, isBuy: this.isBuy, priceDigit: this.priceDigit }
  }

  private ratioAt(price: number, isAbove: boolean) {
    const move = decimalOf(price).minus(decimalOf(this.opPrice))
    return (isAbove ? move : move.negated()).times(this.volume).div(divisor(this.mgOR)).toNumber()
  }

  private priceAfter(amount: Figure, isAbove: boolean) {
    const opening = decimalOf(this._opPrice)
    const quantity = cut(decimalOf(this.leverOR).times(this.mgOR).div(divisor(opening)), 8)
    const distance = decimalOf(amount).div(divisor(quantity))
    return (isAbove ? opening.plus(distance) : opening.minus(distance)).toNumber()
  }
}
