/**
 * Portuguese texts for an asset list with its chart and calendar; {{coin}} is filled in at lookup.
 */
export const assetsTab = {
  favoritesOnly: 'Somente favoritos',
  favorite: 'Favoritar {{coin}}',
  chartOf: 'Gráfico de {{coin}}',
  sort: 'Ordenar',
  chart: 'Gráfico',
  calendar: 'Calendário',
  previousMonth: 'Mês anterior',
  nextMonth: 'Próximo mês',
  shares: 'Composição da conta',
}
