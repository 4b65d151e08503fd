/*
 * Renders the slider inside a form, drags it with a simulated pan and counts the amounts that
 * reach `setValue`.
 */
import { act, render, screen } from '@testing-library/react-native'
import { GestureDetector, type PanGesture, State } from 'react-native-gesture-handler'
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils'
import { HeldForm } from '../press/HeldForm'
import { StepSlider } from './StepSlider'

it.each([
  ['sends each amount that the finger passes', false, 2],
  ['stands still while its form is held', true, 0],
])('%s', async (_, isHeld, sent) => {
  const amounts: unknown[] = []
  render(
    <HeldForm isHeld={isHeld}>
      <StepSlider
        accessibilityLabel="Share"
        range={{ min: 0, max: 1000 }}
        value={0}
        setValue={(amount) => amounts.push(amount)}
      />
    </HeldForm>,
  )
  // Takes the first gesture out of the composed one, to be driven directly.
  const [drag] = screen.UNSAFE_getByType(GestureDetector).props.gesture.toGestureArray()
  // After the start come two moves of only 0.2 each. Both must send an amount, and neither may
  // while the form is held.
  await act(async () =>
    fireGestureHandler<PanGesture>(drag, [
      { state: State.BEGAN, x: 3 },
      { state: State.ACTIVE, x: 3 },
      { x: 3.2 },
      { x: 3.4 },
      { state: State.END, x: 3.4 },
    ]),
  )
  expect(amounts).toHaveLength(sent)
})
