import { action, observable, reaction } from 'mobx'
import { isInFront } from '@/core/timing/whileInFront'

const count = observable.box(0)

/**
 * Counts what has closed over the app, such as a window, a sheet or a drawer: what lay under it takes no second tap for its
 * own. Another app or the phone's home screen is such a window, too: the app comes up under the finger that has tapped on its
 * icon. A refused close counts as well, and a sheet that changes its height.
 */
export const closedLayers = {
  get count() {
    return count.get()
  },
  add: action(() => count.set(count.get() + 1)),
}

reaction(isInFront, (isBack) => isBack && closedLayers.add())
