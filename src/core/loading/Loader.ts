import { makeObservable, observable, observableRef, runInAction } from 'mobx'
import type { Lifetime } from '@/core/loading/Lifetime'
import { LoginEnded } from '../net/currentLogin'
import { Store } from '../Store'
import { sleeplessTime } from '../timing/sleeplessTime'
import { Retry } from './retries'

/** Two requests end by then, at their time limits. When a wait was longer, the device has slept meanwhile. Milliseconds. */
const longestWait = 20_000

type Options<Answer> = {
  /** Sends the request. A repeat runs in the background, so it must not show the loading overlay. */
  ask: (isRepeat: boolean) => Promise<Answer>
  /** Puts a good answer into the store's fields. */
  take?: (answer: Answer) => void
  /** Ends the loader with the store that owns it. */
  life?: Lifetime
  /** Nothing is asked for while this is false, such as for guests. */
  isWanted?: () => boolean
}

/**
 * Loads one thing that only the servers know, and says whether it is known.
 *
 * - The first load repeats until it has come. After that, a failure keeps what was there.
 * - One request runs at a time; who asks meanwhile shares it.
 * - No promise of it rejects, except that of `need`.
 */
export class Loader<Answer> {
  /** The servers have said it. Until then the store's fields hold start values, which nobody may take for true. */
  isKnown = false
  /** The last request failed. */
  hasFailed = false
  /** The last good answer. */
  value: Answer | undefined = undefined
  /** Why the last request failed. */
  failure: unknown = undefined
  /** Nothing has changed since the answer that was taken last. */
  private isCurrent = false
  private running?: Promise<void>
  private isWantedAgain = false
  private isOvertaken = false
  /** Counts users and owners: an answer for the one before is dropped. */
  private turn = 0
  private readonly retry = new Retry()

  constructor(private readonly options: Options<Answer>) {
    makeObservable(this, { isKnown: observable, hasFailed: observable, value: observableRef })
    options.life?.keep(() => this.forget())
  }

  /** Asks the server, or joins the request under way. */
  readonly load = (): Promise<void> => {
    const { life, isWanted } = this.options
    if (life?.isOver || isWanted?.() === false) return Promise.resolve()
    this.running ??= this.run()
    return this.running
  }

  /** Something has changed at the server: asks again, after a request that may have left before the change. */
  reload(): Promise<void> {
    this.isCurrent = false
    this.isWantedAgain = true
    return this.load()
  }

  /**
   * Resolves as soon as the current value is known. Rejects when it can't be loaded now. `animate` shows the loading
   * overlay meanwhile, so that what an act sends is still what the user saw when they pressed.
   */
  async need({ animate = false } = {}): Promise<void> {
    const { turn } = this
    const { loginTurn } = Store
    const start = sleeplessTime()
    if (!this.isCurrent) {
      if (animate) Store.addWaiting(1)
      await this.load()
      if (animate) Store.addWaiting(-1)
    }
    // A view's loader lives on under the login page: what one user has pressed must not go out for the next.
    if (turn !== this.turn || loginTurn !== Store.loginTurn) throw new LoginEnded()
    if (!this.isCurrent) throw this.failure
    // The answer is as old as the sleep, and so is the press.
    if (animate && sleeplessTime() - start > longestWait) return Promise.reject()
  }

  /** A part of the store's fields has become newer than the answer under way, which is asked for again. */
  overtake() {
    if (!this.running) return
    this.isOvertaken = true
    this.isWantedAgain = true
  }

  /** The servers have told the whole in another way, such as by a socket: an answer under way is older. */
  know() {
    this.isOvertaken = true
    this.isWantedAgain = false
    this.settle()
  }

  /** The store shows what the device has kept of an earlier answer. That counts as known, and is still asked for. */
  recall() {
    runInAction(() => {
      this.isKnown = true
    })
  }

  /** For another user nothing is known. */
  forget() {
    this.turn += 1
    this.running = undefined
    this.retry.reset()
    this.isCurrent = false
    runInAction(() => {
      this.isKnown = false
      this.hasFailed = false
      this.value = undefined
    })
  }

  private async run() {
    const { turn } = this
    const isRepeat = this.retry.isFailing
    this.retry.stop()
    do {
      this.isWantedAgain = false
      this.isOvertaken = false
      await this.askOnce(turn, isRepeat)
    } while (turn === this.turn && this.isWantedAgain && this.options.isWanted?.() !== false)
    if (turn !== this.turn) return
    // At once: whoever still joined this run now would wait for a request that never leaves.
    this.running = undefined
    if (!this.isCurrent) this.retry.later(this.load)
  }

  private async askOnce(turn: number, isRepeat: boolean) {
    try {
      const answer = await this.options.ask(isRepeat)
      if (turn !== this.turn || this.isOvertaken) return
      runInAction(() => {
        this.options.take?.(answer)
        this.value = answer
      })
      this.settle()
    } catch (failure) {
      if (turn !== this.turn || this.isOvertaken) return
      this.failure = failure
      runInAction(() => {
        this.hasFailed = true
      })
    }
  }

  private settle() {
    this.isCurrent = !this.isWantedAgain
    runInAction(() => {
      this.isKnown = true
      this.hasFailed = false
    })
    this.retry.succeed()
  }
}
