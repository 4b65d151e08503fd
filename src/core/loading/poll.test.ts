/*
 * Follows one polled loader: its period of 1000 starts when a request settles, not when it leaves,
 * and ending the poll still lets the request under way deliver its value.
 */
import { Loader } from './Loader'
import { poll } from './poll'

it('loads again a while after each answer or failure, until it is ended', async () => {
  jest.useFakeTimers()
  const asked: { resolve(value: number): void; reject(): void }[] = []
  const loader = new Loader<number>({
    ask: () => new Promise((resolve, reject) => asked.push({ resolve, reject })),
  })
  const pass = (time: number) => jest.advanceTimersByTimeAsync(time)
  const end = poll(loader, 1000)
  await pass(5000)
  expect(asked).toHaveLength(1)
  asked[0]!.resolve(1)
  await pass(1000)
  asked[1]!.reject()
  // The loader's own repeat would wait 3000, so the poll's 1000 comes first.
  await pass(999)
  expect(asked).toHaveLength(2)
  await pass(1)
  end()
  asked[2]!.resolve(3)
  await pass(60000)
  expect([asked.length, loader.value]).toEqual([3, 3])
  jest.useRealTimers()
})
