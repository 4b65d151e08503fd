// Taken before a test puts a clock of its own in place: the network keeps real time.
const { setTimeout: wait } = globalThis
const now = Date.now

/** Waits until something is so. Real sockets and servers need a moment, also while the test's clock stands. */
export async function soon(isSo: () => unknown, within = 5000): Promise<void> {
  const end = now() + within
  while (!isSo()) {
    if (now() > end) throw new Error(`Not so within ${within} ms: ${isSo}`)
    await new Promise((resolve) => wait(resolve, 5))
  }
}

/** Waits until a check passes, such as an expectation; its last failure is the test's. */
export async function passes(check: () => void | Promise<void>, within = 3000): Promise<void> {
  const end = now() + within
  for (;;) {
    try {
      return await check()
    } catch (error) {
      if (now() > end) throw error
      await new Promise((resolve) => wait(resolve, 10))
    }
  }
}

declare const requestsUnderWay: () => number

/** Waits until every request has its answer, also those that the answers lead to. */
export async function answered(): Promise<void> {
  do {
    await soon(() => !requestsUnderWay())
    await new Promise((resolve) => wait(resolve, 20))
  } while (requestsUnderWay())
}

/** Puts a clock in place that moves only when the test says so; the network goes on. */
export const stopClock = () =>
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
