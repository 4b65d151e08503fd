/**
 * Portuguese labels for the market, trade and assets tabs.
 */
export const tabMenu = {
  market: 'Mercado',
  trade: 'Negociar',
  assets: 'Ativos',
}
