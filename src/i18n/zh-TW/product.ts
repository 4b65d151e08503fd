/**
 * Product page labels. The type codes differ from those in trade: here '1' is Margin and '4' is
 * Spot.
 */
export const product = {
  type: {
    '1': 'Margin',
    '2': 'Binary',
    '3': 'Commission',
    '4': 'Spot',
  },
  tag: {
    '1': 'Digital',
    '2': 'Popular',
  },
  title: {
    low: 'Low',
    high: 'High',
    vol: '24h Vol',
  },
  tab: {
    orders: 'Orders',
    trades: 'Trades',
    info: 'Info',
    time: 'Time',
    price: 'Price',
    direction: 'Direction',
    amount: 'Amount',
    ladder: 'Ladder',
  },
}
