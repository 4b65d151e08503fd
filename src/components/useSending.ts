import { reaction } from 'mobx'
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { OneAtATime } from '@/core/timing/OneAtATime'
import { useLatest } from './useLatest'

/**
 * Ignores further presses until the request has settled. The request shows its own failures. With a store's
 * guard this also holds across views and remounts. `onOthersEnd` is called when a request has settled that another view
 * had sent: what was entered here meanwhile may be the same once more.
 */
export function useSending<Arguments extends unknown[]>(
  send: (...args: Arguments) => Promise<unknown>,
  sharedGuard?: OneAtATime,
  onOthersEnd?: () => void,
) {
  const [ownGuard] = useState(() => new OneAtATime())
  const guard = sharedGuard ?? ownGuard
  const subscribe = useCallback((redraw: () => void) => reaction(() => guard.isBusy, redraw), [guard])
  const isSending = useSyncExternalStore(subscribe, () => guard.isBusy)

  const isOwn = useRef(false)
  const latest = useLatest(onOthersEnd)
  useEffect(() => (isSending && !isOwn.current ? () => latest.current?.() : undefined), [isSending, latest])

  const handlePress = async (...args: Arguments) => {
    await guard.run(async () => {
      isOwn.current = true
      try {
        await send(...args)
      } finally {
        isOwn.current = false
      }
    })
  }
  return { isSending, handlePress }
}
