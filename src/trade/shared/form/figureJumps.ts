import { action, observable } from 'mobx'

const count = observable.box(0)

/**
 * Counts the jumps that an order's figures have made by themselves: the market moved, or money came or went. They are the
 * terms of the buttons that send it, which rest until somebody can have read them.
 */
export const figureJumps = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
}
