/**
 * Portuguese labels for facts about an asset, such as launch date and issued amount.
 */
export const perpetualInfoKey = {
  issueTime: 'Data de lançamento',
  issueAmount: 'Quantidade emitida',
  whitePaper: 'White paper',
  website: 'Site',
  about: 'Sobre',
  blockchainQuery: 'Explorador da blockchain',
}
