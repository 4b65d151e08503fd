/** Work that several views share: it starts with the first hold and ends when the last one is released. */
export class Holds {
  private count = 0
  private end?: () => void

  /** `start` returns the function that stops the work. */
  constructor(private readonly start: () => () => void) {}

  get isHeld() {
    return this.count > 0
  }

  /** Returns the release function. Calling it again has no effect. */
  hold(): () => void {
    this.count += 1
    if (this.count === 1) this.end = this.start()
    let isReleased = false
    return () => {
      if (isReleased) return
      isReleased = true
      this.count -= 1
      if (!this.count) this.end?.()
    }
  }
}
