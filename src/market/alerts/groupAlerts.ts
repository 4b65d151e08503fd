import type { Alert } from '@/core/net/api/userAnswers'
import type { AlertKind, ProductLabel } from './alertKinds'

export type AlertsOfProduct = ProductLabel & { symbol: string; alerts: Alert[] }

/** The alerts of one kind by product. The newest come first, among the products and within each. */
export function groupAlerts(all: Alert[], kind: Pick<AlertKind, 'type' | 'label'>): AlertsOfProduct[] {
  const newestFirst = all.filter(({ type }) => type === kind.type).sort((a, b) => b.createTime - a.createTime)
  return [...new Set(newestFirst.map(({ symbol }) => symbol))].map((symbol) => ({
    ...kind.label(symbol),
    symbol,
    alerts: newestFirst.filter((alert) => alert.symbol === symbol),
  }))
}
