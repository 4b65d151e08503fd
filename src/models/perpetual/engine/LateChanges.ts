import { Storage } from '@/core/Storage'
import { background } from '@/core/timing/background'

const key = '_perp_late_changes'
/** How long a busy exchange may take for a change that it hasn't answered, and when to look. Milliseconds. */
const looks = [5000, 15_000, 40_000]
const longest = Math.max(...looks)

/** Whether the exchange may still make a change that it hasn't answered. A restart of the app doesn't alter that. */
export class LateChanges {
  private end = 0

  constructor() {
    Storage.getItem(key).then(
      (kept) => {
        this.end = Math.max(this.end, Number(kept))
      },
      () => {},
    )
  }

  get isDue() {
    return Date.now() < this.end
  }

  /** Call it when a change is sent, and what it returns when the answer has come. */
  expect() {
    this.keep(Date.now() + longest)
    return () => this.keep(this.end)
  }

  /** A change has had no answer. `look` finds out whether it is made after all. */
  follow(look: () => void) {
    this.end = Date.now() + longest
    this.keep(this.end)
    for (const wait of looks) background.later(look, wait)
  }

  private keep(end: number) {
    Storage.setItem(key, end, longest)
  }
}
