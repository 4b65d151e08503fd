/**
 * Portuguese labels for the details of a spot product, from its name to its description.
 */
export const spotProductInfoKey = {
  name: 'Nome',
  issueTime: 'Data de lançamento',
  issueAmount: 'Quantidade emitida',
  whitePaper: 'White paper',
  website: 'Site',
  about: 'Sobre',
}
