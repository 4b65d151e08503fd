import type { ViewStyle } from 'react-native'

/** Where a feed puts its own button: over the right end of the row of tabs. */
export const barCorner: ViewStyle = { position: 'absolute', top: 12, right: 20 }
