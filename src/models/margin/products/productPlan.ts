import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Group } from '@/core/Store'

/** The same list has spot pairs and weekly and monthly contracts, which are not margin products. */
const notMargin = /(_CC|TWT|TWN|TMT)/

/** The margin products of the initial configuration with their groups and zones. */
export function productPlan({ names, group, zones }: Pick<InitialConfig, 'names' | 'group' | 'zones'>) {
  const products = names
    .filter((entry) => entry.includes(':'))
    .map((entry) => entry.split(':')[0]!)
    .filter((name) => !notMargin.test(name))
  const known = new Set(products)
  const onlyMargin = (list: string[]) => list.filter((name) => known.has(name))
  const toGroups = (entries: { name: string; list: string }[]): Group[] =>
    entries
      .map(({ name, list }) => ({ name, list: onlyMargin(list.split(';')) }))
      .filter(({ list }) => list.length)
  return {
    products,
    onlyMargin,
    groups: toGroups(group),
    zones: toGroups(zones.map(({ code, list }) => ({ name: code, list }))),
  }
}
