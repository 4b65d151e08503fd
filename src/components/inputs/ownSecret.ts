import { Platform } from 'react-native'

/**
 * The `autoComplete` of a masked box that isn't for the login. A browser takes any such box for a login's and ignores "off"
 * there: it would fill in the user's password. On phones "new-password" would offer to make one up.
 */
export const ownSecret = Platform.OS === 'web' ? 'new-password' : 'off'
