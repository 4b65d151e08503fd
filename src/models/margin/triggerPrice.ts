import { decimalOf, type Figure } from '@/core/numbers/math'
import { cut, divisor } from './decimals'

/** Where a position stands: its opening price, leverage and side, and the decimals of its prices. */
type Stand = { opPrice: Figure; lever: Figure; isBuy: boolean; priceDigit: number }

/**
 * The price at which a position has lost or won so many times its margin. The product comes before the quotient, so
 * that a price that comes out even isn't cut one step short.
 */
const priceAt = ({ opPrice, lever, priceDigit }: Stand, ratio: Figure, isAbove: boolean) => {
  const distance = decimalOf(opPrice).times(decimalOf(ratio)).div(divisor(lever))
  const opening = decimalOf(opPrice)
  return cut(isAbove ? opening.plus(distance) : opening.minus(distance), priceDigit)
}

export const lossPrice = (stand: Stand, ratio: Figure) => priceAt(stand, ratio, !stand.isBuy)
export const profitPrice = (stand: Stand, ratio: Figure) => priceAt(stand, ratio, stand.isBuy)
