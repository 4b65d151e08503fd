/**
 * Labels for the options page. Key case matters under time: m1 is the one-minute chart and M1 the
 * one-month chart.
 */
export const options = {
  title: 'Options',
  time: {
    line: 'Line',
    m1: '1m',
    m5: '5m',
    m15: '15m',
    m30: '30m',
    h1: '1h',
    h4: '4h',
    d1: '1D',
    w1: '1w',
    M1: '1M',
    more: 'More',
  },
  tab: {
    trades: 'trades',
    info: 'info',
  },
  trade: {
    id: 'ID',
    price: 'price',
    amount: 'Direction*Rate*Amount',
    open: 'Open',
    closed: 'Closed',
    upcoming: 'Upcoming',
    settle: 'Settle',
  },
}
