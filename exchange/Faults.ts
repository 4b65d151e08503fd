/** How the exchange can be told to misbehave, so that tests see the app recover. */
export class Faults {
  /** Answers this many milliseconds late. */
  delay = 0
  /** Paths that are refused, by a piece of their text, each with the HTTP status or the answer to give. */
  private readonly refused = new Map<string, { status?: number; text?: string; left: number }>()
  /** Frames pass through here before they are sent: drop, repeat, break or hold them as you like. */
  frames: (text: string) => string[] = (text) => [text]
  /** Takes no new sockets while set. */
  areSocketsRefused = false

  /** Answers requests whose path contains `path` with an HTTP status, or with a text in place of JSON. */
  refuse(path: string, answer: { status?: number; text?: string } = { status: 500 }, times = Infinity) {
    this.refused.set(path, { ...answer, left: times })
  }

  allow(path: string) {
    this.refused.delete(path)
  }

  refusalFor(path: string) {
    for (const [piece, refusal] of this.refused) {
      if (path.includes(piece) && refusal.left > 0) {
        refusal.left -= 1
        return refusal
      }
    }
    return undefined
  }
}
