/*
 * Runs the shield, alone and inside a button, on a fake clock. Rerenders and simulated keyboard
 * events renew it, and `pause` moves the clock within `act`, so that the resulting state is
 * rendered before the next check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { KeyboardEvents } from 'react-native-keyboard-controller'
import { Store } from '@/core/Store'
import { closedLayers } from './closedLayers'
import { DoubleTapShield } from './DoubleTapShield'
import { FlatButton } from './FlatButton'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** A frame of the fake clock. */
const frame = 16
const pause = (time: number) => act(() => jest.advanceTimersByTime(time))
const shield = () => screen.UNSAFE_getByType(DoubleTapShield)
/**
 * The component stays mounted when the shield is down and just renders nothing, so its children
 * tell, not its presence.
 */
const isCovered = () => shield().children.length > 0

it('stands for 0.35 s from the first frame, however late that is drawn, and no tap makes it longer', () => {
  // Holds the first frame back until the test draws it by hand.
  let draw = (_: number) => {}
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementationOnce((callback) => {
    draw = callback
    return 0
  })
  render(<DoubleTapShield />)
  // Far longer than the shield stands, but this doesn't count, as no frame has been drawn yet.
  pause(900)
  act(() => draw(0))
  // Two pauses make 340 ms, just short of 350, and the 10 ms below reach it. If a touch started
  // the time anew, the shield would still be up then.
  for (const touch of ['startShouldSetResponder', 'touchStart']) {
    pause(170)
    fireEvent(screen.root, touch)
  }
  expect(isCovered()).toBe(true)
  pause(10)
  expect(isCovered()).toBe(false)
})

it('comes back with the first frame of something else', () => {
  render(<DoubleTapShield renewOn="buy" />)
  // One frame to start the time, then its full length.
  pause(frame + 350)
  screen.rerender(<DoubleTapShield renewOn="buy" />)
  expect(isCovered()).toBe(false)
  screen.rerender(<DoubleTapShield renewOn="sell" />)
  expect(isCovered()).toBe(true)
  pause(frame + 350)
  expect(isCovered()).toBe(false)
})

it('covers a button as far as that takes presses', () => {
  render(<FlatButton title="Buy" height={30} loading={false} />)
  const { top, bottom } = screen.getByRole('button').props.hitSlop
  expect(top).toBeGreaterThan(0)
  // Negative insets push the cover's edges out beyond the button, as far as the hit slop goes.
  expect(shield().findByType(View).props.style).toMatchObject({ top: -top, bottom: -bottom })
})

/**
 * Calls the listeners that were registered on the mocked keyboard module under this name.
 */
const raise = (name: string) => () =>
  act(() => {
    for (const [event, report] of jest.mocked(KeyboardEvents.addListener).mock.calls)
      if (event === name) (report as () => void)()
  })
/**
 * `loading` stays defined by default, because a button without it has no shield.
 */
const draw = (state: { disabled?: boolean; loading?: boolean }) => () =>
  screen.rerender(<FlatButton title="Buy" loading={false} {...state} />)

// Each row has what happens first, what happens once the shield is down, and whether it is up
// again after that.
it.each([
  ['rests when its answer is in', draw({ loading: true }), draw({}), true],
  ['rests when the keyboard lifts it', draw({}), raise('keyboardWillShow'), true],
  ['takes a press at once when the keyboard has gone', draw({}), raise('keyboardWillHide'), false],
  ['takes a press at once when it wakes up', draw({ disabled: true }), draw({}), false],
])('a button that sends %s', (_, prepare, happen, rests) => {
  render(<FlatButton title="Buy" loading={false} />)
  prepare()
  pause(frame + 350)
  // An impatient finger taps on it meanwhile.
  fireEvent.press(screen.getByRole('button'))
  happen()
  expect(isCovered()).toBe(rests)
})

it('the app that comes back counts as uncovered', () => {
  const before = closedLayers.count
  // Leaving and coming back add one to the count between them, not two.
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  expect(closedLayers.count).toBe(before + 1)
})
