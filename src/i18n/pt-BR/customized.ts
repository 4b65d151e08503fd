export const customized = {
  dates: {
    lastSevenDays: 'Últimos 7 dias',
    lastThirtyDays: 'Últimos 30 dias',
    lastNinetyDays: 'Últimos 90 dias',
    lastOneYear: 'Último ano',
  },
}
