import { Core } from '@/core/Core'
import { Favor } from '@/market/Favor'
import type { Kind } from '@/market/favorites/keys'
import { TAB_INDEX } from '@/market/TAB_INDEX'

export type Engine = 'cfd' | 'spot' | 'perpetual'

const engineOf: Record<Kind, Engine> = {
  margin: 'cfd',
  // A Flarion product uses the quotes of its underlying margin product.
  binary: 'cfd',
  spot: 'spot',
  perpetual: 'perpetual',
}

/** The engines that feed a favourites group; without favourites, the one that feeds the suggestions. */
export function favoriteEngines(group?: Kind | 'all'): Engine[] {
  if (!Favor.hasFavor) return ['spot']
  const kinds = group === 'all' ? Favor.tabKeys : [group]
  return [...new Set(kinds.flatMap((kind) => (kind && kind !== 'all' ? engineOf[kind] : [])))]
}

const tabEngines: Record<number, Engine[]> = {
  [TAB_INDEX.MARGIN]: ['cfd'],
  [TAB_INDEX.BINARY]: ['cfd'],
  [TAB_INDEX.SPOT]: ['spot'],
  [TAB_INDEX.PERPETUAL]: ['perpetual'],
}

/** The engines that feed a tab of the product lists. */
export const enginesOf = (tab: number, favoriteGroup?: Kind | 'all') =>
  tab === TAB_INDEX.FAVORITE ? favoriteEngines(favoriteGroup) : (tabEngines[tab] ?? [])

/** Holds the quote rows of some engines for a list. */
export const openStreams = (holder: string, engines: Engine[]) => {
  for (const engine of engines) Core.Launcher[engine].startData(holder)
}

/** Releases all engines, whichever of them the list held. */
export const closeStreams = (holder: string) => {
  for (const engine of ['cfd', 'spot', 'perpetual'] as const) Core.Launcher[engine].endData(holder)
}
