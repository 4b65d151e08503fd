import { action, observable, reaction } from 'mobx'
import { isInFront } from '@/core/timing/whileInFront'

const count = observable.box(0)

/**
 * Counts the windows and drawers that have closed, so that what lay under them can take no second tap for its own. Another
 * app or the phone's home screen is such a window, too: the app comes up under the finger that has tapped on its icon. The
 * keyboard counts whenever it comes or goes, since what stands above it moves under the finger.
 */
export const closedLayers = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
}

// For a moment the figures are those of before, too.
reaction(isInFront, (isBack) => isBack && closedLayers.add())
