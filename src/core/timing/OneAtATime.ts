import { action, makeObservable, observable } from 'mobx'

/** Lets one piece of work run at a time. A store holds it where the guard must outlive the view that was pressed. */
export class OneAtATime {
  isBusy = false
  /** Counts the users before this one. Their work may still be under way. */
  private turn = 0

  constructor() {
    makeObservable<this, 'setBusy'>(this, { isBusy: observable, setBusy: action })
  }

  /**
   * Runs the work and returns its result. While earlier work is running, it does nothing and returns
   * undefined.
   */
  async run<Result>(work: () => Result | Promise<Result>): Promise<Result | undefined> {
    if (this.isBusy) return undefined
    const { turn } = this
    this.setBusy(true)
    try {
      return await work()
    } finally {
      if (turn === this.turn) this.setBusy(false)
    }
  }

  /** For another user: the last one's work holds nobody back. */
  forget() {
    this.turn += 1
    this.setBusy(false)
  }

  private setBusy(isBusy: boolean) {
    this.isBusy = isBusy
  }
}
