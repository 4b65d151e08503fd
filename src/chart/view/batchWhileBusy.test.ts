/*
 * Checks on fake timers that messages wait during a fling or typing and come out in order.
 */
import { fling } from '@/components/sight/fling'
import { typing } from '@/components/sight/typing'
import { batchWhileBusy } from './batchWhileBusy'

beforeEach(() => jest.useFakeTimers())

it('holds messages during a fling, for a second at most, and loses none', () => {
  const posted: string[] = []
  const { post } = batchWhileBusy((text) => posted.push(text))
  post('a')
  fling.set(true)
  post('b')
  post('c')
  expect(posted).toEqual(['a'])
  jest.advanceTimersByTime(1000)
  post('d')
  expect(posted).toEqual(['a', 'b', 'c'])
  // The fling state is shared by the whole module, so switching it off here also leaves it clear
  // for the next test.
  fling.set(false)
  expect(posted).toEqual(['a', 'b', 'c', 'd'])
  expect(jest.getTimerCount()).toBe(0)
})

// The digit at 500 ms extends the busy time, so "a" is still held at 900 ms. By 1200 ms it must be
// out, since the one-second limit counted from its posting has passed too.
it('holds messages until the last typed digit is a while ago', () => {
  const posted: string[] = []
  const { post } = batchWhileBusy((text) => posted.push(text))
  typing.start()
  post('a')
  jest.advanceTimersByTime(500)
  typing.start()
  jest.advanceTimersByTime(400)
  expect(posted).toEqual([])
  jest.advanceTimersByTime(300)
  expect(posted).toEqual(['a'])
})
