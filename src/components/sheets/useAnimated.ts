import { useCallback, useEffect, useState } from 'react'
import { useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatest } from '../useLatest'

export type SlideOptions = {
  visible?: boolean
  /** How far the sheet slides. */
  height: number
  /** Called when the sheet has slid out; the parent then hides it. */
  handleClose?: () => void
}

/** The spring settles after 1.5 times its duration, which is one second. */
const spring = { duration: 667, dampingRatio: 1 }

/** The slide of a sheet: 0 is its resting place, `height` is fully down. Only a finished slide-out reports its end. */
export function useAnimated({ visible, height, handleClose }: SlideOptions, slideOutTime = 200) {
  const slideAnimated = useSharedValue(height)
  /** The mask's opacity: full from the first frame, fading while the sheet closes. */
  const dim = useSharedValue(1)
  const latest = useLatest({ height, handleClose })
  /** Then it must take no taps: the second one of a double tap would press what slides under the finger. */
  const [isLeaving, setIsLeaving] = useState(false)

  const slideToggle = useCallback(
    (isOpen: boolean) => {
      setIsLeaving(!isOpen)
      dim.value = withTiming(isOpen ? 1 : 0, { duration: slideOutTime })
      const handleEnd = () => latest.current.handleClose?.()
      slideAnimated.value = isOpen
        ? withSpring(0, spring)
        : withTiming(latest.current.height, { duration: slideOutTime }, (isFinished) => {
            if (isFinished) scheduleOnRN(handleEnd)
          })
    },
    [slideAnimated, dim, latest, slideOutTime],
  )

  useEffect(() => {
    if (visible) slideToggle(true)
    else dim.value = 1
  }, [visible, slideToggle, dim])

  return { slideAnimated, slideToggle, dim, isLeaving }
}
