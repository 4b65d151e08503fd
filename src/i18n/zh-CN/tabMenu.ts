/**
 * Simplified Chinese names for the market, trade and assets tabs.
 */
export const tabMenu = {
  market: '市场',
  trade: '交易',
  assets: '资产',
}
