import { differ, merged, notNegative, parseNum, picked, type Raw } from '../raw'

const tierFields = ['maxUserLeverage', 'maxVolume', 'maintenanceMargins'] as const

/** Up to this leverage, a user's positions may be worth `maxVolume`. Lists of tiers are sorted by rising leverage. */
export type RiskTier = Partial<Record<(typeof tierFields)[number], Raw>>

export const tierNumbers = (tier: RiskTier = {}) => ({
  maxUserLeverage: notNegative(tier.maxUserLeverage),
  maxVolume: notNegative(tier.maxVolume),
  maintenanceMargins: notNegative(tier.maintenanceMargins),
})

/** The tiers from a server list. If it only repeats the first known tiers, the known list is returned. */
export function nextTiers(known: RiskTier[], list: unknown): RiskTier[] {
  if (!Array.isArray(list)) return known
  const tiers = list.map((tier) => picked(tier, tierFields))
  if (!tiers.some((tier, index) => differ(known[index], tier, tierFields))) return known
  return tiers.sort((a, b) => parseNum(a.maxUserLeverage) - parseNum(b.maxUserLeverage))
}

/** The tiers with new figures for one of them, or the same list when nothing differs. */
export function withTier(tiers: RiskTier[], { maxUserLeverage, maxVolume, maintenanceMargins }: RiskTier) {
  const known = tiers.find((tier) => tier.maxUserLeverage === maxUserLeverage)
  if (!known) return tiers
  const changed = merged(known, { maxVolume, maintenanceMargins })
  return changed === known ? tiers : tiers.map((tier) => (tier === known ? changed : tier))
}

export const byLeverage = (tiers: RiskTier[]) =>
  Object.fromEntries(tiers.map(({ maxUserLeverage, ...figures }) => [String(maxUserLeverage), figures]))

/** The same in numbers. A tier with a negative figure counts as all zeros. */
export function numbersByLeverage(tiers: RiskTier[]) {
  const entries = Object.entries(byLeverage(tiers)).map(([leverage, tier]) => {
    const key = parseNum(leverage)
    const maxVolume = parseNum(tier.maxVolume)
    const maintenanceMargins = parseNum(tier.maintenanceMargins)
    return Math.min(key, maxVolume, maintenanceMargins) < 0
      ? ([0, { maxVolume: 0, maintenanceMargins: 0 }] as const)
      : ([key, { maxVolume, maintenanceMargins }] as const)
  })
  return Object.fromEntries<{ maxVolume: number; maintenanceMargins: number }>(entries)
}

/** The lowest tier that allows the leverage, of those up to the contract's highest leverage. */
export function tierForLeverage(tiers: RiskTier[], leverage: number, contractMax: number) {
  for (let at = tiers.length - 1; at >= 0; at -= 1) {
    const highest = parseNum(tiers[at]?.maxUserLeverage)
    if (highest > contractMax) continue
    if (highest === leverage) return tierNumbers(tiers[at])
    if (highest < leverage) return tierNumbers(tiers[at + 1])
  }
  return tierNumbers(tiers[0])
}

/** The highest tier that can still hold positions of this value. */
export function tierForValue(tiers: RiskTier[], value = 0) {
  const fitting = tiers.map(tierNumbers).filter(({ maxVolume }) => maxVolume >= value)
  return fitting.at(-1) ?? tierNumbers(tiers[0])
}
