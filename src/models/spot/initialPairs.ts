import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Group } from '@/core/Store'

const isSpot = (code: string) => code.endsWith('_CC')

/** The spot pairs of the initial configuration, and the zones and groups that hold any. */
export function initialPairs({ names, zones, group }: InitialConfig) {
  const pairs = names.flatMap((entry) => {
    const [code = '', name] = entry.split(':')
    return name !== undefined && isSpot(code) ? [{ code, name }] : []
  })
  const known = new Set(pairs.map(({ code }) => code))
  const groupOf = (name: string, list: string): Group[] => {
    const codes = list.split(';').filter((code) => known.has(code))
    return codes.length ? [{ name, list: codes }] : []
  }
  return {
    pairs,
    zones: zones.flatMap(({ code, list }) => groupOf(code, list)),
    groups: group.flatMap(({ name, list }) => groupOf(name, list)),
  }
}
