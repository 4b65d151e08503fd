/*
 * Turns touches on a slider's track into values, in gesture callbacks that pass their events to
 * the JS thread through `scheduleOnRN`. A drag goes from finger position to thumb position, to a
 * ratio of the track, through snapping, to a value that is written to `progress` and then
 * reported. A tap only reports its value and leaves `progress` alone. `grip` carries the touch
 * start over to the later phases, and `isScrubbing` is true from a drag's start until it is
 * finalized.
 */
import { useMemo } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { nearestStep, type Range, ratioOf, valueAt } from './places'

type Shared = {
  progress: SharedValue<number>
  range: SharedValue<Range>
  trackWidth: SharedValue<number>
  thumbScale: SharedValue<number>
  isScrubbing: SharedValue<boolean>
}
type Settings = {
  step: number
  isDisabled: boolean
  thumbWidth: number
  /** The distance from each end of the track to the outermost thumb position. */
  inset: number
}
type Events = {
  onSlidingStart: () => void
  onValueChange: (value: number) => void
  onSlidingComplete: (value: number) => void
  onTap: (value: number) => void
}

const snapDistance = 6
const fingerReach = 11

/** Dragging the thumb, which sticks to the steps a little, and tapping the track. */
export function useSlideGesture(shared: Shared, settings: Settings, events: Events) {
  const { progress, range, trackWidth, thumbScale, isScrubbing } = shared
  const { step, isDisabled, thumbWidth, inset } = settings
  const { onSlidingStart, onValueChange, onSlidingComplete, onTap } = events
  /** Finger and thumb positions at touch start; empty when the touch missed the thumb. */
  const grip = useSharedValue<{ finger: number; thumb: number } | null>(null)

  return useMemo(() => {
    const travel = () => {
      'worklet'
      // At least 1, so that `ratioAt` never divides by zero while the track has no measured width.
      return Math.max(1, trackWidth.value - 2 * inset)
    }
    const thumbX = () => {
      'worklet'
      return inset + ratioOf(progress.value, range.value) * travel()
    }
    const ratioAt = (x: number) => {
      'worklet'
      return Math.min(1, Math.max(0, (x - inset) / travel()))
    }
    const snapped = (ratio: number) => {
      'worklet'
      const nearest = step ? nearestStep(ratio, step) : ratio
      // The distance is compared in track units, not as a ratio, so the pull is equally strong on
      // short and long tracks. With a travel of 300 and a step at 0.25, a ratio of 0.26 is 3 away
      // and snaps, while 0.28 is 9 away and stays.
      return Math.abs(nearest - ratio) * travel() <= snapDistance ? nearest : ratio
    }

    const drag = Gesture.Pan()
      .enabled(!isDisabled)
      .activeOffsetX([-3, 3])
      .failOffsetY([-12, 12])
      .onBegin(({ x }) => {
        const thumb = thumbX()
        // `x` is compared with the thumb's centre, so a `thumbWidth` of 11 accepts touches up to
        // 22 to either side.
        grip.value = Math.abs(x - thumb) <= thumbWidth + fingerReach ? { finger: x, thumb } : null
      })
      .onStart(() => {
        if (!grip.value) return
        isScrubbing.value = true
        thumbScale.value = withTiming(1.2, { duration: 100 })
        scheduleOnRN(onSlidingStart)
      })
      .onUpdate(({ x }) => {
        if (!isScrubbing.value || !grip.value) return
        // Keeps the finger's offset from the thumb, which would otherwise jump on the first move:
        // gripped at 105 with the thumb at 100, a finger at 125 puts the thumb at 120.
        const at = grip.value.thumb + x - grip.value.finger
        const value = valueAt(snapped(ratioAt(at)), range.value)
        // While the thumb sticks to a step, many moves give the same value, and these cause no
        // further calls.
        if (value === progress.value) return
        progress.value = value
        scheduleOnRN(onValueChange, value)
      })
      .onFinalize(() => {
        // Finalizing also happens for touches that never became a drag, and those must not report
        // a completion.
        if (!isScrubbing.value) return
        isScrubbing.value = false
        thumbScale.value = withTiming(1, { duration: 100 })
        scheduleOnRN(onSlidingComplete, progress.value)
      })

    // Stays enabled when `isDisabled` is set, so `onTap` has to check that itself.
    const tap = Gesture.Tap().onEnd(({ x }) => {
      scheduleOnRN(onTap, valueAt(ratioAt(x), range.value))
    })
    return Gesture.Race(drag, tap)
  }, [
    progress,
    range,
    trackWidth,
    thumbScale,
    isScrubbing,
    grip,
    step,
    isDisabled,
    thumbWidth,
    inset,
    onSlidingStart,
    onValueChange,
    onSlidingComplete,
    onTap,
  ])
}
