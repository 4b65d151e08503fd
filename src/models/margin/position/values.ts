/*
 * Checks a position's row and derives from it what the position holds and how far the user may
 * change it. `valuesOf` gives the current figures and `rangesOf` the limits; a position's `init`
 * merges both into itself and then calculates the profit, so every new row replaces both sets
 * together.
 */
import * as is from '@/core/net/answers'
import { cut, cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { divisor } from '../decimals'
import type { ProductConfig } from '../products/Item'
import { commonFields, figureOrZero, ratioOf, tradeFields } from '../tradeRow'
import { lossPrice, profitPrice } from '../triggerPrice'

export const positionRow = is.record({
  ...tradeFields,
  price: figureOrZero,
  deferDays: is.numberOrZero,
  time: is.numberOrZero,
})
export type PositionRow = is.Checked<typeof positionRow>

/** A position's fields from the server's row. */
export function valuesOf(row: PositionRow, config?: Partial<ProductConfig>) {
  const fields = commonFields(row, config)
  const margin = decimalOf(row.margin).toNumber()
  const stopLoss = Math.abs(ratioOf(row.stopLoss, margin))
  const stopProfit = ratioOf(row.stopProfit, margin)
  // The editable fields and their accepted twins start equal, which means that no edit is open. A
  // new row therefore also overwrites an edit that wasn't sent.
  return {
    ...fields,
    price: cutPadded(row.price, fields.priceDigit),
    opPrice: cutPadded(row.opPrice, fields.priceDigit),
    _opPrice: row.opPrice,
    margin,
    mgOR: margin,
    lever: row.lever,
    leverOR: row.lever,
    deferDays: row.deferDays,
    time: row.time,
    stopLoss,
    slOR: stopLoss,
    _stopLoss: row.stopLoss,
    stopProfit,
    spOR: stopProfit,
    _stopProfit: row.stopProfit,
  }
}

/**
 * A larger loss means a lower price for a buyer but a higher one for a seller, so the order of two
 * limit prices depends on the side.
 */
const sorted = (a: number, b: number): [number, number] => (a < b ? [a, b] : [b, a])

/** The limits within which the user may change a position. All are 0 until the configuration is loaded. */
export function rangesOf(row: PositionRow, config: Partial<ProductConfig> = {}) {
  const [marginMin = 0] = config.depositList ?? []
  const [leverMin = 0, leverMax = 0] = config.leverList ?? []
  const [stopLossMin = 0, stopLossMax = 0] = (config.stopLossList ?? []).map(Math.abs)
  const [stopProfitMin = 0, stopProfitMax = 0] = config.stopProfitList ?? []
  // The value stays fixed while margin changes, so the lowest leverage sets the highest margin:
  // 100 at leverage 10 is worth 1000, and a `leverMin` of 5 allows up to 200.
  const notional = decimalOf(row.margin).times(decimalOf(row.lever))
  const opening = { ...row, priceDigit: Number(row.priceDigit) || 0 }
  const losses = sorted(lossPrice(opening, stopLossMin), lossPrice(opening, stopLossMax))
  const profits = sorted(profitPrice(opening, stopProfitMin), profitPrice(opening, stopProfitMax))
  // `within` takes a maximum of 0 as no limit, so the price limits stay 0 while their list is
  // absent.
  return {
    marginMin,
    marginMax: leverMin ? cut(notional.div(divisor(leverMin)), 2) : 0,
    leverMin,
    leverMax,
    stopLossMin,
    stopLossMax,
    stopLossPriceMin: config.stopLossList ? losses[0] : 0,
    stopLossPriceMax: config.stopLossList ? losses[1] : 0,
    stopProfitMin,
    stopProfitMax,
    stopProfitPriceMin: config.stopProfitList ? profits[0] : 0,
    stopProfitPriceMax: config.stopProfitList ? profits[1] : 0,
  }
}
