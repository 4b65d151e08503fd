import { action, makeObservable, observable } from 'mobx'

/** Lets one piece of work run at a time. A store holds it where the guard must outlive the view that was pressed. */
export class OneAtATime {
  isBusy = false

  constructor() {
    makeObservable<this, 'setBusy'>(this, { isBusy: observable, setBusy: action })
  }

  /**
   * Runs the work and returns its result. While earlier work is running, it does nothing and returns
   * undefined.
   */
  async run<Result>(work: () => Result | Promise<Result>): Promise<Result | undefined> {
    if (this.isBusy) return undefined
    this.setBusy(true)
    try {
      return await work()
    } finally {
      this.setBusy(false)
    }
  }

  private setBusy(isBusy: boolean) {
    this.isBusy = isBusy
  }
}
