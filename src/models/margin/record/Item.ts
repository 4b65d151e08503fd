import { makeAutoObservable, observableRef } from 'mobx'
import * as is from '@/core/net/answers'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { cut, divisor } from '../decimals'
import type { ProductConfig } from '../products/Item'
import { commonFields, figureOrZero, ratioOf, tradeFields } from '../tradeRow'
import { lossPrice, profitPrice } from '../triggerPrice'

export const recordRow = is.record({
  ...tradeFields,
  cpPrice: figureOrZero,
  income: figureOrZero,
  deferDays: is.numberOrZero,
  /** Bonus money that paid part of the fees. */
  luckyDeduction: is.maybe(is.number),
  time: is.numberOrZero,
  closeSource: is.textOrEmpty,
})
export type RecordRow = is.Checked<typeof recordRow>

/** One closed position. Only the reason of its closing may still change. */
export class Item {
  config?: Partial<ProductConfig> = undefined
  uid = ''
  id = ''
  code = ''
  crypto: boolean | string = ''
  coin = ''
  currency = ''
  priceDigit = 0
  opPrice: number | string = 0
  cpPrice: number | string = 0
  isBuy = true
  margin = 0
  lever = 0
  volume = 0
  serviceCharge = 0
  deferFee = 0
  deferDays = 0
  defer = false
  luckyDeduction?: number = undefined
  time = 0
  tradeTime = 0
  marginType = 0
  stopLoss = 0
  stopLossBegin: Figure = 0
  stopLossPriceMax = 0
  stopLossPriceMin = 0
  stopProfit = 0
  stopProfitBegin: Figure = 0
  income = 0
  rate: number | string = 0
  closeSource = ''

  constructor(row: RecordRow, config: Partial<ProductConfig> | undefined, hasBonus: boolean) {
    const fields = commonFields(row, config)
    const income = cut(decimalOf(row.income), 2)
    const rate = decimalOf(income).times(100).div(divisor(row.margin))
    Object.assign(this, fields, {
      opPrice: numRoundToStr(row.opPrice, '0', fields.priceDigit),
      cpPrice: numRoundToStr(row.cpPrice, '0', fields.priceDigit),
      margin: row.margin,
      lever: row.lever,
      deferDays: row.deferDays,
      luckyDeduction: hasBonus ? row.luckyDeduction : undefined,
      time: row.time,
      stopLoss: Math.abs(ratioOf(row.stopLoss, row.margin)),
      stopProfit: ratioOf(row.stopProfit, row.margin),
      income,
      rate: rate.toFixed(2),
      closeSource: row.closeSource,
    })
    makeAutoObservable(this, { config: observableRef })
  }

  updateCloseSource(closeSource: string) {
    this.closeSource = closeSource
  }

  get stopLossPrice() {
    return this.marginType === TRADE_TYPE_CROSS && !this.stopLoss ? 0 : lossPrice(this, this.stopLoss)
  }

  get stopProfitPrice() {
    return this.marginType === TRADE_TYPE_CROSS && !this.stopProfit ? 0 : profitPrice(this, this.stopProfit)
  }
}
