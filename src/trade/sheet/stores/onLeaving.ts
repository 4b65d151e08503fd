import { reaction } from 'mobx'
import type { Modal } from '../panels/Panel'
import { onSignOut } from './onSignOut'

/** When the panel goes, or its user. A dialog that stayed open in its store would come up over the next position. */
export function onLeaving(panel: Modal, close: () => void) {
  onSignOut(close)
  reaction(
    () => panel.visible,
    (isVisible) => isVisible || close(),
  )
}
