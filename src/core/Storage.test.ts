/*
 * Runs AppStorage on a faked clock, with a new instance for each test. Each test installs the
 * backend itself, since what happens before and after that moment differs.
 */
import { keyValueStore } from '@/platform/keyValueStore'
import { AppStorage } from './Storage'

const now = 1_800_000_000_000
let storage: AppStorage
beforeEach(() => {
  jest.useFakeTimers({ now })
  storage = new AppStorage()
})
afterEach(() => jest.useRealTimers())

it('keeps a value for its time to live', async () => {
  storage.storage(keyValueStore)
  await storage.setItem('a', 'value', 1000)
  jest.setSystemTime(now + 999)
  expect(await storage.getItem('a')).toBe('value')
  // The age now equals the 1000 ms, and the comparison is `>=`, so the value is gone at this very
  // millisecond.
  jest.setSystemTime(now + 1000)
  expect(await storage.getItem('a')).toBeNull()
})

it('reads texts without an envelope whole', async () => {
  storage.storage(keyValueStore)
  await storage.multiSet([['raw', '{"a":1}']])
  // Without a separator there is no ttl: the age check compares with NaN and stays false at any
  // time.
  jest.setSystemTime(now * 2)
  expect(await storage.getItem('raw')).toBe('{"a":1}')
  expect(await storage.getItem('never')).toBeNull()
})

it('lets reads and writes wait for the store, and fails what cannot wait', async () => {
  await expect(storage.removeItem('a')).rejects.toThrow()
  const written = storage.setItem('early', 'bird')
  const read = storage.getItem('early')
  storage.storage(keyValueStore)
  await written
  expect(await read).toBe('bird')
})

it('forgets a value that was removed right after it was set', async () => {
  storage.storage(keyValueStore)
  // Not awaited: once set up, setItem hands its write to the backend before it returns, so the
  // removal comes second.
  const written = storage.setItem('token', 'abc')
  await storage.removeItem('token')
  await written
  expect(await storage.getItem('token')).toBeNull()
})

it('a full store makes no caller fail', async () => {
  storage.storage({ ...keyValueStore, setItem: () => Promise.reject(new Error('full')) })
  await expect(storage.setItem('a', 'b')).resolves.toBeUndefined()
})
