/**
 * English names of the preset date ranges, from 7 days to a year.
 */
export const customized = {
  dates: {
    lastSevenDays: 'Last 7 Days',
    lastThirtyDays: 'Last 30 Days',
    lastNinetyDays: 'Last 90 Days',
    lastOneYear: 'Last 1 Year',
  },
}
