import { useCallback, useEffect } from 'react'
import { useDerivedValue, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated'
import { math } from '@/core/numbers/math'
import { keySteps } from '../inputs/slideSteps'
import { useIsHeld } from '../press/HeldForm'
import { useLatest } from '../useLatest'
import { amountText } from './amountText'
import { nearestStep, ratioOf, valueAt } from './places'
import { useSlideGesture } from './useSlideGesture'

type Amount = number | string

export type StepSliderProps = {
  range: { min: Amount; max: Amount }
  value: Amount
  /**
   * Called with the amount cut to `digit` decimals. After a tap it is called again with the nearest step,
   * uncut.
   */
  setValue: (value: Amount) => void
  /** How many equal intervals; 0 is a plain slider. */
  step?: number
  digit?: number
  /** The thumb snaps to steps until the user drags it. */
  forceStep?: boolean
  markWidth?: number
  disable?: boolean
}

const flashTime = 600
const fade = { duration: 100 }
/** Used for an empty range, so that the thumb rests at the start. */
const nothing = { min: 0, max: 1 }

/** Moves the slider in response to the `value` prop, drags and taps. */
export function useStepSlider(props: StepSliderProps) {
  const { range, value, step = 0, forceStep = false, markWidth = 7 } = props
  const isEmpty = !new math(range.max).gt(range.min)
  const isHeld = useIsHeld()
  const isDisabled = isHeld || (props.disable ?? isEmpty)
  const { min, max } = isEmpty ? nothing : { min: Number(range.min), max: Number(range.max) }
  const shown = isEmpty ? 0 : Number(value) || 0
  const inset = markWidth / 2

  const bounds = useSharedValue({ min, max })
  const progress = useSharedValue(shown)
  const trackWidth = useSharedValue(0)
  const thumbScale = useSharedValue(1)
  const bubble = useSharedValue(0)
  const isScrubbing = useSharedValue(false)
  const isForced = useSharedValue(forceStep)

  useEffect(() => {
    bounds.value = { min, max }
    if (!isScrubbing.value) progress.value = shown
  }, [bounds, progress, isScrubbing, min, max, shown])
  useEffect(() => {
    if (step) isForced.value = forceStep
  }, [isForced, forceStep, step])

  const latest = useLatest({ ...props, step, isDisabled })
  const flash = useCallback(() => {
    bubble.value = withSequence(withTiming(1, fade), withDelay(flashTime, withTiming(0, fade)))
  }, [bubble])

  const handleStart = useCallback(() => {
    isForced.value = false
    bubble.value = withTiming(1, fade)
  }, [isForced, bubble])
  const handleChange = useCallback(
    (amount: number) => {
      const { setValue, range: ends, digit } = latest.current
      setValue(amountText(amount, ends, digit))
    },
    [latest],
  )
  const handleEnd = useCallback(() => {
    bubble.value = withTiming(0, fade)
  }, [bubble])
  const handleTap = useCallback(
    (amount: number) => {
      const { step: steps, isDisabled: isOff, range: ends, setValue, digit } = latest.current
      if (steps) flash()
      if (isOff) return
      const span = bounds.value
      const target = steps ? valueAt(nearestStep(ratioOf(amount, span), steps), span) : amount
      if (steps) isForced.value = true
      progress.value = target
      setValue(amountText(amount, ends, digit))
      if (target === amount) return
      // Send the step's value after the parent has rendered the tapped amount.
      setTimeout(() => latest.current.setValue(target === span.max ? ends.max : target))
    },
    [latest, flash, bounds, isForced, progress],
  )

  const gesture = useSlideGesture(
    { progress, range: bounds, trackWidth, thumbScale, isScrubbing },
    { step, isDisabled, thumbWidth: markWidth + 4, inset },
    {
      onSlidingStart: handleStart,
      onValueChange: handleChange,
      onSlidingComplete: handleEnd,
      onTap: handleTap,
    },
  )
  /** The x position of the thumb's centre. */
  const place = useDerivedValue(() => {
    const ratio = ratioOf(progress.value, bounds.value)
    const taken = isForced.value && step ? nearestStep(ratio, step) : ratio
    return inset + taken * Math.max(0, trackWidth.value - 2 * inset)
  })

  const ratio = ratioOf(shown, { min, max })
  return {
    track: { gesture, place, progress, bounds, trackWidth, thumbScale, bubble },
    percentage: Math.round(ratio * 100),
    isDisabled,
    handleStep: (direction: 1 | -1) =>
      handleTap(valueAt(ratio + direction / (step || keySteps), { min, max })),
  }
}
