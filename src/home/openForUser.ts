import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import type { ScreenName } from '@/navigation/route/routeNames'

/** Opens a screen that needs an account; a guest gets the login instead. */
export const openForUser = (route: ScreenName) => navigator.navigate(Store.login ? route : 'loginPage')
