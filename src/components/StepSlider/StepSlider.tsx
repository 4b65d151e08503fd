/*
 * Joins the slider's logic to its picture: `useStepSlider` turns the props into a gesture and
 * shared values, and `Track` draws them. The outer view reports the percentage to screen readers.
 */
import { View, type ViewProps } from 'react-native'
import { slideSteps } from '../inputs/slideSteps'
import { Track } from './Track'
import { type StepSliderProps, useStepSlider } from './useStepSlider'

/** The amount slider: dragged, or tapped from step to step. */
export function StepSlider(props: StepSliderProps & ViewProps) {
  // Takes the slider's own props out, so that `rest` hands only the others to the view.
  const { range, value, setValue, step = 0, digit, forceStep, markWidth = 7, disable, ...rest } = props
  const { track, percentage, isDisabled, handleStep } = useStepSlider(props)
  return (
    <View
      accessibilityRole="adjustable"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percentage}
      aria-disabled={isDisabled}
      {...slideSteps(isDisabled, handleStep)}
      {...rest}
    >
      <Track {...track} step={step} markWidth={markWidth} />
    </View>
  )
}
