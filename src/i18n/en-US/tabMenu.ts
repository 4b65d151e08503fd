export const tabMenu = {
  market: 'Market',
  trade: 'Trade',
  assets: 'Assets',
}
