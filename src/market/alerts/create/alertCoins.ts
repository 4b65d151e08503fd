/*
 * Turns the market rows of a kind into picker entries, joining each row with its label and the
 * full coin name from the wallet.
 */
import { Core } from '@/core/Core'
import type { AlertKind } from '../alertKinds'

/** A product in the picker. */
export type AlertCoin = {
  kind: AlertKind
  /** Becomes the alert's `symbol`. */
  id: string
  /** The code of its quote card. */
  chart: string
  name: string
  quote: string
  icon?: string
  fullName: string
  searchName: string
}

export function alertCoins(kind: AlertKind): AlertCoin[] {
  // Without a wallet the list is empty, and each entry falls back to its short name.
  const coins = Core.Launcher.user.wallet?.toCrypto ?? []
  const fullNames = new Map(coins.map(({ code, fullName }) => [code, fullName || code]))
  return kind.rows().map((row) => {
    const id = kind.symbolOf(row)
    // The short name comes from the row, while quote and icon come from the label.
    const [name] = row.extra.name
    const { name: pair, icon } = kind.label(id)
    return {
      kind,
      id,
      chart: row.code,
      name,
      quote: pair[1] ?? 'USDT',
      icon,
      fullName: fullNames.get(kind.coinOf(row) ?? '') ?? name,
      searchName: kind.name === 'perpetual' ? `|${name}` : `${row.id}_${name}`,
    }
  })
}
