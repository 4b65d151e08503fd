import { cutPadded } from '@/core/numbers/cut'
import { math } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import type { Level } from './BookSide'

export type Entry = Pick<Level, 'price' | 'amount'>

/** The levels on their own side of the market price, that price included; empty while there is no price. */
export function beyondPrice(levels: readonly Level[], isBid: boolean, price: number): readonly Level[] {
  if (!(price > 0)) return []
  const start = levels.findIndex(({ value }) => (isBid ? value <= price : value >= price))
  return start < 0 ? [] : levels.slice(start)
}

/**
 * The first buckets of a price step, each with the sum of its levels. Bids are rounded down and asks up, so
 * that no bucket shows a better price than its levels have.
 */
export function mergedBy(
  step: string,
  levels: readonly Level[],
  isBid: boolean,
  digits: number,
  most: number,
): Entry[] {
  const merged: Entry[] = []
  for (const { price, amount } of levels) {
    const bucket = cutPadded(parseStep(price, step, isBid ? 'trunc' : 'ceil'), digits)
    const last = merged[merged.length - 1]
    if (last?.price === bucket) last.amount = new math(last.amount).plus(amount).toFixed()
    else if (merged.length < most) merged.push({ price: bucket, amount })
    else break
  }
  return merged
}
