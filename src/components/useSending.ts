import { reaction } from 'mobx'
import { useCallback, useState, useSyncExternalStore } from 'react'
import { OneAtATime } from '@/core/timing/OneAtATime'

/**
 * Ignores further presses until the request has settled. The request shows its own failures. With a store's
 * guard this also holds across views and remounts.
 */
export function useSending<Arguments extends unknown[]>(
  send: (...args: Arguments) => Promise<unknown>,
  sharedGuard?: OneAtATime,
) {
  const [ownGuard] = useState(() => new OneAtATime())
  const guard = sharedGuard ?? ownGuard
  const subscribe = useCallback((redraw: () => void) => reaction(() => guard.isBusy, redraw), [guard])
  const isSending = useSyncExternalStore(subscribe, () => guard.isBusy)

  const handlePress = async (...args: Arguments) => {
    await guard.run(() => send(...args))
  }
  return { isSending, handlePress }
}
