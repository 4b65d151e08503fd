/*
 * Turns one row of the closed-positions answer into an item with its figures worked out.
 * `recordRow` checks the row's shape, then the constructor derives everything in one pass: prices
 * padded to the product's digits, income and rate, and the two stops as ratios of the margin.
 * Afterwards `updateCloseSource` is the one method here that changes the item.
 */
import { action, computed, makeObservable } from 'mobx'
import * as is from '@/core/net/answers'
import { cut, cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { divisor } from '../decimals'
import { everyField } from '../everyField'
import type { ProductConfig } from '../products/Item'
import { TradeItem } from '../TradeItem'
import { commonFields, figureOrZero, tradeFields } from '../tradeRow'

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
export class Item extends TradeItem {
  cpPrice: number | string = 0
  lever = 0
  deferDays = 0
  luckyDeduction?: number = undefined
  time = 0
  stopLoss = 0
  stopProfit = 0
  rate: number | string = 0
  closeSource = ''

  constructor(row: RecordRow, config: Partial<ProductConfig> | undefined, hasBonus: boolean) {
    super()
    const fields = commonFields(row, config)
    const income = cut(decimalOf(row.income), 2)
    const margin = divisor(row.margin)
    // Worked out from the income already cut to two decimals, so that both figures agree: 5.678 on
    // a margin of 50 gives an income of 5.67 and a rate of "11.34".
    const rate = decimalOf(income).times(100).div(margin)
    // The row's stops are amounts, and the item keeps them as shares of the margin: a stop-loss of
    // -25 on a margin of 50 is stored as 0.5.
    const ratio = (amount: Figure) => decimalOf(amount).div(margin).toNumber()
    Object.assign(this, fields, {
      opPrice: cutPadded(row.opPrice, fields.priceDigit),
      cpPrice: cutPadded(row.cpPrice, fields.priceDigit),
      margin: row.margin,
      lever: row.lever,
      deferDays: row.deferDays,
      luckyDeduction: hasBonus ? row.luckyDeduction : undefined,
      time: row.time,
      // Not cut: their prices must be those that the open position had.
      stopLoss: Math.abs(ratio(row.stopLoss)),
      stopProfit: ratio(row.stopProfit),
      income,
      rate: rate.toFixed(2),
      closeSource: row.closeSource,
    })
    makeObservable(this, {
      ...everyField(this),
      stopLossPrice: computed,
      stopProfitPrice: computed,
      updateCloseSource: action,
    })
  }

  updateCloseSource(closeSource: string) {
    this.closeSource = closeSource
  }
}
