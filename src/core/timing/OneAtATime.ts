import { action, makeObservable, observable } from 'mobx'

/** Lets one piece of work run at a time. A store holds it where the guard must outlive the view that was pressed. */
export class OneAtATime {
  isBusy = false
  /** The answer to its request is awaited: what was entered for it stands still. */
  isAwaiting = false
  /** Counts the users before this one. Their work may still be under way. */
  private turn = 0

  constructor() {
    makeObservable<this, 'set'>(this, { isBusy: observable, isAwaiting: observable, set: action })
  }

  /**
   * Runs the work and returns its result. While earlier work is running, it does nothing and returns
   * undefined. The work calls `handleAnswer` if it goes on after the answer.
   */
  async run<Result>(
    work: (handleAnswer: () => void) => Result | Promise<Result>,
  ): Promise<Result | undefined> {
    if (this.isBusy) return undefined
    const { turn } = this
    const set = (isBusy: boolean, isAwaiting: boolean) => turn === this.turn && this.set(isBusy, isAwaiting)
    set(true, true)
    try {
      return await work(() => set(true, false))
    } finally {
      set(false, false)
    }
  }

  /** For another user: the last one's work holds nobody back. */
  forget() {
    this.turn += 1
    this.set(false, false)
  }

  private set(isBusy: boolean, isAwaiting: boolean) {
    this.isBusy = isBusy
    this.isAwaiting = isAwaiting
  }
}
