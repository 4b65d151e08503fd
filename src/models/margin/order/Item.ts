import { makeAutoObservable, observableRef } from 'mobx'
import * as is from '@/core/net/answers'
import { numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { ProductConfig } from '../products/Item'
import { commonFields, figureOrZero, ratioOf, tradeFields } from '../tradeRow'
import { lossPrice, profitPrice } from '../triggerPrice'

export const orderRow = is.record({ ...tradeFields, price: figureOrZero })
export type OrderRow = is.Checked<typeof orderRow>

/** One limit order that waits to open a position. Only the market price beside it changes. */
export class Item {
  config?: Partial<ProductConfig> = undefined
  uid = ''
  id = ''
  code = ''
  crypto: boolean | string = ''
  coin = ''
  currency = ''
  priceDigit = 0
  price: number | string = 0
  opPrice: number | string = 0
  currentPrice: number | string = 0
  isBuy = true
  margin = 0
  lever = 0
  volume = 0
  serviceCharge = 0
  deferFee = 0
  defer = false
  tradeTime = 0
  marginType = 0
  stopLoss: number | string = 0
  stopLossBegin: Figure = 0
  stopLossPriceMax = 0
  stopLossPriceMin = 0
  stopProfit: number | string = 0
  stopProfitBegin: Figure = 0
  income = 0
  rate = 0

  constructor(row: OrderRow, config?: Partial<ProductConfig>) {
    const fields = commonFields(row, config)
    Object.assign(this, fields, {
      price: numRoundToStr(row.price, '0', fields.priceDigit),
      opPrice: numRoundToStr(row.opPrice, '0', fields.priceDigit),
      margin: row.margin,
      lever: row.lever,
      stopLoss: Math.abs(ratioOf(row.stopLoss, row.margin)).toFixed(2),
      stopProfit: ratioOf(row.stopProfit, row.margin).toFixed(2),
    })
    makeAutoObservable(this, { config: observableRef })
  }

  update(record: string[]) {
    this.currentPrice = numRoundToStr(record[2], String(this.currentPrice), this.priceDigit)
  }

  get stopLossPrice() {
    return this.isUnguarded(this.stopLoss) ? 0 : lossPrice(this, this.stopLoss)
  }

  get stopProfitPrice() {
    return this.isUnguarded(this.stopProfit) ? 0 : profitPrice(this, this.stopProfit)
  }

  private isUnguarded(ratio: number | string) {
    return this.marginType === TRADE_TYPE_CROSS && !Number(ratio)
  }
}
