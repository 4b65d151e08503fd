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
  // Balance updates were missed while the app was in the background.
  useWhileShown(() => void getPerp().updateAssets())
}
