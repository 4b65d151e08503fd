/**
 * Portuguese texts for liquidation data: totals, intervals, the long and short ratio and the chart
 * legend. Interval keys such as '1hr' start with a digit, so they need their quotes. rekt begins
 * with a space, which separates it from whatever text is put before it.
 */
export const coinGlass = {
  totalLiquidation: 'Liquidação Total',
  sheetTitle: 'Selecione Intervalo',
  '1hr': '1H',
  '4hr': '4H',
  '12hr': '12H',
  '24hr': '24H',
  rekt: ' Liquidações',
  ratio: {
    title: 'Compra-Vender Ratio',
    long: 'Comprar',
    short: 'Vender',
    ratio: 'Compra/Vender',
  },
  exchange: {
    title: 'Gráfico de Liquidação Total',
    short: 'Liquidação Vender',
    long: 'Liquidação de compras',
    price: 'Preço',
    longVol: 'Liquidação de compras',
    shortVol: 'Liquidação Vender',
    suffix: 'K',
    total: 'Total',
  },
  emptyInfo:
    'Nenhum dado gráfico disponível para este produto no momento. Verifique novamente mais tarde ou entre em contato com nossa equipe de suporte para obter assistência.',
}
