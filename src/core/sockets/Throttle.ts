/** Lets some frames pass and drops one. Each stream counts alone: of two that take turns, one would never pass. */
export class Throttle {
  private readonly counts = new Map<string, number>()

  /** `passing` frames pass for each that is dropped; 0 lets all pass. */
  passes(stream: string, passing: number) {
    if (passing === 0) return true
    const count = this.counts.get(stream) ?? 0
    this.counts.set(stream, count < passing ? count + 1 : 0)
    return count < passing
  }
}
