import type { ImageRequireSource } from 'react-native'

/** The pictures of the bottom tab bar; three pixels make a point. */
export const tabBarImages = {
  logoActive: require('./tab/yavro_active.png'),
  logoInactive: require('./tab/yavro_inactive.png'),
  marketActive: require('./tab/market_active.png'),
  marketInactive: require('./tab/market_inactive.png'),
  tradeActive: require('./tab/trade_active.png'),
  tradeInactive: require('./tab/trade_inactive.png'),
  assetsActive: require('./tab/assets_active.png'),
  assetsInactive: require('./tab/assets_inactive.png'),
} satisfies Record<string, ImageRequireSource>
