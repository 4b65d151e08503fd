/** The values of a ticket's `orderType`. */
export const MARKET = 0
export const LIMIT = 1
