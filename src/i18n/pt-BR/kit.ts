export const kit = {
  back: 'Voltar',
  close: 'Fechar',
  clear: 'Limpar',
  copy: 'Copiar',
  showPassword: 'Mostrar senha',
}
