import { act, render, screen } from '@testing-library/react-native'
import { GestureDetector, type PanGesture, State } from 'react-native-gesture-handler'
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils'
import { figureJumps } from '../press/figureJumps'
import { StepSlider } from './StepSlider'

it.each([
  ['rests the buttons when the finger leaves the thumb while it moves', 10, 1],
  ['rests no button when the finger has stopped before', 1000, 0],
])('%s', async (_, pause, rests) => {
  const before = figureJumps.count
  const amounts: unknown[] = []
  let time = 0
  const clock = jest.spyOn(performance, 'now').mockImplementation(() => (time += pause))
  render(
    <StepSlider
      accessibilityLabel="Share"
      range={{ min: 0, max: 1000 }}
      value={0}
      setValue={(amount) => amounts.push(amount)}
    />,
  )
  const [drag] = screen.UNSAFE_getByType(GestureDetector).props.gesture.toGestureArray()
  await act(async () =>
    fireGestureHandler<PanGesture>(drag, [
      { state: State.BEGAN, x: 3 },
      { state: State.ACTIVE, x: 3 },
      { x: 3.2 },
      { x: 3.4 },
      { state: State.END, x: 3.4 },
    ]),
  )
  clock.mockRestore()
  expect([amounts.length, figureJumps.count - before]).toEqual([2, rests])
})
