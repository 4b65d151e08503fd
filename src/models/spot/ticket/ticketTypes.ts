/** The values of a ticket's `orderType`. Requests use other numbers: `SPOT_MARKET` and `SPOT_LIMIT`. */
export const MARKET_TICKET = 0
export const LIMIT_TICKET = 1
/** The values of `activeType`: the field that the user edits. */
export const PRICE_FIELD = 0
export const AMOUNT_FIELD = 1
export const TOTAL_FIELD = 2
