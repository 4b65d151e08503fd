/**
 * Brazilian Portuguese texts for price alerts: creating one, choosing its type and frequency, and
 * deleting one or all. The limit of 20 in toast.maxlimit is fixed text, so it needs editing by
 * hand if the real limit changes.
 */
export const alert = {
  titleBar: 'Alertas',
  deleteAll: 'Excluir tudo',
  createAlert: 'Criar alerta',
  price: 'Preço (USDT)',
  typeSheet: {
    title: 'Tipo',
    priceRise: 'Preço sobe para',
    priceDrop: 'Preço cai para',
  },
  frequencySheet: {
    title: 'Frequência',
    once: 'Apenas uma vez',
    hour24: 'Uma vez a cada 24 horas',
    hour12: 'Uma vez a cada 12 horas',
  },
  dialog: {
    deleteAll: 'Deseja excluir todos os alertas?',
    delete: 'Deseja excluir este alerta?',
  },
  toast: {
    maxlimit: 'Você atingiu o limite. É possível criar no máximo 20 alertas de preço.',
  },
  emptyPrice: 'Insira o preço',
}
