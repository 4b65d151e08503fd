/**
 * Labels for the market lists: product tabs, spot groups, search box and column heads, each nested
 * under its part of the screen.
 */
export const market = {
  tab: {
    spot: 'Spot trading',
    margin: 'Margin',
    binary: 'Binary',
    perpetual: 'U perpetual contract',
    currency: 'Currency contract',
    contract: 'Contract',
    options: 'Options',
  },
  spot: {
    digital: 'Crypto',
    stocks: 'US stocks',
    futures: 'Futures',
  },
  search: {
    title: 'Search…',
    cancel: 'Cancel',
  },
  thead: {
    name: 'Name',
    price: 'Price/Vol',
    h24: '24h%',
  },
}
