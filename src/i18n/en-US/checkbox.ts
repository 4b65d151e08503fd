/**
 * English title of the category choice, with the number filled in as `count`: 3 gives "Category
 * (3)".
 */
export const checkbox = {
  twitterCategoryTitle: 'Category ({{count}})',
}
