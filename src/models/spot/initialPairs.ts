/*
 * Picks the spot codes out of "code:name" entries and uses them to filter the members of every
 * zone and group.
 */
import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Group } from '@/core/Store'

const isSpot = (code: string) => code.endsWith('_CC')

/** The spot pairs of the initial configuration, and the zones and groups that hold any. */
export function initialPairs({ names, zones, group }: InitialConfig) {
  const codes = names.flatMap((entry) => {
    // An entry without a colon leaves the name undefined and is skipped; "X_CC:" has an empty name
    // and counts.
    const [code = '', name] = entry.split(':')
    return name !== undefined && isSpot(code) ? [code] : []
  })
  const known = new Set(codes)
  const groupOf = (name: string, list: string): Group[] => {
    const members = list.split(';').filter((code) => known.has(code))
    return members.length ? [{ name, list: members }] : []
  }
  return {
    codes,
    zones: zones.flatMap(({ code, list }) => groupOf(code, list)),
    groups: group.flatMap(({ name, list }) => groupOf(name, list)),
  }
}
