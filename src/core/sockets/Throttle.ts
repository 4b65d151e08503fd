import { background } from '../timing/background'

/** Longer than the pause between the frames of a busy product. */
const quietTime = 1500

/**
 * Holds some frames back, so that the screen has less to do. Each stream counts alone: of two that take turns, one would
 * never pass. A held frame is taken late when no other follows it: a quiet product's last price must not be the one that
 * is missing.
 */
export class Throttle {
  private readonly counts = new Map<string, number>()
  private readonly pending = new Map<string, () => void>()

  /** `passing` frames pass for each that is held back; 0 lets all pass. */
  passes(stream: string, passing: number, takeLate?: () => void) {
    this.forget(stream)
    if (passing === 0) return true
    const count = this.counts.get(stream) ?? 0
    const isPassing = count < passing
    this.counts.set(stream, isPassing ? count + 1 : 0)
    if (!isPassing) this.hold(stream, takeLate)
    return isPassing
  }

  hold(stream: string, takeLate?: () => void) {
    this.forget(stream)
    if (takeLate) this.pending.set(stream, background.later(takeLate, quietTime))
  }

  /** A newer frame has come: the held one is out of date. */
  forget(stream: string) {
    this.pending.get(stream)?.()
    this.pending.delete(stream)
  }

  /** The connection has ended: whatever it sent is out of date by the time of the next one. */
  forgetAll() {
    for (const stream of this.pending.keys()) this.forget(stream)
    this.counts.clear()
  }
}
