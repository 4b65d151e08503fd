type Options<Arguments extends unknown[], Result> = {
  func: (...args: Arguments) => Promise<Result>
  /** Whether a successful result is cached for `round` seconds. */
  cache?: boolean
  round?: number
}
type Caller<Result> = { resolve: (result: Result) => void; reject: (reason: unknown) => void }

/** Keeps one call of a request in flight: later callers share its outcome. */
export class Lock<Arguments extends unknown[], Result> {
  private readonly func: (...args: Arguments) => Promise<Result>
  private readonly cache: boolean
  private readonly round: number
  private lock = false
  private queue: Caller<Result>[] = []
  private last?: { result: Result; cacheStamp: number }

  constructor({ func, cache = false, round = 60 }: Options<Arguments, Result>) {
    this.func = func
    this.cache = cache
    this.round = round
  }

  req(...args: Arguments): Promise<Result> {
    if (this.cache && this.last && Date.now() - this.last.cacheStamp < this.round * 1000) {
      return Promise.resolve(this.last.result)
    }
    return new Promise((resolve, reject) => {
      if (this.lock) this.queue.push({ resolve, reject })
      else this.start(args, { resolve, reject })
    })
  }

  private async start(args: Arguments, first: Caller<Result>) {
    this.lock = true
    try {
      const result = await this.func(...args)
      this.last = { result, cacheStamp: Date.now() }
      this.settle(first, ({ resolve }) => resolve(result))
    } catch (error) {
      this.last = undefined
      this.settle(first, ({ reject }) => reject(error))
    }
  }

  /** Callers that joined are settled first, in order of arrival; the one that started the call is last. */
  private settle(first: Caller<Result>, tell: (caller: Caller<Result>) => void) {
    const callers = [...this.queue, first]
    this.queue = []
    this.lock = false
    callers.forEach(tell)
  }
}
