import { setDelay } from './setDelay'
import { setTimer } from './setTimer'

it("goes on when the phone's clock is set back", () => {
  jest.useFakeTimers()
  const [tick, delayed] = [jest.fn(), jest.fn()]
  const timer = setTimer('tick', tick, 1, false)
  timer.run()
  setDelay('delayed', delayed, 1)()
  jest.setSystemTime(Date.now() - 3600000)
  jest.advanceTimersByTime(2100)
  timer.destroy()
  jest.useRealTimers()
  expect([tick.mock.calls.length, delayed.mock.calls.length]).toEqual([2, 1])
})
