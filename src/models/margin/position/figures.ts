import { cut, cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { cutIfClear, cutShare, divisor } from '../decimals'
import type { Item } from './Item'

/** Clamps the value to a range. A range that isn't known yet limits nothing: the server checks the value. */
export const within = (value: Figure, least: number, most: number) => {
  const wanted = decimalOf(value).toNumber()
  return most ? Math.min(Math.max(wanted, least), most) : wanted
}

/** Profit and loss at the current price. Prices are counted in whole steps, so that their difference is exact. */
export function profitOf({ priceDigit, opPrice, price, isBuy, leverOR, mgOR }: Item, digits: number) {
  const step = 10 ** priceDigit
  const opening = Math.round(Number(opPrice) * step)
  const gain = (Math.round(Number(price) * step) - opening) * (isBuy ? 1 : -1)
  const lever = Number(leverOR)
  const income = cutShare([gain, lever, mgOR], opening, digits)
  return {
    originIncome: (gain * lever * mgOR) / (opening || 1),
    income,
    rate: cutShare([income, 100], mgOR, 2),
  }
}

/** The leverage that keeps the position's value the same with another margin. */
export const leverWith = ({ leverOR, mgOR }: Item, margin: number) =>
  cutPadded(decimalOf(leverOR).times(mgOR).div(divisor(margin)), 2)

/** The ratio of the margin that is won or lost at a price above, or below, the opening price. */
export function ratioAt({ opPrice, volume, mgOR }: Item, price: number, isAbove: boolean) {
  const move = decimalOf(price).minus(decimalOf(opPrice))
  return (isAbove ? move : move.negated()).times(volume).div(divisor(mgOR)).toNumber()
}

/** The price above, or below, the opening price at which an amount of money is won or lost. */
export function priceAfter({ _opPrice, leverOR, mgOR }: Item, amount: Figure, isAbove: boolean) {
  const opening = decimalOf(_opPrice)
  const quantity = cut(decimalOf(leverOR).times(mgOR).div(divisor(opening)), 8)
  const distance = decimalOf(amount).div(divisor(quantity))
  return (isAbove ? opening.plus(distance) : opening.minus(distance)).toNumber()
}

/** The price at which the account's `cover` is used up. `ownIncome` is the part of it that this position earns. */
export function liquidationPrice(item: Item, cover: number, ownIncome: number): number {
  const opening = Number(item.opPrice)
  const perCoin = (item.isBuy ? -opening : opening) / (item.margin * Number(item.lever))
  const size = opening + Math.abs(perCoin) * (Math.abs(cover) + Math.abs(ownIncome))
  const fast = cutIfClear(opening + perCoin * (cover - ownIncome), item.priceDigit, size)
  return fast ?? exactLiquidationPrice(item, cover, ownIncome)
}

function exactLiquidationPrice(item: Item, cover: number, ownIncome: number) {
  const opening = decimalOf(item.opPrice)
  const value = decimalOf(item.margin).times(decimalOf(item.lever))
  if (value.isZero()) return 0
  const distance = decimalOf(cover).minus(ownIncome).times(opening).div(value)
  return cut(item.isBuy ? opening.minus(distance) : opening.plus(distance), item.priceDigit)
}
