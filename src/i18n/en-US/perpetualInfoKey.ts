export const perpetualInfoKey = {
  issueTime: 'Issue time',
  issueAmount: 'Issue amount',
  website: 'Website',
  whitePaper: 'White paper',
  blockchainQuery: 'Blockchain query',
  about: 'About',
}
