import { decimalOf, type Figure } from '@/core/numbers/math'

type Entry = { entered: Figure; left: Figure }

/** For each ticket, the size that its field showed after the user's last entry, and what the last price left of it. */
const entries = new WeakMap<object, Entry>()

/**
 * A size at its maximum shrinks when the price swings, and has to grow back with it: up to what the user entered, and no
 * further.
 */
export const enteredSize = {
  /** To be called when the user enters a size. */
  forget(ticket: object) {
    entries.delete(ticket)
  },
  /** Lets `take` fit the entered size to the new price. */
  fit(ticket: object, size: () => Figure, take: (entered: Figure) => void) {
    const entry = entries.get(ticket)
    const shown = size()
    // Set in any other way, the size counts as entered.
    const entered = entry && entry.left === shown ? entry.entered : shown
    take(entered)
    // An order that spent everything is over, and must not come back with the next deposit.
    if (decimalOf(size()).isZero()) entries.delete(ticket)
    else entries.set(ticket, { entered, left: size() })
  },
}
