import { autorun, type IReactionOptions, reaction } from 'mobx'

const ends = new Set<() => void>()

/**
 * Work that lasts as long as the app: the engines' retries, polls and reactions, and pending requests.
 * `Launcher.stop` ends all of it. Work that belongs to a screen or a user ends with its owner instead.
 */
export const background = {
  /** Registers the function that stops a piece of work. */
  keep(end: () => void) {
    ends.add(end)
  },

  /** The work has ended by itself. */
  forget(end: () => void) {
    ends.delete(end)
  },

  /** Runs the work after `wait` milliseconds. Returns a cancel function. */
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
