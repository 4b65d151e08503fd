/** The kinds of products, as orders and favourites name them. */
export const COMMODITY_FUTURE = 'FT'
export const COMMODITY_SPOT = 'CT'
export const COMMODITY_PERPETUAL = 'PT'
export type CommodityKind = typeof COMMODITY_FUTURE | typeof COMMODITY_SPOT | typeof COMMODITY_PERPETUAL

export const COMMODITY_ZONE_CRYPTO = 'crypto'
export const COMMODITY_ZONE_DELIVERY = 'delivery'
export const COMMODITY_ZONE_USTOCK = 'ustock'
export const COMMODITY_ZONE_ASHARE = 'ashare'
export const COMMODITY_ZONE_DERIV = 'deriv'
export const COMMODITY_ZONE_FOREX = 'forex'
export const COMMODITY_ZONE_SPOT = 'spot'

/** The order types of a spot request. The spot ticket uses the opposite numbering. */
export const SPOT_LIMIT = 0
export const SPOT_MARKET = 1
export const MARKET_VOLUME = 0
export const MARKET_TURNOVER = 1
export const TYPE_ORDER = 0
export const TYPE_LATEST = 1
