import { findFocusedRoute, type LinkingOptions } from '@react-navigation/native'
import { Platform } from 'react-native'

/**
 * Gives the browser's buttons the screens to go through. An address names its screen and nothing else: parameters
 * may hold a token, and a page that is opened by its address starts at home.
 */
export const browserHistory: LinkingOptions<Record<string, object | undefined>> = {
  enabled: Platform.OS === 'web',
  prefixes: [],
  getStateFromPath: () => undefined,
  getPathFromState(state) {
    const name = findFocusedRoute(state)?.name ?? 'homeTab'
    return name === 'homeTab' ? '/' : `/${name}`
  },
}
