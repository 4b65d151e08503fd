import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Group } from '@/core/Store'

/** Spot pairs and the weekly and monthly contracts of the same list are none of ours. */
const foreign = /(_CC|TWT|TWN|TMT)/

/** The margin products of the initial configuration with their groups and zones. */
export function productPlan({ names, group, zones }: Pick<InitialConfig, 'names' | 'group' | 'zones'>) {
  const products = names
    .filter((entry) => entry.includes(':'))
    .map((entry) => entry.split(':')[0]!)
    .filter((name) => !foreign.test(name))
  const known = new Set(products)
  const ours = (list: string[]) => list.filter((name) => known.has(name))
  const filed = (entries: { name: string; list: string }[]): Group[] =>
    entries.map(({ name, list }) => ({ name, list: ours(list.split(';')) })).filter(({ list }) => list.length)
  return {
    products,
    ours,
    groups: filed(group),
    zones: filed(zones.map(({ code, list }) => ({ name: code, list }))),
  }
}
