import { type Decimal, decimalOf, type Figure, math } from '@/core/numbers/math'
import { RESTRICT } from '@/core/numbers/RESTRICT'
import { TRADE_TYPE_CROSS, TRADE_TYPE_ISOLATION } from '@/core/trading/tradeTypes'

/** The fields of an open position that the calculations need. */
export type HeldPosition = {
  /** While an add-margin sheet edits the position, the value being edited. */
  margin: number
  /** Profit or loss, cut to the coin's digits, and before cutting. */
  income: number
  originIncome: number
  marginType: number
  price: Figure
  volume: Figure
}
/** The same for a pending limit order. */
type HeldOrder = { margin?: number; serviceCharge?: number; marginType: number }

/** A margin account: its free balance, open positions and pending orders. */
export type MarginAccount = { money: number; positions: HeldPosition[]; orders: HeldOrder[] }

/** Sums are decimal: a cent lost to binary fractions would be cut from what the user can move. */
const sum = <Item>(list: Item[], ...values: ((item: Item) => Figure)[]): Decimal =>
  list.reduce(
    (total, item) => values.reduce((part, value) => part.plus(decimalOf(value(item))), total),
    new math(0),
  )

const margin = ({ margin }: HeldPosition | HeldOrder) => margin
const income = ({ income }: HeldPosition) => income
const fee = ({ serviceCharge }: HeldOrder) => serviceCharge
const ofType =
  (type: number) =>
  ({ marginType }: { marginType: number }) =>
    Number(marginType) === type
const isCross = ofType(TRADE_TYPE_CROSS)
const isIsolated = ofType(TRADE_TYPE_ISOLATION)

/** The funds locked in positions and pending orders. */
export const frozen = ({ positions, orders }: MarginAccount) =>
  sum(positions, margin)
    .plus(sum(orders, margin, fee))
    .toNumber()

export const profit = ({ positions }: MarginAccount) => sum(positions, income).toNumber()

export const equity = ({ money, positions, orders }: MarginAccount) =>
  sum(positions, income, margin)
    .plus(sum(orders, margin, fee))
    .plus(money)
    .toNumber()

/** The equity in parts. */
export function separateTotals(account: MarginAccount) {
  const { positions, orders } = account
  const [cross, isolated] = [positions.filter(isCross), positions.filter(isIsolated)]
  const notional = sum(cross, ({ price, volume }) => decimalOf(price).times(decimalOf(volume)))
  const crossMargin = sum(cross, margin)
  return {
    contractTotal: equity(account),
    positionIncome: profit(account),
    positionMargin: sum(positions, margin).toNumber(),
    pendingPosMarginAndFee: sum(orders, margin, fee).toNumber(),
    crossMargin: crossMargin.toNumber(),
    crossPL: sum(cross, income).toNumber(),
    crossMarginRatio: notional.isZero() ? 0 : crossMargin.div(notional).times(100).toNumber(),
    isolatedMargin: sum(isolated, margin).toNumber(),
    isolatedPL: sum(isolated, income).toNumber(),
  }
}

/** The equity that covers the cross positions, in percent of their margin. */
export function marginRatio({ money, positions, orders }: MarginAccount) {
  const cross = positions.filter(isCross)
  if (!cross.length) return 0
  const crossMargin = sum(cross, margin)
  const pending = orders.filter((order) => isCross(order) || isIsolated(order))
  return crossMargin
    .plus(money)
    .plus(sum(pending, margin, fee))
    .plus(sum(cross, ({ originIncome }) => originIncome))
    .div(crossMargin.isZero() ? 1 : crossMargin)
    .times(100)
    .toNumber()
}

/** The balance for a new position, reduced by the losses of cross positions. */
export function available({ money, positions }: Omit<MarginAccount, 'orders'>, digits: number) {
  if (!money) return money
  const free = sum(positions.filter(isCross), income).plus(money)
  return free.isNegative() ? 0 : RESTRICT.float(free, digits)
}

/** The amount that can be transferred out; 30% of all margins is kept back as cover. */
export function transferable({ money, positions, orders }: MarginAccount, digits: number) {
  const cross = sum(positions.filter(isCross), margin).plus(sum(orders.filter(isCross), margin))
  const cover = cross.plus(sum(orders.filter(isIsolated), margin)).times(0.3)
  const free = cross
    .plus(money)
    .plus(sum(positions.filter(isCross), income))
    .minus(cover)
  const amount = math.min(free, money)
  return amount.isPositive() && money > 0 ? RESTRICT.float(amount, digits) : 0
}
