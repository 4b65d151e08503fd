import { reaction } from 'mobx'
import { Store } from '@/core/Store'

/** For stores that live as long as the app: what one user left in them must not meet the next. */
export function onSignOut(forget: () => void) {
  reaction(
    () => Store.login,
    (isSignedIn) => isSignedIn || forget(),
  )
}
