export const bottomSheet = {
  depthGroupTitle: 'Selecione a profundidade do livro',
  depthUnitTitle: 'Selecione a unidade',
}
