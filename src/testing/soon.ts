// Captured before a test installs a fake clock: the network runs in real time.
const { setTimeout: wait } = globalThis
const now = Date.now

/** Nothing takes this long, however busy the machine is. */
const patience = 30_000

/** Waits until a condition holds. Real sockets and servers need a moment, even under a fake clock. */
export async function soon(isSo: () => unknown, within = patience): Promise<void> {
  const end = now() + within
  while (!isSo()) {
    if (now() > end) throw new Error(`Not so within ${within} ms: ${isSo}`)
    await new Promise((resolve) => wait(resolve, 5))
  }
}

/** Waits until a check passes, such as an expectation; its last failure is the test's. */
export async function passes(check: () => void | Promise<void>, within = patience): Promise<void> {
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

/** Installs a fake clock that only the test advances; the network keeps working. */
export const stopClock = () =>
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
