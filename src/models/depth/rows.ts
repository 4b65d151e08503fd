import { math } from '@/core/numbers/math'
import { RESTRICT } from '@/core/numbers/RESTRICT'
import type { Entry } from './grouping'

/** One side of a row; products differ in what they call the amount. */
type RowSide<Amount extends string> = {
  price: string
  /** The side's amounts from the first row to this one. */
  accumulate: number
  /** Length of the bar in percent. */
  rate: number
} & { [name in Amount]: string }
export type DepthRow<Amount extends string> = { bid?: RowSide<Amount>; ask?: RowSide<Amount> }

/** The next round figure that a bar can be measured against: 10 for 7.3, 200 for 123. */
export function barScale(total: number): number {
  if (!(total >= 1)) return 1
  const unit = 10 ** (String(Math.ceil(total)).length - 1)
  return unit === 1 ? 10 : Math.ceil(total / unit) * unit
}

const runningSums = (entries: readonly Entry[]) => {
  let sum = new math(0)
  return entries.map(({ amount }) => {
    sum = sum.plus(amount)
    return sum.toNumber()
  })
}

/** Pairs bids and asks into rows, and returns the larger of the two totals with them. */
export function rowsOf<Amount extends string>(
  bids: readonly Entry[],
  asks: readonly Entry[],
  amountName: Amount,
) {
  const [bidSums, askSums] = [runningSums(bids), runningSums(asks)]
  const total = Math.max(bidSums[bidSums.length - 1] ?? 0, askSums[askSums.length - 1] ?? 0)
  const scale = barScale(total)
  const sideOf = (entry: Entry | undefined, accumulate = 0) =>
    entry &&
    ({
      price: entry.price,
      [amountName]: entry.amount,
      accumulate,
      rate: RESTRICT.float(new math(accumulate).div(scale).times(100), 8),
    } as RowSide<Amount>)
  const rows = Array.from({ length: Math.max(bids.length, asks.length) }, (_, at): DepthRow<Amount> => {
    const [bid, ask] = [sideOf(bids[at], bidSums[at]), sideOf(asks[at], askSums[at])]
    return { ...(bid && { bid }), ...(ask && { ask }) }
  })
  return { rows, total }
}
