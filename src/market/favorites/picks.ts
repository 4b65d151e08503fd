import { type Kind, kinds } from '@/core/trading/kinds'
import type { MarketRow } from '../rows/MarketRow'
import { getMarketGroup } from './keys'

/** A suggested favourite. `index` points to the same item in the other list: "all" or its kind's list. */
type Pick = { index: number; favorKey: string; favorCode: string; isSelected: boolean }
export type PickList = Kind | 'all'
export type Picks = Record<PickList, Pick[]>
type Selected = Record<string, string[]>

/** Suggests the rows of each kind, all of them selected. */
export function picksOf(rows: Record<Kind, MarketRow[]>): Picks {
  const byKind = kinds.map((kind) =>
    rows[kind].map(({ extra: { favorKey, favorCode } }, index) => ({
      index,
      favorKey,
      favorCode,
      isSelected: true,
    })),
  )
  const before = (place: number) => byKind.slice(0, place).flat().length
  const lists = kinds.map((kind, place) => [
    kind,
    byKind[place]!.map((pick) => ({ ...pick, index: pick.index + before(place) })),
  ])
  return { ...Object.fromEntries(lists), all: byKind.flat() }
}

/** The same picks with one of them switched, in both of the lists that hold it. */
export function toggledPick(picks: Picks, index: number, list: PickList): Picks {
  const pick = picks[list][index]
  const kind = pick && getMarketGroup(pick.favorKey)
  if (!kind) return picks
  const [inAll, inKind] = list === 'all' ? [index, pick.index] : [pick.index, index]
  const switched = (items: Pick[], place: number) =>
    items.map((item, at) => (at === place ? { ...item, isSelected: !pick.isSelected } : item))
  return { ...picks, all: switched(picks.all, inAll), [kind]: switched(picks[kind], inKind) }
}

/** The selected codes by key. Keys with no selection are included. */
export function getSelected(items: Pick[]): Selected {
  const selected: Selected = {}
  for (const { favorKey, favorCode, isSelected } of items) {
    selected[favorKey] = [...(selected[favorKey] ?? []), ...(isSelected ? [favorCode] : [])]
  }
  return selected
}

export const getDefFavorSelected = (selected: Selected) =>
  Object.entries(selected).filter(([, codes]) => codes.length)
