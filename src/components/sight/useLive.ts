import { compareStructural, computed, untracked } from 'mobx'
import { useContext, useMemo } from 'react'
import { Sight } from './Sight'

/**
 * Returns what `read` takes from the stores, and re-renders the calling observer only when that changes. Out
 * of sight it stops observing, and catches up when it is visible again.
 */
export function useLive<Value>(read: () => Value): Value {
  const sight = useContext(Sight)
  return useMemo(
    () => computed(() => (sight.isInSight ? read() : untracked(read)), { equals: compareStructural }),
    [sight, read],
  ).get()
}
