import { offeredKinds } from './alertKinds'

/** The alerts on all products that can be traded now, whichever page shows them. */
export function countAlerts(alerts: { type: string }[] = []) {
  const types = offeredKinds().map(({ type }) => type)
  return alerts.filter(({ type }) => types.includes(type)).length
}
