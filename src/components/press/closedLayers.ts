import { action, observable } from 'mobx'

const count = observable.box(0)

/** Counts the windows and drawers that have closed, so that what lay under them can take no second tap for its own. */
export const closedLayers = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
}
