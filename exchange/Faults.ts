/** A response that is held until the test releases it. */
type HeldAnswer = {
  /** The exchange has done what the request asked for, and the answer is ready. */
  arrived: Promise<void>
  release(): void
}

type Hold = { path: string; arrive(): void; released: Promise<void> }

/** For `frames`: nothing is told any more, but the connection lives. It answers heartbeats, for it loses no single frame. */
export const beatsOnly = (text: string) => (text.includes('"cmid":3000') ? [text] : [])

/**
 * How the exchange can be told to misbehave, so that tests see the app recover. Where one path serves several
 * methods, name the method too: "POST /swap/future/position".
 */
export class Faults {
  /** Answers this many milliseconds late. */
  delay = 0
  /** Refused paths, matched by substring, each with the HTTP status or body to respond with. */
  private readonly refused = new Map<string, { status?: number; text?: string; left: number }>()
  private readonly lost = new Map<string, number>()
  private readonly holds: Hold[] = []
  /** Frames pass through here before they are sent: drop, repeat, break or hold them as you like. */
  frames: (text: string) => string[] = (text) => [text]
  /** The first answer to each request for which this holds is lost, such as "GET /api/user/detail". */
  losesFirst: (path: string) => boolean = () => false
  private readonly asked = new Set<string>()
  /** Refuses new sockets while set. */
  areSocketsRefused = false

  /** Answers requests whose path contains `path` with an HTTP status, or with a text in place of JSON. */
  refuse(path: string, answer: { status?: number; text?: string } = { status: 500 }, times = Infinity) {
    this.refused.set(path, { ...answer, left: times })
  }

  /**
   * Processes requests whose path contains `path`, then breaks the connection in the middle of the response.
   */
  loseAnswer(path: string, times = 1) {
    this.lost.set(path, times)
  }

  /** Processes the next request whose path contains `path`, and holds the response until it is released. */
  hold(path: string): HeldAnswer {
    let arrive = () => {}
    let release = () => {}
    const arrived = new Promise<void>((resolve) => {
      arrive = resolve
    })
    const released = new Promise<void>((resolve) => {
      release = resolve
    })
    this.holds.push({ path, arrive, released })
    return { arrived, release }
  }

  /** Every next request counts as the first of its kind again. */
  forgetAsked() {
    this.asked.clear()
  }

  allow(path: string) {
    this.refused.delete(path)
    this.lost.delete(path)
  }

  /** Whether a ready answer reaches the client; a held one makes this wait. */
  async delivers(path: string) {
    const place = this.holds.findIndex((hold) => path.includes(hold.path))
    const [hold] = place < 0 ? [] : this.holds.splice(place, 1)
    hold?.arrive()
    await hold?.released
    const isFirst = !this.asked.has(path)
    this.asked.add(path)
    if (isFirst && this.losesFirst(path)) return false
    for (const [piece, left] of this.lost) {
      if (path.includes(piece) && left > 0) {
        this.lost.set(piece, left - 1)
        return false
      }
    }
    return true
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
