export const spotProductInfoKey = {
  name: 'Name',
  issueTime: 'Release Date',
  issueAmount: 'Issue amount',
  whitePaper: 'White paper',
  website: 'Website',
  about: 'About',
}
