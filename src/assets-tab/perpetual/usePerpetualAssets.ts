import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { isAwaited } from '../isAwaited'
import { accountParts } from './accountParts'

const holder = 'perpetual_assets'

/** Subscribes to the account's events and all contract prices, and reloads what may have been missed. */
function followAccount() {
  const { perpetual } = Core.Launcher
  Storage.setIsInAssetsPerpTab(true)
  perpetual.startData(holder)
  perpetual.startInfo(holder)
  const releaseTimer = perpetual.holdTimer()
  perpetual.updateAssets()
  perpetual.updatePositionAndRealTime()
  return () => {
    Storage.setIsInAssetsPerpTab(false)
    perpetual.endInfo(holder)
    perpetual.endData(holder)
    releaseTimer()
  }
}

/** The futures account's figures, live while visible. Call it from an observer. */
export function usePerpetualAssets() {
  const { perpetual } = Core.Launcher
  const { position } = perpetual
  useWhileShown(followAccount, { restartOn: Store.login })
  return {
    isLoading: isAwaited(perpetual.hasFunds),
    parts: accountParts(perpetual.assets),
    digits: perpetual.precisionAssetsSumTotal,
    /** All cross positions share one ratio. */
    crossRatio: position.data.find((item) => position.getMarginType(item))?.marginRatio,
  }
}
