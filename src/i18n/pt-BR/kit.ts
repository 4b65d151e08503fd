/**
 * Short Portuguese labels for basic controls; a {{number}} of 2 gives 'Página 2'.
 */
export const kit = {
  page: 'Página {{number}}',
  back: 'Voltar',
  close: 'Fechar',
  clear: 'Limpar',
  copy: 'Copiar',
  year: 'Ano',
  month: 'Mês',
  day: 'Dia',
  loadAgain: 'Tentar de novo',
  showPassword: 'Mostrar senha',
}
