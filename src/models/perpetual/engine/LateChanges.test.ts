/*
 * Checks that an unanswered change stays due across a restart, which is played by a second
 * LateChanges on the same storage.
 */
import { Storage } from '@/core/Storage'
import { keyValueStore } from '@/platform/keyValueStore'
import { LateChanges } from './LateChanges'

beforeAll(() => Storage.storage(keyValueStore))

const look = jest.fn()

async function restart() {
  const changes = new LateChanges(look)
  // The constructor reads the storage asynchronously; until then isDue is false.
  await new Promise((resolve) => setTimeout(resolve, 10))
  return changes
}

it('knows after a restart of the app that a change has had no answer', async () => {
  const handleAnswer = new LateChanges(look).expect()
  expect((await restart()).isDue).toBe(true)
  handleAnswer()
  expect((await restart()).isDue).toBe(false)
})

it('believes only what was asked for after the longest time, also after a restart', async () => {
  new LateChanges(look).follow()
  const changes = await restart()
  jest.useFakeTimers({ now: Date.now() })
  try {
    changes.hear(Date.now())
    jest.advanceTimersByTime(50_000)
    // Time alone ends nothing: 50 seconds exceed the 40 of the wait, yet only a later request
    // does.
    expect(changes.isDue).toBe(true)
    changes.hear(Date.now())
    expect(changes.isDue).toBe(false)
  } finally {
    jest.useRealTimers()
  }
})
