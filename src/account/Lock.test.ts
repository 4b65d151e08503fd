/*
 * Checks how `Lock` shares a call, caches its result and recovers from a failure, with a faked
 * clock to place calls exactly around the expiry.
 */
import { Lock } from './Lock'

const now = 1_800_000_000_000
beforeEach(() => jest.useFakeTimers({ now }))
afterEach(() => jest.useRealTimers())

it('shares one call among concurrent callers, and settles the first caller last', async () => {
  const func = jest.fn(async (name: string) => name)
  const lock = new Lock({ func })
  const settled: string[] = []
  // Only 'a' reaches `func`, so each entry is the caller's own name followed by the shared result
  // 'a'.
  await Promise.all(['a', 'b', 'c'].map((name) => lock.req(name).then((got) => settled.push(name + got))))
  expect(settled).toEqual(['ba', 'ca', 'aa'])
  expect(func).toHaveBeenCalledTimes(1)
  expect(await lock.req('d')).toBe('d')
})

it('caches a success until it expires', async () => {
  const func = jest.fn(async () => Date.now())
  const lock = new Lock({ func, cache: true, round: 300 })
  await lock.req()
  // 300 rounds are 300,000 ms: one millisecond earlier the cached value still counts, at the limit
  // itself it does not.
  jest.setSystemTime(now + 299_999)
  expect(await lock.req()).toBe(now)
  jest.setSystemTime(now + 300_000)
  expect(await lock.req()).toBe(now + 300_000)
})

it('is open again after a failure, also of a function that throws at once', async () => {
  const func = jest.fn((): Promise<string> => {
    throw new Error('No')
  })
  const lock = new Lock({ func, cache: true })
  await expect(lock.req()).rejects.toThrow('No')
  func.mockResolvedValue('yes')
  expect(await lock.req()).toBe('yes')
})
