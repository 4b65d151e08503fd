/*
 * Shares one guard between two mounts of the hook, and lets each request settle only when the test
 * rejects it.
 */
import { act, renderHook } from '@testing-library/react-native'
import { OneAtATime } from '@/core/timing/OneAtATime'
import { useSending } from './useSending'

it('ignores presses while sending, also after a remount, and accepts the next after a failure', async () => {
  // Each call of `send` stores its own reject here, so `refuse` fails the latest request.
  let refuse = () => {}
  const send = jest.fn((_amount: number) => new Promise((_, reject) => (refuse = reject)))
  const guard = new OneAtATime()
  const first = renderHook(() => useSending(send, guard))
  let pressed = Promise.resolve()
  act(() => {
    pressed = first.result.current.handlePress(1).catch(() => {})
    first.result.current.handlePress(2)
  })
  first.unmount()

  // The busy state lives in the guard, so the new view starts out as sending and drops press 3.
  const { result } = renderHook(() => useSending(send, guard))
  expect(result.current.isSending).toBe(true)
  await act(() => result.current.handlePress(3))
  await act(async () => {
    refuse()
    await pressed
  })
  expect(result.current.isSending).toBe(false)
  await act(async () => {
    pressed = result.current.handlePress(4).catch(() => {})
    refuse()
    await pressed
  })
  expect(send.mock.calls).toEqual([[1], [4]])
})
