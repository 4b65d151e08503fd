/**
 * Portuguese labels for products and their trading views. type and tag are keyed by number
 * strings, and the type numbers belong to this section alone: '1' is margin here but spot in the
 * trade section. Check which section a code belongs to before reusing a label.
 */
export const product = {
  type: {
    '1': 'Margem',
    '2': 'Flarion',
    '3': 'Comissão',
    '4': 'Spot',
    '5': 'Perp',
    '6': 'Favoritos',
  },
  tag: {
    '1': 'Digital',
    '2': 'Popular',
  },
  title: {
    low: 'Cancelado',
    high: 'Baixo',
    vol: '24h Vol.',
  },
  tab: {
    orders: 'Binário',
    trades: 'Trades',
    info: 'Informações',
    time: 'Tempo',
    price: 'Preço',
    direction: 'Direção',
    amount: 'Quantia',
    ladder: 'Escada',
    orderBook: 'Livro de ordens',
    bid: 'Oferta',
    ask: 'Perguntar',
    ownOrder: 'Sua ordem',
    quantity: 'Quantidade',
    news: 'Notícias',
    tradeData: 'Dados',
    feed: 'Feed',
    feedSub: {
      news: 'Notícias',
    },
  },
  trade: {
    buy: 'Comprar',
    sell: 'Vender',
  },
}
