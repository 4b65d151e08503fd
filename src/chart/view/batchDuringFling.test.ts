/*
 * Checks on fake timers when text passes through at once and when it waits.
 */
import { fling } from '@/components/sight/fling'
import { batchDuringFling } from './batchDuringFling'

// After the second is up, "d" starts a new wait, which the end of the fling cuts short; the final
// timer count shows that its timeout was cleared.
it('holds messages during a fling, for a second at most, and loses none', () => {
  jest.useFakeTimers()
  const posted: string[] = []
  const { post } = batchDuringFling((text) => posted.push(text))
  post('a')
  fling.set(true)
  post('b')
  post('c')
  expect(posted).toEqual(['a'])
  jest.advanceTimersByTime(1000)
  post('d')
  expect(posted).toEqual(['a', 'b', 'c'])
  fling.set(false)
  expect(posted).toEqual(['a', 'b', 'c', 'd'])
  expect(jest.getTimerCount()).toBe(0)
})
