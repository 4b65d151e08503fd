import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DoubleTapShield } from './DoubleTapShield'

afterEach(() => jest.useRealTimers())

it.each([320, 450, 590])(
  'takes every tap of a finger that taps on each %i ms, and is gone once it rests',
  (gap) => {
    jest.useFakeTimers()
    render(<DoubleTapShield />)
    for (const _ of [2, 3, 4]) {
      act(() => jest.advanceTimersByTime(gap))
      fireEvent(screen.root, 'startShouldSetResponder')
    }
    act(() => jest.advanceTimersByTime(610))
    expect(screen.toJSON()).toBeNull()
  },
)
