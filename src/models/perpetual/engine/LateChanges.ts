import { currentLogin } from '@/core/net/currentLogin'
import { Storage } from '@/core/Storage'
import { background } from '@/core/timing/background'

const key = '_perp_late_changes'
/** How long a busy exchange may take for a change that it hasn't answered. Milliseconds. */
const longest = 40_000
/** When to look: at the end once more, for the last word. */
const looks = [5000, 15_000, longest + 10]

/**
 * Whether the exchange may have made a change that it hasn't answered, and nobody knows yet. Only an answer that was asked
 * for after the longest time ends that. A restart of the app doesn't alter it.
 */
export class LateChanges {
  private end = 0

  /** `look` asks for the settings. */
  constructor(private readonly look: () => void) {
    Storage.getItem(key).then(
      (kept) => {
        const end = Number(kept)
        if (!(end > this.end)) return
        this.end = end
        background.later(look, end + 10 - Date.now())
      },
      () => {},
    )
  }

  get isDue() {
    return this.end > 0
  }

  /** Call it when a change is sent, and what it returns when the answer has come. */
  expect() {
    this.keep(Date.now() + longest)
    return () => this.keep(this.end)
  }

  /** A change has had no answer. */
  follow() {
    this.end = Date.now() + longest
    this.keep(this.end)
    const isSameUser = currentLogin()
    for (const wait of looks) background.later(() => isSameUser() && this.look(), wait)
  }

  /** The settings have been told, in answer to a request of that time. */
  hear(askedAt: number) {
    if (askedAt > this.end) this.end = 0
  }

  private keep(end: number) {
    Storage.setItem(key, end, longest)
  }
}
