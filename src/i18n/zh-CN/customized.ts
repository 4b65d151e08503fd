/**
 * Simplified Chinese names for ranges reaching back 7, 30 or 90 days, or one year.
 */
export const customized = {
  dates: {
    lastSevenDays: '近7天',
    lastThirtyDays: '近30天',
    lastNinetyDays: '近90天',
    lastOneYear: '近1年',
  },
}
