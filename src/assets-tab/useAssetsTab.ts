import { useOfflineNotice } from '@/components/useOfflineNotice'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { ASSETS_TYPE_INDEXS } from '@/earn/Assets'
import { navigator } from '@/navigation/route/navigator'

type AccountKind = keyof typeof ASSETS_TYPE_INDEXS

/**
 * The available accounts, each with a fixed index, and the selected one. The selection is kept only in the
 * route.
 */
export function useAssetsTab(tab: number = ASSETS_TYPE_INDEXS.SPOT) {
  const { marginEnable, perpetualEnable } = RemoteConfig
  const slots: (AccountKind | undefined)[] = [
    'SPOT',
    marginEnable ? 'MARGIN' : undefined,
    perpetualEnable ? 'PERPETUAL' : undefined,
    undefined,
    'EARN',
  ]
  const account = slots[tab] ?? 'SPOT'

  useOfflineNotice()

  return {
    slots,
    account,
    handleTabChange: (chosen: number) => navigator.navigate('assetsTab', { tab: chosen }),
  }
}
