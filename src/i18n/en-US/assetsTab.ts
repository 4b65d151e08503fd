/**
 * English labels for the asset lists, chart and calendar. Two take a `coin`: with BTC, `chartOf`
 * reads "BTC chart".
 */
export const assetsTab = {
  favoritesOnly: 'Favorites only',
  favorite: 'Favorite {{coin}}',
  chartOf: '{{coin}} chart',
  sort: 'Sort',
  chart: 'Chart',
  calendar: 'Calendar',
  previousMonth: 'Previous month',
  nextMonth: 'Next month',
  shares: 'Shares of the account',
}
