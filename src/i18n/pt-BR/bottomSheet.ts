/**
 * Portuguese titles for sheets that pick a value, such as a language or country code, or rename a
 * passkey, plus the search label.
 */
export const bottomSheet = {
  depthGroupTitle: 'Selecione a profundidade do livro',
  depthUnitTitle: 'Selecione a unidade',
  langTitle: 'Selecionar idioma',
  timezoneTitle: 'Selecionar fuso horário',
  colorThemeTitle: 'Selecionar tema de cores',
  passkeyEditTitle: 'Renomear chave de acesso',
  cryptoTitle: 'Selecionar moeda',
  areaTitle: 'Selecionar código do país',
  profileTitle: 'Escolher foto',
  search: 'Buscar',
}
