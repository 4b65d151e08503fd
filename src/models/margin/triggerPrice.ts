import { cut } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { divisor } from './decimals'

/** A position's opening price, leverage and side, and the decimals of its prices. */
type Opening = { opPrice: Figure; lever: Figure; isBuy: boolean; priceDigit: number }

/**
 * The price at which a position's loss or profit is the given ratio of its margin. It multiplies before it
 * divides, so that an exact result isn't truncated one step too low.
 */
const priceAt = ({ opPrice, lever, priceDigit }: Opening, ratio: Figure, isAbove: boolean) => {
  // A ratio such as a third is not exact.
  const distance = decimalOf(opPrice).times(decimalOf(ratio)).div(divisor(lever)).sd(15)
  const opening = decimalOf(opPrice)
  return cut(isAbove ? opening.plus(distance) : opening.minus(distance), priceDigit)
}

export const lossPrice = (position: Opening, ratio: Figure) => priceAt(position, ratio, !position.isBuy)
export const profitPrice = (position: Opening, ratio: Figure) => priceAt(position, ratio, position.isBuy)
