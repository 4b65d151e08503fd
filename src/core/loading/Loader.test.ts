/*
 * Drives a `Loader` by hand: `open` gives a test a loader whose requests wait in `asked` until the
 * test answers or fails them by index, in any order. Jest's fake clock moves the pauses between
 * repeats, while promises still run by themselves, so a test awaits an answer first and advances
 * the time afterwards. The loaders share `Store`, `networkStatus` and the set of waiting repeats
 * in `retries`, so one loader's success can set off another's request.
 */
import { LoginEnded } from '../net/currentLogin'
import { networkStatus } from '../net/networkStatus'
import { Store } from '../Store'
import { background } from '../timing/background'
import { Lifetime } from './Lifetime'
import { Loader } from './Loader'

/** A server whose answers come when the test says so. */
function open(options: { isWanted?: () => boolean } = {}) {
  const asked: { answer(value: number): Promise<void>; fail(): Promise<void> }[] = []
  const taken: number[] = []
  const life = new Lifetime()
  // Fake timers don't hold back promises. Ten turns of the microtask queue let `askOnce` and `run`
  // go on past the answer before the test looks.
  const settled = async () => {
    for (let step = 0; step < 10; step += 1) await Promise.resolve()
  }
  const loader = new Loader<number>({
    ask: () =>
      new Promise((resolve, reject) => {
        asked.push({
          answer(value) {
            resolve(value)
            return settled()
          },
          fail() {
            reject('down')
            return settled()
          },
        })
      }),
    take: (value) => taken.push(value),
    life,
    ...options,
  })
  return { loader, asked, taken, life }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  background.end()
  networkStatus.setIsConnect(true)
  Store.setAppState('active')
  jest.useRealTimers()
})

it('repeats the first load with growing pauses, and keeps what it has after a failed refresh', async () => {
  const { loader, asked, taken } = open()
  loader.load()
  await asked[0]!.fail()
  expect([loader.isKnown, loader.hasFailed]).toEqual([false, true])
  jest.advanceTimersByTime(3000)
  await asked[1]!.fail()
  // The second pause is 2 * 3000 = 6000: at 5900 nothing has left yet, and 100 later the third
  // request does.
  jest.advanceTimersByTime(5900)
  expect(asked).toHaveLength(2)
  jest.advanceTimersByTime(100)
  await asked[2]!.answer(5)
  expect([loader.isKnown, loader.hasFailed, loader.value]).toEqual([true, false, 5])

  // `load` asks even when the value is current. Its failure leaves `isCurrent` true, so `run`
  // schedules no repeat, however long the test waits.
  loader.load()
  await asked[3]!.fail()
  jest.advanceTimersByTime(600000)
  expect([asked.length, loader.isKnown, loader.value, taken]).toEqual([4, true, 5, [5]])
})

it.each<[string, () => void, () => void]>([
  ['the network', () => networkStatus.setIsConnect(false), () => networkStatus.setIsConnect(true)],
  ['the app', () => Store.setAppState('background'), () => Store.setAppState('active')],
])('asks at once when %s comes back', async (_what, leave, comeBack) => {
  const { loader, asked } = open()
  loader.load()
  leave()
  await asked[0]!.fail()
  // No time is advanced here, so the second request comes from the reaction in `watchReturns`, not
  // from the 3000 timer.
  comeBack()
  expect(asked).toHaveLength(2)
})

it('tells all others that wait when one gets through again', async () => {
  const [first, second] = [open(), open()]
  for (const { loader, asked } of [first, second]) {
    loader.load()
    await asked[0]!.fail()
  }
  // This load replaces the pending repeat, and its failure makes the next pause 6000. At 3000 only
  // `first` repeats, so the third request of `second` must come from `repeatNow`.
  second.loader.load()
  await second.asked[1]!.fail()
  jest.advanceTimersByTime(3000)
  await first.asked[1]!.answer(1)
  expect(second.asked).toHaveLength(3)
})

