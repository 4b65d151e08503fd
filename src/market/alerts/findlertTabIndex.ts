import { RemoteConfig } from '@/core/RemoteConfig'

export function findlertTabIndex(name: 'margin' | 'spot' | 'perpetual') {
  const { marginEnable, perpetualEnable } = RemoteConfig
  return [marginEnable && 'margin', 'spot', perpetualEnable && 'perpetual'].filter(Boolean).indexOf(name)
}
