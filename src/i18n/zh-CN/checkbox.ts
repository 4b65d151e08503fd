/**
 * Simplified Chinese category title, with {{count}} in brackets.
 */
export const checkbox = {
  twitterCategoryTitle: '类别 ({{count}})',
}
