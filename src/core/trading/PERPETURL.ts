/** The numeric codes of the perpetual API. */
export const PERPETURL = {
  CONTRACT_TYPES: Object.freeze({ NONE: 0, CRYPTO: 1, USD: 2 }),
  SIDE_TYPES: Object.freeze({ NONE: 0, LONG: 1, SHORT: 2 }),
  UNIT_TYPES: Object.freeze({ NONE: 0, AMOUNT: 1, USDT: 2 }),
  MARGIN_TYPES: Object.freeze({ NONE: 0, CROSS: 1, ISOLATE: 2 }),
  ORDER_TYPES: Object.freeze({
    NONE: 0,
    LIMIT: 1,
    MARKET: 2,
    LIQUIDATION: 3,
    LIEMIT_CLOSE: 4,
    MARKET_CLOSE: 5,
  }),
  STRATEGY_TYPES: Object.freeze({ NONE: 0, TAKE_PROFIT: 1, STOP_LOSS: 2 }),
  /** The price that triggers a take-profit or stop-loss. */
  PRICE_TYPES: Object.freeze({ NONE: 0, MARKET: 1, FLAG: 2, INDEX: 3 }),
  /** The input of an order form that was changed last. */
  EDIT_TYPES: Object.freeze({
    NONE: 0,
    PRICE: 1,
    AMOUNT: 2,
    TOTAL: 3,
    LEVERAGE: 4,
    MARGIN: 5,
    TAKE_PROFIT: 6,
    STOP_LOSS: 7,
  }),
  /** What an order form edits: a new order, an open position, a close. */
  EDIT_MODE_TYPES: Object.freeze({ NONE: 0, OPEN: 1, POSITION: 2, CLOSE: 3 }),
  APPEND_MARGIN_TYPES: Object.freeze({ NONE: 0, ADD: 1, REMOVE: 2 }),
  SOURCE_TYPES: Object.freeze({ NONE: 0, WEB: 1, APP: 2, API: 3 }),
  CONDITION_ORDER_TYPES: Object.freeze({ NONE: 0, FULL: 1, PARTIAL: 2 }),
}
