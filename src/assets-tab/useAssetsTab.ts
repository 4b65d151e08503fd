import { useEffect } from 'react'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { networkStatus } from '@/core/net/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import { ASSETS_TYPE_INDEXS } from '@/earn/Assets'
import { navigator } from '@/navigation/route/navigator'
import type { RouteParams } from '@/navigation/route/RouteParams'

export type AccountKind = keyof typeof ASSETS_TYPE_INDEXS

/** The accounts on offer, each at its own number, and the chosen one. The route is the only record of the choice. */
export function useAssetsTab(params: RouteParams['assetsTab'] = {}) {
  const { marginEnable, perpetualEnable } = RemoteConfig
  const slots: (AccountKind | undefined)[] = [
    'SPOT',
    marginEnable ? 'MARGIN' : undefined,
    perpetualEnable ? 'PERPETUAL' : undefined,
    undefined,
    'EARN',
  ]
  const account = slots[params.tab ?? ASSETS_TYPE_INDEXS.SPOT] ?? 'SPOT'

  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
  }, [])

  return {
    slots,
    account,
    handleTabChange: (tab: number) => navigator.navigate('assetsTab', { ...params, tab }),
  }
}
