/**
 * Titles for the bottom sheets that pick language and currency.
 */
export const bottomSheet = {
  langTitle: 'Select Language',
  cryptoTitle: 'Select Currency',
}
