export const network = {
  disconnect: 'Anomalia de rede. Verifique sua conexão de rede e tente novamente mais tarde.',
}
