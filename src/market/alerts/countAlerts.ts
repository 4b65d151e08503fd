import { RemoteConfig } from '@/core/RemoteConfig'

/** The alerts on all products that can be traded now, whichever page shows them. */
export function countAlerts(alerts: { type: string }[] = []) {
  const { marginEnable, perpetualEnable } = RemoteConfig
  const types = ['SPOT', marginEnable && 'FUTURE', perpetualEnable && 'PERPETUAL']
  return alerts.filter(({ type }) => types.includes(type)).length
}
