/*
 * List helpers that take their array as `this`, so they must be called on an array or through
 * `call`. Only `remove` changes that array; the others leave it alone and return a result.
 */
import { numberOr, readNumber } from './decimalText'
import type { Figure } from './math'
import { toDigit } from './steps'

/**
 * Nested lists are flattened and non-numbers compare as 0, but the winner is returned as it was
 * held: the larger of '9' and '10' is the text '10'. On a tie the earlier element stays.
 */
const extreme = (list: unknown[], isBetter: (value: number, best: number) => boolean) => {
  const flat = list.flat(Number.POSITIVE_INFINITY) as Figure[]
  if (!flat.length) throw new Error('An empty list has no smallest or largest element')
  return flat.reduce((best, value) => (isBetter(numberOr(value, 0), numberOr(best, 0)) ? value : best))
}

export const listOperations = {
  unique<Item>(this: Item[]): Item[] {
    return [...new Set(this)]
  },
  /** Removes every element that equals the item, or only the first. */
  remove<Item>(this: Item[], item: Item, isOnlyFirst = false) {
    // After a splice the next element sits at the same index, so the search resumes there and not
    // one further.
    for (let at = this.indexOf(item); at >= 0; at = this.indexOf(item, at)) {
      this.splice(at, 1)
      if (isOnlyFirst) return
    }
  },
  last<Item>(this: Item[]): Item | undefined {
    return this[this.length - 1]
  },
  async filterPromise<Item>(this: Item[], isKept: (item: Item) => Promise<boolean>): Promise<Item[]> {
    // The checks all start at once, and one rejection rejects the whole call.
    const kept = await Promise.all(this.map((item) => isKept(item)))
    return this.filter((_, index) => kept[index])
  },
  min<Item>(this: Item[]): Item {
    return extreme(this, (value, best) => value < best) as Item
  },
  max<Item>(this: Item[]): Item {
    return extreme(this, (value, best) => value > best) as Item
  },
  /** The integers from the first element to the second. */
  generateDigitList(this: Figure[]): number[] {
    const [from = Number.NaN, to = Number.NaN] = this.map(readNumber)
    if (this.length !== 2 || !Number.isFinite(from) || !Number.isFinite(to)) return []
    // Both ends count: 8 to 5 is 3 apart and gives 4 entries.
    const count = Math.floor(Math.abs(from - to)) + 1
    // `|| 0` turns a negative zero into 0.
    return Array.from({ length: count }, (_, index) => (from > to ? from - index : from + index) || 0)
  },
  generateDigitScaleList(this: Figure[]): string[] {
    return listOperations.generateDigitList.call(this).map(toDigit)
  },
}
