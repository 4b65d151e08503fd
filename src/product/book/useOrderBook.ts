import { computed } from 'mobx'
import { useEffect, useMemo } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { levelAt, sides } from './BookSource'
import type { Depth } from './useDepth'

const indexes = (count: number) => Array.from({ length: count }, (_, index) => index)

/** Keeps the book updating while it is visible, and returns its row indexes. */
export function useOrderBook(depth: Depth) {
  const { source, animateRate } = depth
  const { list } = source
  const { depthSetup } = list
  const rowCount = useMemo(() => computed(() => list.depthLen), [list]).get()

  // Under a trade sheet nobody sees the levels, and drawing them would slow the sheet down.
  useWhileShown(() => depthSetup?.(), { when: depth.cover.isInSight, restartOn: depthSetup })
  // Saves the bars' lengths, so that they animate from there when the user returns from another tab.
  useEffect(() => {
    const saveRates = () => {
      for (const side of sides)
        animateRate[side] = indexes(list.depthLen).map((index) => levelAt(source, index, side)?.rate ?? 0)
    }
    saveRates()
    return saveRates
  }, [source, list, animateRate])

  return indexes(rowCount)
}
