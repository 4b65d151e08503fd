/**
 * Portuguese names for four date ranges, from 7 days to 1 year.
 */
export const customized = {
  dates: {
    lastSevenDays: '7 dias',
    lastThirtyDays: '30 dias',
    lastNinetyDays: '90 dias',
    lastOneYear: '1 ano',
  },
}
