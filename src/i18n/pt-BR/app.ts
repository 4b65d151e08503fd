/**
 * General button and message texts in Portuguese; secDown takes {{count}}, so a count of 30 reads
 * 'Reenviar em 30s'.
 */
export const app = {
  save: 'Salvar',
  cancel: 'Cancelar',
  confirm: 'Confirmar',
  getCode: 'Obter código',
  secDown: 'Reenviar em {{count}}s',
  ok: 'OK',
  copySuccessfully: 'Copiado com Sucesso',
  noMoreData: 'Não há mais dados',
  demo: 'Simulado',
  delete: 'Excluir',
  drawingFailed: 'Algo deu errado e não é possível mostrar isto.',
  tryAgain: 'Tentar novamente',
}
