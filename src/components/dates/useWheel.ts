import { useEffect, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native'
import { useLatest } from '../useLatest'

export type WheelState = 'idle' | 'spinning'
export const rowHeight = 40

type Options = {
  /** The selected row while the wheel is at rest. */
  index: number
  count: number
  onPick: (index: number) => void
  onStateChange: (state: WheelState) => void
}

/** Browsers report no scroll end, so this many milliseconds without movement count as one. */
const restTime = 150

/**
 * Turns a scroll view into a wheel: it reports the row where it stops, then scrolls to the parent's `index`.
 */
export function useWheel(options: Options) {
  const { index } = options
  const latest = useLatest(options)
  const scroll = useRef<ScrollView>(null)
  const motion = useRef({ offset: 0, isHeld: false, isSpinning: false }).current
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [passing, setPassing] = useState<number>()
  const isResting = passing === undefined

  const nearestRow = () =>
    Math.min(latest.current.count - 1, Math.max(0, Math.round(motion.offset / rowHeight)))

  const rest = () => {
    if (motion.isHeld || !motion.isSpinning) return
    motion.isSpinning = false
    setPassing(undefined)
    latest.current.onPick(nearestRow())
    latest.current.onStateChange('idle')
  }
  const awaitRest = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(rest, restTime)
  }

  useEffect(() => {
    if (isResting) scroll.current?.scrollTo({ y: index * rowHeight, animated: false })
  }, [index, isResting])

  useEffect(
    () => () => {
      clearTimeout(timer.current)
      if (motion.isSpinning) latest.current.onStateChange('idle')
    },
    [motion, latest],
  )

  return {
    litIndex: passing ?? index,
    scrollProps: {
      ref: scroll,
      onContentSizeChange: () => scroll.current?.scrollTo({ y: index * rowHeight, animated: false }),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        motion.offset = nativeEvent.contentOffset.y
        if (!motion.isSpinning) {
          // Scrolled by code, not by the user.
          if (Math.abs(motion.offset - index * rowHeight) < 1) return
          motion.isSpinning = true
          options.onStateChange('spinning')
        }
        setPassing(nearestRow())
        awaitRest()
      },
      onScrollBeginDrag() {
        motion.isHeld = true
      },
      onScrollEndDrag() {
        motion.isHeld = false
        awaitRest()
      },
    },
  }
}
