import { Core } from '@/core/Core'
import type { Kind } from '@/core/trading/kinds'
import { Favor } from '@/market/Favor'
import { type MarketTab, TAB_INDEX } from '@/market/TAB_INDEX'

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

/** The engines that feed a tab of the product lists. */
export function enginesOf(tab: number, favoriteGroup?: Kind | 'all'): Engine[] {
  const engines: Record<number, () => Engine[]> = {
    [TAB_INDEX.FAVORITE]: () => favoriteEngines(favoriteGroup),
    [TAB_INDEX.MARGIN]: () => [engineOf.margin],
    [TAB_INDEX.BINARY]: () => [engineOf.binary],
    [TAB_INDEX.SPOT]: () => [engineOf.spot],
    [TAB_INDEX.PERPETUAL]: () => [engineOf.perpetual],
  } satisfies Record<MarketTab, unknown>
  return engines[tab]?.() ?? []
}

/** Holds the quote rows of some engines for a list. */
export const openStreams = (holder: string, engines: Engine[]) => {
  for (const engine of engines) Core.Launcher[engine].startData(holder)
}

/** Releases all engines, whichever of them the list held. */
export const closeStreams = (holder: string) => {
  for (const engine of ['cfd', 'spot', 'perpetual'] as const) Core.Launcher[engine].endData(holder)
}
