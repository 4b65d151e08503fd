/**
 * English titles of the sheets in which the user picks or edits a single setting, plus the label
 * of their search.
 */
export const bottomSheet = {
  langTitle: 'Select Language',
  timezoneTitle: 'Select Time Zone',
  colorThemeTitle: 'Select Color Theme',
  passkeyEditTitle: 'Rename passkey',
  cryptoTitle: 'Select Currency',
  areaTitle: 'Select Country Code',
  profileTitle: 'Complete action using',
  search: 'Search',
  depthGroupTitle: 'Select order book depth',
  depthUnitTitle: 'Select unit',
}
