/**
 * Portuguese trade labels. The type codes differ from those in product: Flarion is '4' here, while
 * product has it under '2'.
 */
export const trade = {
  type: {
    '1': 'Spot',
    '2': 'Margem',
    '3': 'Comissão',
    '4': 'Flarion',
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
    trades: 'ordems',
    info: 'Informações',
    time: 'Tempo',
    price: 'Preço',
    direction: 'Direção',
    amount: 'Quantia',
    ladder: 'Escada',
  },
}
