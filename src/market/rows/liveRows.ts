import { compareShallow, computed, type IComputedValue } from 'mobx'
import type { MarketRow } from './MarketRow'

type Options<Source> = {
  /** What the rows are made from: quote rows, which change in place, or products. */
  sources: () => Source[]
  make: (source: Source) => MarketRow
  /** Reads the counter that moves with the quotes. */
  tick: () => unknown
}

/**
 * Rows that are rebuilt on every tick. Only their quotes are read again; the product data is computed once.
 */
export function liveRows<Source>({ sources, make, tick }: Options<Source>) {
  const known = computed(sources, { equals: compareShallow })
  const made = computed(() => known.get().map(make))
  const starred = computed(() => made.get().filter(({ extra }) => extra.isFavor))
  const now = (rows: IComputedValue<MarketRow[]>) => () => {
    tick()
    return rows.get().map((row) => row.now())
  }
  return { all: now(made), favorites: now(starred) }
}
