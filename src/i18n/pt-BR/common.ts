/**
 * Result messages and empty-state texts in Portuguese. '0' is failure and '1' is success, so a
 * numeric outcome can serve as the key.
 */
export const common = {
  '0': 'Ação Falhou',
  '1': 'Ação concluída com sucesso',
  activity: 'Atividade',
  noData: 'Nenhum dado disponível',
  noOrder: 'Sem pedidos pendentes',
  noPosition: 'Sem posições',
  noRecord: 'Nenhum registro nos últimos três meses',
  noFunds: 'Sem fundos',
  addFavors: 'Adicionar aos favoritos',
  noAlert: 'Nenhum Alerta',
}
