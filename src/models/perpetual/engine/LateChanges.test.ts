import { Storage } from '@/core/Storage'
import { keyValueStore } from '@/platform/keyValueStore'
import { LateChanges } from './LateChanges'

beforeAll(() => Storage.storage(keyValueStore))

const afterRestart = async () => {
  const changes = new LateChanges()
  await new Promise((resolve) => setTimeout(resolve, 10))
  return changes.isDue
}

it('knows after a restart of the app that a change has had no answer', async () => {
  const handleAnswer = new LateChanges().expect()
  expect(await afterRestart()).toBe(true)
  handleAnswer()
  expect(await afterRestart()).toBe(false)
})
