/**
 * Simplified Chinese asset list texts; {{coin}} comes first in chartOf but last in favorite.
 */
export const assetsTab = {
  favoritesOnly: '仅看自选',
  favorite: '自选 {{coin}}',
  chartOf: '{{coin}} 图表',
  sort: '排序',
  chart: '图表',
  calendar: '日历',
  previousMonth: '上个月',
  nextMonth: '下个月',
  shares: '账户资产占比',
}
