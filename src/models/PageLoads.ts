import { failureMessage } from '@/core/failureMessage'

const retryTime = 1000

type Steps<Answer> = {
  request: (isRetry: boolean) => Promise<Answer>
  take: (answer: Answer) => void
  /** Whether a failed load is still worth a word and another attempt. */
  isWanted?: () => boolean
}

/** Loads a list page by page: one load at a time, which is repeated behind the screen until it succeeds. */
export class PageLoads<Answer> {
  /** Shows failures. */
  toast?: (message: string) => void
  isBusy = false
  /** Moves on when the list starts afresh; what an earlier load still brings is dropped. */
  private generation = 0

  constructor(private readonly steps: Steps<Answer>) {}

  cancel() {
    this.generation += 1
    this.isBusy = false
  }

  /** Calls `settle` after the first attempt: screens wait for no other. */
  async load(settle: () => void) {
    const { generation } = this
    this.isBusy = true
    await this.attempt(generation)
    if (generation === this.generation) settle()
  }

  private async attempt(generation: number, isRetry = false) {
    try {
      const answer = await this.steps.request(isRetry)
      if (generation !== this.generation) return
      this.isBusy = false
      this.steps.take(answer)
    } catch (error) {
      if (generation !== this.generation) return
      // A time-out says nothing, and the next attempt is near.
      if (error && this.isWanted) this.toast?.(failureMessage(error))
      setTimeout(() => this.retry(generation), retryTime)
    }
  }

  private retry(generation: number) {
    if (generation !== this.generation) return
    if (this.isWanted) this.attempt(generation, true)
    else this.isBusy = false
  }

  private get isWanted() {
    return this.steps.isWanted?.() ?? true
  }
}
