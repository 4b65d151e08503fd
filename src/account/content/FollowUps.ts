import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'

const count = 5

/**
 * Reloads a feed five times, three seconds after each load, while the app is in the foreground. After a
 * failure it retries in one second.
 */
export class FollowUps {
  private left = count
  private readonly followUp
  private readonly retry

  constructor(name: string, run: (showStored: boolean, noFollowUp: boolean) => void) {
    this.followUp = setDelay(
      `${name} follow-up`,
      (showStored: boolean) => {
        if (Store.appState !== 'active') return
        run(showStored, false)
        this.left -= 1
      },
      3,
    )
    this.retry = setDelay(`${name} retry`, (showStored: boolean) => run(showStored, true), 1)
  }

  afterRun(showStored: boolean) {
    if (this.left) this.followUp(showStored)
    else this.left = count
  }

  afterFailure(showStored: boolean) {
    this.retry(showStored)
  }
}
