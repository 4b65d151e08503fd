/** The columns by which market lists sort; volume is price × traded amount. */
export const SORT_BY = { NAME: 1, VOLUME: 2, PRICE: 3, CHANGE: 4 } as const
