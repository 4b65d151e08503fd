import { background } from '../timing/background'

/** Longer than the pause between the frames of a busy product. */
const quietTime = 1500

/** Lets some frames pass and drops one. Each stream counts alone: of two that take turns, one would never pass. */
export class Throttle {
  private readonly counts = new Map<string, number>()
  private readonly pending = new Map<string, () => void>()

  /**
   * `passing` frames pass for each that is dropped; 0 lets all pass. `takeLate` runs for a dropped frame that no
   * other has followed: a quiet product's last price must not be the one that is missing.
   */
  passes(stream: string, passing: number, takeLate?: () => void) {
    this.forget(stream)
    if (passing === 0) return true
    const count = this.counts.get(stream) ?? 0
    const isPassing = count < passing
    this.counts.set(stream, isPassing ? count + 1 : 0)
    if (!isPassing && takeLate) this.pending.set(stream, background.later(takeLate, quietTime))
    return isPassing
  }

  /** A newer frame has come: the dropped one is out of date. */
  forget(stream: string) {
    this.pending.get(stream)?.()
    this.pending.delete(stream)
  }
}
