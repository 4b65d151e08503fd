import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef, useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native'
import { watchStillness } from '@/platform/stillness'
import { useLatest } from '../useLatest'

type Options = {
  count: number
  /** The length of a page in the direction of travel. */
  size: number
  isVertical?: boolean
  /** The autoplay interval in milliseconds. When set, the pages also loop, unless the user wants them to rest. */
  period?: number
}

/** Browsers report no scroll end, so this many milliseconds without movement count as one. */
const restTime = 150

/** The state of a `Carousel`: the current page, and how to go to another. */
export function useCarousel({ count, size, isVertical = false, period }: Options) {
  const [isStill, setIsStill] = useState(false)
  const isLooping = !!period && count > 1 && !isStill
  // A loop has a copy of its last page before the first, and of the first behind the last.
  const lead = isLooping ? 1 : 0
  const scroll = useRef<ScrollView>(null)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isHeld = useRef(false)
  const [progress] = useState(() => new Animated.Value(0))
  const [reached, setReached] = useState(0)
  const page = Math.min(reached, Math.max(count - 1, 0))
  // Focus is read on demand. As state it would re-render every page just when the next screen should appear.
  const screen = useContext(NavigationContext)
  const isFocused = () => screen?.isFocused() ?? true

  const show = (wanted: number, animated = true) =>
    scroll.current?.scrollTo({ [isVertical ? 'y' : 'x']: (wanted + lead) * size, animated })
  const turn = useLatest(() => isFocused() && !isHeld.current && show(page + 1))

  // biome-ignore lint/correctness/useExhaustiveDependencies: each page gets its full time, also after a swipe.
  useEffect(() => {
    if (!isLooping) return
    const timer = setInterval(() => turn.current(), period)
    return () => clearInterval(timer)
  }, [isLooping, period, page, turn])
  useEffect(() => () => clearTimeout(rest.current), [])
  useEffect(() => watchStillness(setIsStill), [])

  return {
    page,
    /** The page in view, with the fraction of a turn under way. */
    progress,
    isLooping,
    size,
    show,
    scrollProps: {
      ref: scroll,
      horizontal: !isVertical,
      onContentSizeChange: () => show(page, false),
      onScrollBeginDrag() {
        isHeld.current = true
      },
      onScrollEndDrag() {
        isHeld.current = false
      },
      onFocus() {
        isHeld.current = true
      },
      onBlur() {
        isHeld.current = false
      },
      onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
        if (!isFocused() || !count) return
        const place = (isVertical ? contentOffset.y : contentOffset.x) / size - lead
        const nearest = Math.round(place)
        const original = (nearest + count) % count
        progress.setValue(place)
        setReached(original)
        clearTimeout(rest.current)
        const isOnCopy = original !== nearest && Math.abs(place - nearest) * size < 1
        if (isOnCopy) rest.current = setTimeout(() => show(original, false), restTime)
      },
    },
  }
}
