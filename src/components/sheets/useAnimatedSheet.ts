import { AnimatedSheet } from './AnimatedSheet'
import { type SlideOptions, useAnimated } from './useAnimated'

/** The state and animation of a sheet in its own window, for the caller to pass to `AnimatedSheet`. */
export function useAnimatedSheet(options: SlideOptions) {
  return { ...useAnimated(options), AnimatedSheet }
}
