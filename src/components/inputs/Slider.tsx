/*
 * Turns a drag, an arrow key or a screen reader's action into a value, reports it through
 * `onValueChange` and draws the `value` that the parent passes back. The lower end of the range is
 * state of its own, because `settle` moves it between the minimum and the minimum snapped to the
 * step. The gesture outlives many renders, so its callbacks read the current props through
 * `latest`.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { appTheme } from '@/core/theme/appTheme'
import { useLatest } from '../useLatest'
import { floorFor, settle, startFloor } from './sliderFloor'
import { keySteps, slideSteps } from './slideSteps'

const { colors } = appTheme

type Props = ViewProps & {
  height?: number
  thumbSize?: number
  thumbSlidingSize?: number
  trackHeight?: number
  disabled?: boolean
  minimumValue?: number
  maximumValue?: number
  value?: number
  step?: number
  /** Changing it recalculates the slider's lower end. */
  originMin?: number
  onValueChange?: (value: number) => void
  onSlidingStart?: (value: number) => void
  onSlidingComplete?: (value: number) => void
  minimumTrackTintColor?: string
  maximumTrackTintColor?: string
  thumbTintColor?: string
}

const growth = { duration: 100, easing: Easing.linear }

/** A plain, controlled slider with one thumb. */
export function Slider(props: Props) {
  const {
    height = 18,
    thumbSize = 13,
    thumbSlidingSize = thumbSize + 3,
    trackHeight = 4,
    originMin = 0,
  } = props
  const { minimumValue = 0, maximumValue = 100, value = 50, step = 1, style, ...rest } = props
  const { minimumTrackTintColor = colors.yellow, maximumTrackTintColor = '#ffffff' } = props
  const limits = { minimumValue, maximumValue, step }
  // The initial floor is worked out once. Later changes come from `settle` after a move, or from
  // the effect on `originMin`.
  const [floor, setFloor] = useState(() => startFloor(limits))
  // The floor is state and can outlast a change of the props, so the current maximum caps it.
  const low = Math.min(floor, maximumValue)
  // A range without length leaves nothing to slide over and disables the slider too.
  const isDisabled = props.disabled || low >= maximumValue
  // How far the thumb can travel, in layout units. A ref, because nothing drawn depends on it and
  // a new width needs no render.
  const width = useRef(0)
  /** The drag's start and latest position. A ref, because each worklet would get its own copy of a `let`. */
  const drag = useRef({ start: 0, last: 0 })
  const scale = useSharedValue(1)
  const latest = useLatest({ ...props, value, limits, low, isDisabled, thumbSize, thumbSlidingSize })

  // biome-ignore lint/correctness/useExhaustiveDependencies: `originMin` says when to look again.
  useEffect(() => setFloor(floorFor(value, limits)), [originMin])

  // Values reported during a drag render the slider anew; the memo keeps that from replacing the
  // gesture under the finger.
  const gesture = useMemo(() => {
    // Shared by the start and the end of a drag. `report` gets the position as it is, and after it
    // `onValueChange` gets the settled one, so the two can differ.
    const touch = (at: number, size: number, report?: (value: number) => void) => {
      const { limits: ends, onValueChange } = latest.current
      scale.value = withTiming(size, growth)
      report?.(at)
      const settled = settle(at, ends)
      setFloor(settled.floor)
      onValueChange?.(settled.value)
    }
    return Gesture.Pan()
      .runOnJS(true)
      .enabled(!isDisabled)
      .activeOffsetX([-3, 3])
      .onStart(() => {
        const { value: from, thumbSize: small, thumbSlidingSize: large, onSlidingStart } = latest.current
        // The drag begins at the parent's value, not at the point where the finger came down.
        drag.current = { start: from, last: from }
        touch(from, large / small, onSlidingStart)
      })
      .onUpdate(({ translationX }) => {
        const { low: from, limits: ends, onValueChange } = latest.current
        // With a travel of 200 and a range from 0 to 100, 50 to the right adds 25. The 1 prevents
        // a division by zero before the first layout.
        const moved = (translationX / Math.max(1, width.current)) * (ends.maximumValue - from)
        // Steps count from the lower end, not from the drag's start: with low 0 and step 5, a
        // start at 37 moved by 10 is 47, or 9.4 steps, which gives 45.
        const steps = Math.round((drag.current.start + moved - from) / ends.step)
        // The cap makes an uneven maximum reachable: from 10 to 99 in steps of 5, the far end
        // rounds to 18 steps, or 100, and becomes 99.
        drag.current.last = Math.min(ends.maximumValue, Math.max(from, from + steps * ends.step))
        onValueChange?.(drag.current.last)
      })
      .onEnd(() => touch(drag.current.last, 1, latest.current.onSlidingComplete))
  }, [latest, scale, isDisabled])

  const handleStep = (direction: 1 | -1) => {
    // A twentieth of the range per press: from 50 in 0 to 100 that is 45 or 55. The result is kept
    // within the range before it settles on a step.
    const next = value + (direction * (maximumValue - low)) / keySteps
    const settled = settle(Math.min(maximumValue, Math.max(low, next)), limits)
    setFloor(settled.floor)
    props.onValueChange?.(settled.value)
  }
  // A value outside the range draws the thumb at the nearer end, and an empty range gives 0 in
  // place of a division by zero.
  const share = maximumValue > low ? Math.min(1, Math.max(0, (value - low) / (maximumValue - low))) : 0
  const thumb = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }))
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessibilityRole="adjustable"
        aria-valuemin={low}
        aria-valuemax={maximumValue}
        aria-valuenow={value}
        aria-disabled={isDisabled}
        {...slideSteps(isDisabled, handleStep)}
        {...rest}
        style={[styles.box, { height }, style]}
        onLayout={(event) => {
          // Matches the thumb's lane, which ends one thumb short of the right edge. At a share of
          // 100% the thumb stops at the track's end.
          width.current = event.nativeEvent.layout.width - thumbSize
        }}
      >
        <View
          style={[
            styles.track,
            { height: trackHeight, borderRadius: trackHeight / 2, backgroundColor: maximumTrackTintColor },
          ]}
        >
          <View
            style={{ width: `${share * 100}%`, height: trackHeight, backgroundColor: minimumTrackTintColor }}
          />
        </View>
        <View style={[styles.thumbLane, { right: thumbSize }]}>
          <Animated.View
            style={[
              { left: `${share * 100}%`, width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 },
              { backgroundColor: props.thumbTintColor ?? colors.yellow },
              thumb,
            ]}
          />
        </View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center' },
  track: { overflow: 'hidden' },
  thumbLane: { position: 'absolute', left: 0, top: 0, bottom: 0, justifyContent: 'center' },
})
