import { useEffect } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { getPerp } from './getPerp'

/** Keeps last prices and mark prices coming, and the contract in use refreshed, while the view is mounted. */
export function useLiveData(holder: string) {
  useEffect(() => {
    const perpetual = getPerp()
    perpetual.startData(holder)
    perpetual.startInfo(holder)
    const releaseTimer = perpetual.holdTimer()
    return () => {
      perpetual.endInfo(holder)
      perpetual.endData(holder)
      releaseTimer()
    }
  }, [holder])
  // What the account has gained or lost while the app was in the background has reached nobody.
  useWhileShown(() => void getPerp().updateAssets())
}
