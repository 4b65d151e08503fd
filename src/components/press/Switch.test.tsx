/*
 * Presses a switch whose owner holds its value, and counts the presses that get through while it
 * moves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Switch } from './Switch'

beforeEach(() => jest.useFakeTimers())

function Owner({ pressed }: { pressed: () => void }) {
  const [isOn, setIsOn] = useState(false)
  // The switch hands over `animate` with the press, and the owner calls it after changing the
  // value.
  const handlePress = (animate: () => void) => {
    pressed()
    setIsOn(!isOn)
    animate()
  }
  return <Switch value={isOn} onPress={handlePress} />
}

it('takes one press at a time, until it has moved', () => {
  const pressed = jest.fn()
  render(<Owner pressed={pressed} />)
  const press = () => fireEvent.press(screen.getByRole('switch'))
  press()
  // The clock hasn't moved since the first press, so this one is dropped.
  press()
  expect(pressed).toHaveBeenCalledTimes(1)
  screen.getByRole('switch', { checked: true })
  act(() => jest.advanceTimersByTime(300))
  press()
  expect(pressed).toHaveBeenCalledTimes(2)
})
