/** A margin position's mode; requests call it `tradeType`, rows `marginType`. */
export const TRADE_TYPE_ISOLATION = 1
export const TRADE_TYPE_SIMULATION = 2
export const TRADE_TYPE_CROSS = 3

/** What the amount field of an order form counts. */
export const UNIT_TYPES = Object.freeze({ NONE: 0, AMOUNT: 1, USDT: 2 })
