/**
 * Trade page labels. The type codes differ from those in product: here '1' is Spot and '4' is
 * Binary.
 */
export const trade = {
  type: {
    '1': 'Spot',
    '2': 'Margin',
    '3': 'Commission',
    '4': 'Binary',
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
