import { action, makeObservable } from 'mobx'
import { numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { account } from '../account'
import { cutShare } from '../decimals'
import { everyField } from '../everyField'
import type { ProductConfig } from '../products/Item'
import { type PositionRow, rangesOf, valuesOf } from './values'

/**
 * An open position as the server and the market have it. `margin`, `lever`, `stopLoss` and `stopProfit` also take the
 * user's edits; `mgOR`, `leverOR`, `slOR` and `spOR` are what the server has accepted, and profit rests on these.
 */
export class PositionFigures {
  config?: Partial<ProductConfig> = undefined
  uid = ''
  id = ''
  code = ''
  crypto = false
  coin = ''
  currency = ''
  priceDigit = 0
  isBuy = true
  marginType = 0
  price: number | string = 0
  opPrice: number | string = 0
  /** Uncut, as are the other fields that begin so. */
  _opPrice: Figure = 0
  volume = 0
  serviceCharge = 0
  deferFee = 0
  deferDays = 0
  defer = false
  time = 0
  tradeTime = 0

  margin = 0
  mgOR = 0
  marginMin = 0
  marginMax = 0
  lever: number | string = 0
  leverOR: number | string = 0
  leverMin = 0
  leverMax = 0

  /** Ratios of the margin; the server's own figures are amounts. */
  stopLoss = 0
  slOR = 0
  _stopLoss: Figure = 0
  stopLossMin = 0
  stopLossMax = 0
  stopLossPriceMin = 0
  stopLossPriceMax = 0
  stopLossBegin: Figure = 0
  stopProfit = 0
  spOR = 0
  _stopProfit: Figure = 0
  stopProfitMin = 0
  stopProfitMax = 0
  stopProfitPriceMin = 0
  stopProfitPriceMax = 0
  stopProfitBegin: Figure = 0

  /** Profit and loss: exact, cut to cents, and in percent of the margin. */
  originIncome = 0
  income = 0
  rate = 0

  constructor(row: PositionRow, config?: Partial<ProductConfig>) {
    makeObservable(this, {
      ...everyField(this),
      init: action,
      update: action,
      calculate: action,
    })
    this.init(row, config)
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  init(row: PositionRow, config?: Partial<ProductConfig>) {
    Object.assign(this, valuesOf(row, config), rangesOf(row, config))
    this.calculate()
  }

  /** A price that can't be read leaves the last one. */
  update(record: string[]) {
    this.price = numRoundToStr(record[2], String(this.price), this.priceDigit)
    this.calculate()
  }

  /** Profit and loss. Prices are counted in whole steps, whose difference is exact. */
  calculate() {
    const step = 10 ** this.priceDigit
    const opening = Math.round(Number(this.opPrice) * step)
    const gain = (Math.round(Number(this.price) * step) - opening) * (this.isBuy ? 1 : -1)
    const lever = Number(this.leverOR)
    this.originIncome = (gain * lever * this.mgOR) / (opening || 1)
    this.income = cutShare([gain, lever, this.mgOR], opening, this.sysPriceCoinPrecision)
    this.rate = cutShare([this.income, 100], this.mgOR, 2)
  }
}
