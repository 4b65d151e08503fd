/**
 * Portuguese category title; a {{count}} of 3 gives 'Categoria (3)'.
 */
export const checkbox = {
  twitterCategoryTitle: 'Categoria ({{count}})',
}
