/**
 * A quote row's description: "BTC/USDT" for the code "BTCUSDT", and the name for a product without USDT in its code.
 * The spot code "BTCUSDT_CC" gives "BTC/_CCUSDT"; the home tab finds the row by that text.
 */
export const describeProduct = (code: string, name: string) =>
  code.includes('USDT') ? `${code.split('USDT').join('/')}USDT` : name
