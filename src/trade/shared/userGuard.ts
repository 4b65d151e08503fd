import { OneAtATime } from '@/core/timing/OneAtATime'
import { onSignOut } from '../sheet/stores/onSignOut'

/** Lets one order of a user go out at a time, also after its sheet was closed. The next user doesn't wait for it. */
export function userGuard() {
  const guard = new OneAtATime()
  onSignOut(() => guard.forget())
  return guard
}
