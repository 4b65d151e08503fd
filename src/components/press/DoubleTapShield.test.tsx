import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Store } from '@/core/Store'
import { DoubleTapShield } from './DoubleTapShield'
import { FlatButton } from './FlatButton'
import { FormShield } from './FormShield'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pause = (time: number) => act(() => jest.advanceTimersByTime(time))
const tap = () => fireEvent(screen.root, 'startShouldSetResponder')

it.each([320, 450, 590])('takes the taps of a finger that taps on each %i ms, until it rests', (gap) => {
  render(<DoubleTapShield />)
  for (const _ of ['second', 'third']) {
    pause(gap)
    tap()
  }
  pause(290)
  expect(screen.toJSON()).not.toBeNull()
  pause(320)
  expect(screen.toJSON()).toBeNull()
})

it('gives way to somebody who insists', () => {
  render(<DoubleTapShield />)
  for (const _ of ['first', 'second', 'third']) {
    pause(450)
    tap()
  }
  pause(160)
  expect(screen.toJSON()).toBeNull()
})

it('begins with the frame that shows what it covers', () => {
  let draw = (_: number) => {}
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementationOnce((callback) => {
    draw = callback
    return 0
  })
  render(<DoubleTapShield />)
  pause(900)
  act(() => draw(0))
  pause(590)
  expect(screen.toJSON()).not.toBeNull()
  pause(20)
  expect(screen.toJSON()).toBeNull()
})

it('lets a form rest when the app comes back: its prices are still old', () => {
  render(<FormShield renewOn="" />)
  pause(610)
  expect(screen.toJSON()).toBeNull()
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  expect(screen.toJSON()).not.toBeNull()
})

it('stays over a button that wakes up under a tapping finger, and over no other', () => {
  const view = render(<DoubleTapShield isOff />)
  const wake = () => view.rerender(<DoubleTapShield />)
  pause(2000)
  tap()
  pause(400)
  wake()
  tap()
  pause(400)
  expect(screen.toJSON()).not.toBeNull()
  pause(210)
  expect(screen.toJSON()).toBeNull()

  view.rerender(<DoubleTapShield isOff />)
  pause(2000)
  wake()
  expect(screen.toJSON()).toBeNull()
})

it('covers a button as far as that takes presses', () => {
  render(<FlatButton title="Buy" height={30} loading={false} />)
  const { top, bottom } = screen.getByRole('button').props.hitSlop
  const cover = screen.UNSAFE_getByType(DoubleTapShield).findByType(View)
  expect(top).toBeGreaterThan(0)
  expect(cover.props.style).toMatchObject({ top: -top, bottom: -bottom })
})
