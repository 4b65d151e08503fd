/*
 * Previews what an open position would look like with more margin, without changing the position.
 * The position's value is held constant, so extra margin lowers the leverage, and the trigger
 * prices then move away from the opening price because the same ratio now applies to a larger
 * margin.
 */
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import type { Position } from '@/models/margin/trades'
import { notionalOf, triggerText } from '../marginTexts'

type Estimates = Record<'margin' | 'tpPrice' | 'slPrice' | 'leverage', string>
type PositionFigures = Pick<
  Position,
  'mgOR' | 'leverOR' | 'isBuy' | 'priceDigit' | '_opPrice' | '_stopProfit' | '_stopLoss'
>

export const noEstimates: Estimates = { margin: '--', tpPrice: '--', slPrice: '--', leverage: '--' }

/** A position's figures after margin is added. Its value and its trigger ratios stay the same. */
export function marginEstimates(position: PositionFigures, added: Figure): Estimates {
  const { mgOR, leverOR, isBuy, priceDigit } = position
  const margin = decimalOf(added).plus(mgOR)
  // With a margin of 100 at 10x the value is 1000, so adding 100 gives 1000 / 200 = 5x.
  const lever = notionalOf(mgOR, leverOR).div(margin).dp(2, math.ROUND_HALF_UP)
  const opening = decimalOf(position._opPrice)
  // A stored profit of 50 on that position, opened at 100, moves from a distance of 5 to 100 * 50
  // / (5 * 100) = 10.
  const priceOf = (amount: Figure, isAbove: boolean) => {
    const distance = opening.times(decimalOf(amount).abs()).div(lever.times(mgOR))
    const price = isAbove ? opening.plus(distance) : opening.minus(distance)
    return triggerText(price.dp(priceDigit, math.ROUND_HALF_UP), { digits: priceDigit })
  }
  return {
    margin: figure(margin, { digits: 2 }),
    tpPrice: priceOf(position._stopProfit, isBuy),
    slPrice: priceOf(position._stopLoss, !isBuy),
    leverage: figure(lever, { digits: 2, suffix: ' X' }),
  }
}
