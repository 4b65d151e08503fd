import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { navigator } from './navigator'

/** The signed-in user. Otherwise it opens the login: an expired session leaves its user's record in place. */
export function userOrLogin() {
  if (Store.login) return Core.Launcher.user.user
  navigator.navigate('loginPage')
  return null
}
