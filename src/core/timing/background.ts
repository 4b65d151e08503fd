import { autorun, type IReactionOptions, reaction } from 'mobx'

const ends = new Set<() => void>()

/**
 * What runs for as long as the app does: the engines' retries, polls and reactions, and requests under way.
 * `Launcher.stop` ends all of it. What belongs to a screen or a user ends with its owner instead.
 */
export const background = {
  /** Notes how a piece of work is ended. */
  keep(end: () => void) {
    ends.add(end)
  },

  /** The work has ended by itself. */
  forget(end: () => void) {
    ends.delete(end)
  },

  /** Does the work after so many milliseconds. The function it returns calls it off. */
  later(work: () => void, wait: number): () => void {
    const timer = setTimeout(() => {
      cancel()
      work()
    }, wait)
    const cancel = () => {
      clearTimeout(timer)
      ends.delete(cancel)
    }
    ends.add(cancel)
    return cancel
  },

  reaction<Value>(
    read: () => Value,
    take: (value: Value) => void,
    options?: IReactionOptions<Value, boolean>,
  ) {
    ends.add(reaction(read, take, options))
  },

  autorun(work: () => void) {
    ends.add(autorun(work))
  },

  end() {
    for (const end of ends) end()
    ends.clear()
  },
}
