/*
 * Polls for missing coins while the picker is visible, the user is logged in and the network is
 * connected. The filter selects a source, whose check ends the timer once it holds coins and whose
 * reload runs otherwise.
 */
import { useEffect } from 'react'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { setTimer } from '@/core/timing/setTimer'
import type { CoinFilter } from './coinChoices'

const period = 2

/** For each filter, how to reload its store while that is empty. */
const sources = {
  isAsset: {
    isFilled: () => !!Core.Launcher.user.wallet?.userAssetList.length,
    reload: () => Core.Launcher.user.wallet?.update(),
  },
  buyAble: {
    isFilled: () => !!Core.Launcher.user.payment?.target.length,
    reload: () => Core.Launcher.user.reloadPayment(),
  },
  rechargeAble: {
    isFilled: () => !!Core.Launcher.user.wallet?.toCrypto.length,
    reload: () => Core.Launcher.reloadWallet(),
  },
}

/** Reloads missing coins while the picker is open. Call it from an observer. */
export function useCoinReload(filter: CoinFilter, isVisible: boolean) {
  const isAble = isVisible && Store.login && !!networkStatus.isConnect
  useEffect(() => {
    // "withdrawAble" and "transferAble" have no entry here, so they start no timer.
    const source = filter in sources ? sources[filter as keyof typeof sources] : undefined
    if (!source || !isAble) return
    // It reads `timer`, so it must not run before the assignment below is done.
    const poll = () => {
      // A round during loading is skipped, and a later one checks again.
      if (Store.loading) return
      if (source.isFilled()) timer.destroy()
      else source.reload()
    }
    const timer = setTimer('coin picker', poll, period, false)
    timer.run()
    return timer.destroy
  }, [filter, isAble])
}
