/**
 * English titles of the announcement categories. Screens build the key from `type` and a number,
 * so the numbers must stay as they are, and renaming a key breaks the lookup without a compiler
 * error.
 */
export const announcement = {
  title: 'Announcement',
  type0: 'All',
  type1: 'Announcement',
  type2: 'Live',
  type3: 'Latest',
  type4: 'Spot',
  type5: 'Margin',
  type6: 'Derivatives',
  type7: 'Activity',
  type8: 'Copy trade',
}
