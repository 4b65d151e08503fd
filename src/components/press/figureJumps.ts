import { action, observable } from 'mobx'
import { hasJumped } from '@/core/numbers/hasJumped'
import type { Figure } from '@/core/numbers/math'

const count = observable.box(0)

/**
 * Counts the jumps that a form's figures have made without being typed: the market moved, money came or went, a limit lowered
 * an entry, or a tap on "Max", a switch or a slider set one. They are terms of the buttons that send them, which rest until
 * somebody can have read them.
 */
export const figureJumps = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
  /** Small steps of the market are no news. */
  follow(from: Figure, to: Figure) {
    if (hasJumped(from, to)) this.add()
  },
}
