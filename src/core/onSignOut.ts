import { reaction } from 'mobx'
import { Store } from './Store'

/** For stores that live as long as the app: the next user must not see the last one's data. */
export function onSignOut(forget: () => void) {
  reaction(
    () => Store.login,
    (isSignedIn) => isSignedIn || forget(),
  )
}
