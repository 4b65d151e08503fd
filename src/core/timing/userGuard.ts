import { onSignOut } from '../onSignOut'
import { OneAtATime } from './OneAtATime'

/** Lets one act of a user go out at a time, also after its page was closed. The next user doesn't wait for it. */
export function userGuard() {
  const guard = new OneAtATime()
  onSignOut(() => guard.forget())
  return guard
}
