import { figure } from '@/core/numbers/figure'
import { type Decimal, decimalOf, math } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Item as Position } from '@/models/margin/position/Item'
import type { TpslField } from '../../sheet/edit/tpslValue'
import {
  getPnlRateToTriggerPrice,
  getPnlToTriggerPrice,
  getTriggerPriceToPnl,
  getTriggerPriceToPnlRate,
} from '../../sheet/edit/triggerPrice'
import { profitRate, worthOf } from '../marginTexts'

export type Stand = Pick<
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

/** The largest profit and loss that a trigger of a cross position may stand for. */
const crossLimit = decimalOf(1_000_000)

/** A cross position's triggers lie beyond its present profit or loss. */
function crossAmounts({ income }: Stand, digits: number) {
  const step = decimalOf(1).shiftedBy(-digits)
  return {
    profit: [math.max(income, 0).plus(step), crossLimit],
    loss: [crossLimit.negated(), math.min(income, 0).minus(step)],
  }
}

/** An isolated position's triggers lie within the product's ratios, and beyond its present rate. */
function isolatedRates(position: Stand) {
  const percent = (ratio: number) => decimalOf(ratio).times(100).dp(2, math.ROUND_DOWN)
  const [profitMin, profitMax] = [percent(position.stopProfitMin), percent(position.stopProfitMax)]
  const [lossMin, lossMax] = [percent(-position.stopLossMax), percent(-position.stopLossMin)]
  const now = profitRate(position.income, position.mgOR)
  const isBetween = (min: Decimal, max: Decimal) => now.gte(min) && now.lte(max)
  return {
    profit: [isBetween(profitMin, profitMax) ? now : profitMin, profitMax],
    loss: [lossMin, isBetween(lossMin, lossMax) ? now : lossMax],
  }
}

/** What each of the six entries may be. Every bound is made of uncut figures, and cut last. */
export function tpslRange(position: Stand, digits: Digits): Record<TpslField, Bounds> {
  const { opPrice, mgOR, isBuy } = position
  const worth = worthOf(mgOR, position.leverOR)
  const isCross = position.marginType === TRADE_TYPE_CROSS
  const given = isCross ? crossAmounts(position, digits.total) : isolatedRates(position)
  const priceOf = (bound: Decimal) =>
    isCross
      ? getPnlToTriggerPrice(opPrice, worth, bound, isBuy)
      : getPnlRateToTriggerPrice(opPrice, worth, mgOR, bound, isBuy)
  const amountAt = (price: Decimal) => getTriggerPriceToPnl(opPrice, worth, price, isBuy)
  const rateAt = (price: Decimal) => getTriggerPriceToPnlRate(opPrice, worth, mgOR, price, isBuy)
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
