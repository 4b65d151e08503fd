import { cutPadded } from '@/core/numbers/cut'
import { figure } from '@/core/numbers/figure'
import { type Decimal, decimalOf, math } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Position } from '@/models/margin/trades'
import type { TpslField } from '../../sheet/edit/tpslValue'
import {
  getPnlRateToTriggerPrice,
  getPnlToTriggerPrice,
  getTriggerPriceToPnl,
  getTriggerPriceToPnlRate,
} from '../../sheet/edit/triggerPrice'
import { notionalOf, profitRate } from '../marginTexts'

export type PositionFigures = Pick<
  Position,
  | 'isBuy'
  | 'marginType'
  | 'opPrice'
  | 'mgOR'
  | 'leverOR'
  | 'income'
  | 'stopProfitMin'
  | 'stopProfitMax'
  | 'stopLossMin'
  | 'stopLossMax'
>
type Digits = Record<'price' | 'rate' | 'total', number>
/** Both ends as the user reads them, the smaller first. */
export type Bounds = { min: string; max: string }

/** The largest take-profit or stop-loss amount of a cross position. */
const crossLimit = decimalOf(1_000_000)

/** A cross position's triggers must be beyond its current profit or loss. */
function crossAmounts({ income }: PositionFigures, digits: number) {
  const step = decimalOf(1).shiftedBy(-digits)
  return {
    profit: [math.max(income, 0).plus(step), crossLimit],
    loss: [crossLimit.negated(), math.min(income, 0).minus(step)],
  }
}

/**
 * An isolated position's triggers must be within the product's ratios, and beyond its current profit rate.
 */
function isolatedRates(position: PositionFigures) {
  const percent = (ratio: number) => decimalOf(cutPadded(decimalOf(ratio).times(100), 2))
  const [profitMin, profitMax] = [percent(position.stopProfitMin), percent(position.stopProfitMax)]
  const [lossMin, lossMax] = [percent(-position.stopLossMax), percent(-position.stopLossMin)]
  const now = profitRate(position.income, position.mgOR)
  const isBetween = (min: Decimal, max: Decimal) => now.gte(min) && now.lte(max)
  return {
    profit: [isBetween(profitMin, profitMax) ? now : profitMin, profitMax],
    loss: [lossMin, isBetween(lossMin, lossMax) ? now : lossMax],
  }
}

/** The allowed range of each of the six fields. Bounds are calculated in full precision and cut last. */
export function tpslRange(position: PositionFigures, digits: Digits): Record<TpslField, Bounds> {
  const { opPrice, mgOR, isBuy } = position
  const notional = notionalOf(mgOR, position.leverOR)
  const isCross = position.marginType === TRADE_TYPE_CROSS
  const given = isCross ? crossAmounts(position, digits.total) : isolatedRates(position)
  const priceOf = (bound: Decimal) =>
    isCross
      ? getPnlToTriggerPrice(opPrice, notional, bound, isBuy)
      : getPnlRateToTriggerPrice(opPrice, notional, mgOR, bound, isBuy)
  const amountAt = (price: Decimal) => getTriggerPriceToPnl(opPrice, notional, price, isBuy)
  const rateAt = (price: Decimal) => getTriggerPriceToPnlRate(opPrice, notional, mgOR, price, isBuy)
  const bounds = (ends: Decimal[], form: keyof Digits) => ({
    min: figure(math.min(...ends), { digits: digits[form], commas: false }),
    max: figure(math.max(...ends), { digits: digits[form], commas: false }),
  })
  const reachable = (price: Decimal) => math.max(price, 0)
  const [profits, losses] = [given.profit.map(priceOf), given.loss.map(priceOf)]
  return {
    tpPrice: bounds(profits.map(reachable), 'price'),
    profit: bounds(profits.map(amountAt), 'total'),
    profitRate: bounds(profits.map(rateAt), 'rate'),
    slPrice: bounds(losses.map(reachable), 'price'),
    loss: bounds(losses.map(amountAt), 'total'),
    lossRate: bounds(losses.map(rateAt), 'rate'),
  }
}
