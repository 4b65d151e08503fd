import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { accountParts } from './accountParts'

const holder = 'perpetual_assets'

/** Takes the account's events and every contract's prices, and loads what may have been missed meanwhile. */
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

/** The futures account as it stands, live while it is shown. Its caller observes. */
export function usePerpetualAssets() {
  const { perpetual } = Core.Launcher
  const { position } = perpetual
  useWhileShown(followAccount, { restartOn: Store.login })
  return {
    parts: accountParts(perpetual.assets),
    digits: perpetual.precisionAssetsSumTotal,
    /** All cross positions share one ratio. */
    crossRatio: position.data.find((held) => position.getMarginType(held))?.marginRatio,
  }
}
