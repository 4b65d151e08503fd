/*
 * Lays a highlighted dot over the plain one and switches its opacity on the animation thread, so
 * passing a mark needs no render.
 */
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { Mark, type MarkProps } from './Mark'
import { type Range, ratioOf, stepsBehind } from './places'

type Props = {
  index: number
  progress: SharedValue<number>
  step: number
  range: SharedValue<Range>
  props: MarkProps
}

/** The highlighted version of a mark, shown once the thumb has reached it. */
export function MarkAnimated({ index, progress, step, range, props }: Props) {
  // With 4 steps and the thumb at 60%, `stepsBehind` gives 2, so marks 0, 1 and 2 are lit.
  const light = useAnimatedStyle(() => ({
    opacity: index <= stepsBehind(ratioOf(progress.value, range.value), step) ? 1 : 0,
  }))
  return (
    <Animated.View style={[{ position: 'absolute' }, light]}>
      <Mark {...props} slideOver />
    </Animated.View>
  )
}