it('has one request under way, and asks once more when something changed meanwhile', async () => {
  const { loader, asked, taken } = open()
  loader.load()
  const joined = loader.load()
  // Three changes set one flag, so `run` goes round its loop once more, not three times.
  for (let change = 0; change < 3; change += 1) loader.reload()
  expect(asked).toHaveLength(1)
  await asked[0]!.answer(1)
  await asked[1]!.answer(2)
  await joined
  expect([asked.length, taken, loader.value]).toEqual([2, [1, 2], 2])
})

it.each([0, 1, 2, 3, 4])('loses no wish that comes %i steps after the answer', async (steps) => {
  const { loader, asked } = open()
  loader.load()
  const answered = asked[0]!.answer(1)
  // Each step stops at another point between the answer and the end of `run`. A reload must either
  // be seen by the loop's condition or find `running` cleared; in a gap between the two it would
  // join a finished run.
  for (let step = 0; step < steps; step += 1) await Promise.resolve()
  loader.reload()
  await answered
  await Promise.resolve()
  expect(asked).toHaveLength(2)
})

it('drops an answer that is older than what the store holds', async () => {
  const { loader, asked, taken } = open()
  loader.load()
  loader.overtake() // One field has changed: the rest is still needed.
  await asked[0]!.answer(1)
  expect([taken, asked.length]).toEqual([[], 2])
  loader.know() // A socket has told everything.
  // `know` has cleared the wish to ask again, so this answer is dropped without a third request.
  await asked[1]!.answer(2)
  expect([taken, asked.length, loader.isKnown]).toEqual([[], 2, true])
})

it('takes what the device has kept for known, and goes on asking', async () => {
  const { loader, asked } = open()
  loader.load()
  loader.recall()
  await asked[0]!.fail()
  expect([loader.isKnown, loader.value]).toEqual([true, undefined])
  // `need` goes by `isCurrent`, not `isKnown`, so recalled data doesn't satisfy it.
  const act = loader.need()
  await asked[1]!.answer(2)
  await act
  expect(loader.value).toBe(2)
})

it('gives the next user nothing of the last one, and ends with its owner', async () => {
  const { loader, asked, taken, life } = open()
  const act = loader.need()
  loader.forget()
  loader.load()
  // The newer request is answered first. The older answer then fails the check of `turn`, and so
  // does the waiting `need`.
  await asked[1]!.answer(2)
  await asked[0]!.answer(1)
  await expect(act).rejects.toBeInstanceOf(LoginEnded)
  expect(taken).toEqual([2])

  loader.reload()
  await asked[2]!.fail()
  // The failure has left a repeat pending; ending the owner calls `forget`, which cancels it.
  life.end()
  jest.advanceTimersByTime(600000)
  await loader.load()
  expect([asked.length, loader.isKnown]).toEqual([3, false])
})

it('lets an act wait for a value, or tells it why there is none', async () => {
  const { loader, asked } = open()
  const first = loader.need().catch((reason) => `not now: ${reason}`)
  await asked[0]!.fail()
  expect(await first).toBe('not now: down')
  const second = loader.need({ animate: true })
  expect(Store.loading).toBe(true)
  await asked[1]!.answer(7)
  await second
  // The value is current now, so `need` skips both the overlay and the request.
  const third = loader.need({ animate: true })
  expect([Store.loading, asked.length]).toEqual([false, 2])
  await third
})

it('lets no act go that waited for its value while the device slept', async () => {
  const { loader, asked } = open()
  const act = loader.need({ animate: true }).then(
    () => 'goes',
    () => 'rests',
  )
  // No timer runs in sleep, and `performance.now` stands still.
  jest.setSystemTime(Date.now() + 60_000)
  // 60 000 is more than `longestWait`, 20 000: the answer is taken, yet the act is refused. The
  // next `need` measures from its own start and resolves.
  await asked[0]!.answer(7)
  expect([await act, loader.value]).toEqual(['rests', 7])
  await expect(loader.need({ animate: true })).resolves.toBeUndefined()
})
