import { reaction } from 'mobx'
import { onSignOut } from '@/core/onSignOut'
import type { Modal } from '../panels/Panel'

/**
 * Runs when the panel hides or the user signs out. A dialog left open would reappear over the next position.
 */
export function onLeaving(panel: Modal, close: () => void) {
  onSignOut(close)
  reaction(
    () => panel.visible,
    (isVisible) => isVisible || close(),
  )
}
