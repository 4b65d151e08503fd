import { AnimatedSheet } from './AnimatedSheet'
import { type SlideOptions, useAnimated } from './useAnimated'

/** A sheet in a window of its own, and what slides it. The owner draws `AnimatedSheet` with the other two. */
export function useAnimatedSheet(options: SlideOptions) {
  const { slideAnimated, slideToggle } = useAnimated(options)
  return { slideAnimated, slideToggle, AnimatedSheet }
}
