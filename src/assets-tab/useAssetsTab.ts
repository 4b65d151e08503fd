import { useOfflineNotice } from '@/components/useOfflineNotice'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { ASSETS_TYPE_INDEXS } from '@/earn/Assets'
import { navigator } from '@/navigation/route/navigator'
import type { RouteParams } from '@/navigation/route/RouteParams'

export type AccountKind = keyof typeof ASSETS_TYPE_INDEXS

/**
 * The available accounts, each with a fixed index, and the selected one. The selection is kept only in the
 * route.
 */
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

  useOfflineNotice()

  return {
    slots,
    account,
    handleTabChange: (tab: number) => navigator.navigate('assetsTab', { ...params, tab }),
  }
}
