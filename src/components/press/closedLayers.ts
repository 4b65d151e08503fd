import { action, observable, reaction } from 'mobx'
import { isInFront } from '@/core/timing/whileInFront'

const count = observable.box(0)

/** Counts the windows and drawers that have closed, so that what lay under them can take no second tap for its own. */
export const closedLayers = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
}

// Another app lay over this one, and for a moment the figures are still those of before.
reaction(isInFront, (isShown) => isShown && closedLayers.add())
