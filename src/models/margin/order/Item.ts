/*
 * Checks a server row and turns it into a pending order's observable fields. The constructor fills
 * them once from the row and the product configuration; later quotes go through `update`, which
 * moves `currentPrice` and leaves the order's own `price` alone.
 */
import { action, computed, makeObservable } from 'mobx'
import * as is from '@/core/net/answers'
import { cutPadded } from '@/core/numbers/cut'
import { numRoundToStr } from '@/core/numbers/format'
import { everyField } from '../everyField'
import type { ProductConfig } from '../products/Item'
import { TradeItem } from '../TradeItem'
import { commonFields, figureOrZero, ratioOf, tradeFields } from '../tradeRow'

export const orderRow = is.record({ ...tradeFields, price: figureOrZero })
export type OrderRow = is.Checked<typeof orderRow>

/** One limit order that waits to open a position. Only the market price beside it changes. */
export class Item extends TradeItem {
  price: number | string = 0
  currentPrice: number | string = 0
  lever = 0
  stopLoss: number | string = 0
  stopProfit: number | string = 0
  rate = 0

  constructor(row: OrderRow, config?: Partial<ProductConfig>) {
    super()
    const fields = commonFields(row, config)
    // These come after `fields`, so they win over entries of the same name. Both stops become
    // strings with two decimals, the loss without its sign.
    Object.assign(this, fields, {
      price: cutPadded(row.price, fields.priceDigit),
      opPrice: cutPadded(row.opPrice, fields.priceDigit),
      margin: row.margin,
      lever: row.lever,
      stopLoss: Math.abs(ratioOf(row.stopLoss, row.margin)).toFixed(2),
      stopProfit: ratioOf(row.stopProfit, row.margin).toFixed(2),
    })
    makeObservable(this, {
      ...everyField(this),
      stopLossPrice: computed,
      stopProfitPrice: computed,
      update: action,
    })
  }

  update(record: string[]) {
    // Passing the present value as the fallback keeps it when `record[2]` can't be read.
    this.currentPrice = numRoundToStr(record[2], String(this.currentPrice), this.priceDigit)
  }
}
