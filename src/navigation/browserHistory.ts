import { findFocusedRoute, type LinkingOptions } from '@react-navigation/native'
import { Platform } from 'react-native'

/**
 * Connects the browser's back and forward buttons to the screens. An address holds only the screen name,
 * because parameters may contain a token. Opening an address directly starts at home.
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
