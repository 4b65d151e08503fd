import { isAwaited } from '@/account/session/isAwaited'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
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
  const { position, assets } = perpetual
  useWhileShown(followAccount, { restartOn: Store.login })
  const areFundsAwaited = isAwaited(perpetual.hasFunds)
  const arePositionsAwaited = isAwaited(position.isKnown)
  // All cross positions share one ratio.
  const cross = position.data.find((item) => position.getMarginType(item))
  const crossRatio = cross ? cross.marginRatio : 0
  return {
    isLoading: areFundsAwaited,
    parts: accountParts({
      fund: areFundsAwaited ? undefined : assets.fund,
      position: arePositionsAwaited ? undefined : assets.position,
    }),
    digits: perpetual.precisionAssetsSumTotal,
    crossRatio: areFundsAwaited || arePositionsAwaited ? undefined : crossRatio,
  }
}
