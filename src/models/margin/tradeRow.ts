import * as is from '@/core/net/answers'
import { cut } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { divisor } from './decimals'
import type { ProductConfig } from './products/Item'

export const figureOrZero = is.or(is.figure, 0)

/**
 * The server's fields that open positions, closed ones and pending orders have in common. Only the ids are required:
 * the user must be able to close a position that lacks a figure.
 */
export const tradeFields = {
  id: is.id,
  commodityCode: is.key,
  contractCode: is.textOrEmpty,
  currency: is.textOrEmpty,
  opPrice: figureOrZero,
  isBuy: is.flag,
  lever: is.numberOrZero,
  margin: is.numberOrZero,
  serviceCharge: is.numberOrZero,
  /** The fee for a night. */
  deferFee: is.numberOrZero,
  priceDigit: is.or(is.digits, 0),
  volume: is.numberOrZero,
  /** Contains "D" when the position is held overnight. */
  tradeMode: is.textOrEmpty,
  tradeTime: is.numberOrZero,
  /** Amounts of money; the sign of the loss doesn't matter. */
  stopLoss: figureOrZero,
  stopProfit: figureOrZero,
  stopLossBegin: figureOrZero,
  stopProfitBegin: figureOrZero,
  marginType: is.numberOrZero,
}
export type TradeRow = { [Name in keyof typeof tradeFields]: is.Checked<(typeof tradeFields)[Name]> }

export const commonFields = (row: TradeRow, config?: Partial<ProductConfig>) => ({
  config,
  uid: String(row.id),
  id: row.commodityCode,
  code: row.contractCode,
  crypto: row.commodityCode.includes('USDT'),
  coin: row.commodityCode.replace('USDT', ''),
  currency: row.currency,
  isBuy: row.isBuy,
  priceDigit: row.priceDigit,
  volume: row.volume,
  serviceCharge: row.serviceCharge,
  deferFee: row.deferFee,
  defer: row.tradeMode.includes('D'),
  tradeTime: row.tradeTime,
  marginType: row.marginType,
  stopLossBegin: row.stopLossBegin,
  stopProfitBegin: row.stopProfitBegin,
})

/** An amount as a ratio of the margin. */
export const ratioOf = (amount: Figure, margin: Figure) => cut(decimalOf(amount).div(divisor(margin)), 2)
