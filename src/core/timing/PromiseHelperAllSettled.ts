/**
 * Turns each promise into one that fulfils with a record of its outcome, so Promise.all keeps
 * their order and never rejects.
 */
type Settled<Value> = { state: 'fulfilled'; value: Value } | { state: 'rejected'; reason: unknown }

/** Waits for all and never fails. */
export const PromiseHelperAllSettled = <Value>(promises: Promise<Value>[]): Promise<Settled<Value>[]> =>
  Promise.all(
    promises.map((promise) =>
      promise.then<Settled<Value>, Settled<Value>>(
        (value) => ({ state: 'fulfilled', value }),
        (reason) => ({ state: 'rejected', reason }),
      ),
    ),
  )
