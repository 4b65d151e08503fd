import { decimalOf, type Figure } from '@/core/numbers/math'
import { cut, divisor } from './decimals'
import type { ListRow } from './PolledList'
import type { ProductConfig } from './products/Item'

/** What open positions, closed ones and pending orders have in common on the wire. */
export type TradeRow = ListRow & {
  contractCode: string
  currency: string
  opPrice: Figure
  isBuy: boolean
  lever: number
  margin: number
  serviceCharge: number
  /** The fee for a night. */
  deferFee: number
  priceDigit: number
  volume: number
  /** Contains "D" when the position is held overnight. */
  tradeMode: string
  tradeTime: number
  /** Amounts of money; the loss counts by its size. */
  stopLoss: Figure
  stopProfit: Figure
  stopLossBegin: Figure
  stopProfitBegin: Figure
  marginType: number
}

export const commonFields = (row: TradeRow, config?: Partial<ProductConfig>) => ({
  config,
  uid: String(row.id),
  id: row.commodityCode,
  code: row.contractCode,
  crypto: row.commodityCode.includes('USDT'),
  coin: row.commodityCode.replace('USDT', ''),
  currency: row.currency,
  isBuy: row.isBuy,
  priceDigit: Number(row.priceDigit) || 0,
  volume: row.volume,
  serviceCharge: row.serviceCharge,
  deferFee: row.deferFee,
  defer: !!row.tradeMode?.includes('D'),
  tradeTime: row.tradeTime,
  marginType: row.marginType,
  stopLossBegin: row.stopLossBegin,
  stopProfitBegin: row.stopProfitBegin,
})

/** An amount as a ratio of the margin. */
export const ratioOf = (amount: Figure, margin: Figure) => cut(decimalOf(amount).div(divisor(margin)), 2)
