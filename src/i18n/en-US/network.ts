export const network = {
  disconnect: 'Network anomaly. Please check your network connection and try again later.',
  unknownOutcome: 'It may have gone through, or do so within a minute. Check your records first.',
  termsChanged: 'The terms have changed. Please read them again.',
  loadFail:
    'An error has occurred while retrieving data. Please try again later or reach out to our support for assistance.',
}
