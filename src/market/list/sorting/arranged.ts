import { AscDesc } from '@/core/lists/AscDesc'
import type { MarketRow } from '@/market/rows/MarketRow'
import { SORT_BY } from './SORT_BY'

export type Order = { sortBy: number; ascDesc: number }
export type Choice = Order & {
  searchVal: string
  /** Whether the search looks at ids too, beside names. */
  searchesIds?: boolean
  /** Only favourites. */
  isFavor: boolean
}

const number = (value: MarketRow['price']) => Number(value) || 0

export const tradedValueOf = ({ price, total }: MarketRow) => number(price) * number(total)

/** The change as a fraction of the reference price; zero without one. */
function changeOf({ price, prev }: MarketRow) {
  const reference = number(prev)
  return reference ? (number(price) - reference) / reference : 0
}

const figures: Record<number, (row: MarketRow) => number> = {
  [SORT_BY.VOLUME]: tradedValueOf,
  [SORT_BY.PRICE]: ({ price }) => number(price),
  [SORT_BY.CHANGE]: changeOf,
}

const nameOf = ({ extra }: MarketRow) => extra.name[0]

const alphabet = new Intl.Collator()
let places = new Map<string, number>()

/**
 * Each name's alphabetical rank. Comparing names is slow, so the ranks are rebuilt only when a new name
 * appears.
 */
function placesIn(rows: readonly MarketRow[]) {
  if (rows.some((row) => !places.has(nameOf(row)))) {
    const names = [...new Set([...places.keys(), ...rows.map(nameOf)])].sort(alphabet.compare)
    places = new Map(names.map((name, place) => [name, place]))
  }
  return (row: MarketRow) => places.get(nameOf(row))!
}

/** The rows sorted by a column. The sort is stable. */
export function sorted(rows: readonly MarketRow[], { sortBy, ascDesc }: Order): MarketRow[] {
  const sign = ascDesc === AscDesc.ASC ? 1 : -1
  const figureOf = sortBy === SORT_BY.NAME ? placesIn(rows) : figures[sortBy]
  if (!figureOf) return [...rows]
  // Read each row's key once, not in every comparison: this runs for hundreds of rows on every tick.
  const keyed = rows.map((row) => ({ row, figure: figureOf(row) }))
  return keyed.sort((a, b) => sign * (a.figure - b.figure)).map(({ row }) => row)
}

/** The rows that match the search, in the chosen order. */
export function arranged(rows: readonly MarketRow[], choice: Choice): MarketRow[] {
  const { searchVal, searchesIds = true, isFavor, ...order } = choice
  const text = searchVal.toLowerCase()
  const hasText = (name?: string) => !!name?.toLowerCase().includes(text)
  const isFound = (row: MarketRow) => !text || hasText(nameOf(row)) || (searchesIds && hasText(row.id))
  return sorted(
    rows.filter((row) => isFound(row) && (!isFavor || row.extra.isFavor)),
    order,
  )
}
