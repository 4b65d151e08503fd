/**
 * English texts for the liquidation and long-short charts. The interval keys are quoted because
 * they start with a digit. The space at the start of `rekt` is part of the text, so it can
 * directly follow another word; trimming it would join the two.
 */
export const coinGlass = {
  totalLiquidation: 'Total Liquidation',
  sheetTitle: 'Select Interval',
  '1hr': '1H',
  '4hr': '4H',
  '12hr': '12H',
  '24hr': '24H',
  rekt: ' Rekt',
  ratio: {
    title: 'Long-Short Ratio',
    long: 'Long',
    short: 'Short',
    ratio: 'Long/Short',
  },
  exchange: {
    title: 'Total Liquidation Chart',
    short: 'Short liquidation',
    long: 'Long liquidation',
    price: 'Price',
    longVol: 'Long liquidation',
    shortVol: 'Short liquidation',
    suffix: 'K',
    total: 'Total',
  },
  emptyInfo:
    'No graph data available for this product at the moment. Please check again later or contact our support team for assistance.',
}
