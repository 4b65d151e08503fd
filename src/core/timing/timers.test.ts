/*
 * Runs setTimer and setDelay on jest's fake timers, counting callbacks and requested frames.
 */
import { setDelay } from './setDelay'
import { setTimer } from './setTimer'

it("goes on when the phone's clock is set back", () => {
  jest.useFakeTimers()
  const [tick, delayed] = [jest.fn(), jest.fn()]
  const timer = setTimer('tick', tick, 1, false)
  timer.run()
  setDelay('delayed', delayed, 1)()
  jest.setSystemTime(Date.now() - 3600000)
  // Each tick takes 1000 ms plus a frame, so two fit into 2100 ms.
  jest.advanceTimersByTime(2100)
  timer.destroy()
  jest.useRealTimers()
  expect([tick.mock.calls.length, delayed.mock.calls.length]).toEqual([2, 1])
})

it('calls back once after a series, with the last arguments, and asks for no frames while it waits', () => {
  jest.useFakeTimers()
  const [callback, frames] = [jest.fn(), jest.spyOn(globalThis, 'requestAnimationFrame')]
  const delayed = setDelay('delayed', callback, 0.5, true)
  for (const call of [1, 2, 3]) {
    delayed(call)
    // 400 ms is short of the 500 ms wait, so the next call still finds this one pending and
    // replaces it.
    jest.advanceTimersByTime(400)
  }
  jest.advanceTimersByTime(1000)
  // mockRestore also clears the recorded calls, so they are counted first.
  const frameCount = frames.mock.calls.length
  frames.mockRestore()
  jest.useRealTimers()
  expect([callback.mock.calls, frameCount]).toEqual([[[1], [3]], 1])
})
