/** Indexes of the assets screen's tabs. Index 3 is the commission tab. */
export const ASSETS_TYPE_INDEXS = { SPOT: 0, MARGIN: 1, PERPETUAL: 2, EARN: 4 } as const

/**
 * Uses the same names as `ASSETS_TYPE_INDEXS`, so one name, such as EARN, leads to both a tab's
 * index and its label. A tab added to one object needs its entry in the other.
 */
export const ASSETS_TYPE_I18N_KEY = {
  SPOT: 'assets.tab.spot',
  MARGIN: 'assets.tab.contract',
  PERPETUAL: 'assets.tab.perpetual',
  EARN: 'assets.tab.earn',
} as const

/**
 * The ids start at 1, so none of them is falsy.
 */
export const ASSETS_EARN_SORT_ID = { AMOUNT: 1, Interest: 2 } as const
/**
 * The values are also the names of the two sums on a grouped holding, so a sort key can be used to
 * read the sum it stands for. Renaming a value here means renaming that field too.
 */
export const ASSETS_EARN_SORT_KEY = {
  TOTAL_AMOUNT: 'TOTAL_AMOUNT',
  TOTAL_INTEREST: 'TOTAL_INTEREST',
} as const

/** The columns by which the holdings can be sorted. */
export const assetEarnSortItems = [
  {
    sortId: ASSETS_EARN_SORT_ID.AMOUNT,
    title: 'Amt.',
    sortKey: ASSETS_EARN_SORT_KEY.TOTAL_AMOUNT,
    localizationKey: 'assets.earn.list.header.amount',
  },
  {
    sortId: ASSETS_EARN_SORT_ID.Interest,
    title: 'Interest',
    sortKey: ASSETS_EARN_SORT_KEY.TOTAL_INTEREST,
    localizationKey: 'assets.earn.list.header.interest',
  },
] as const

/**
 * Takes the id as a number or as text, since `Number` brings both to one form: '2' becomes 2 and
 * yields 'TOTAL_INTEREST'. A missing id becomes NaN, which equals nothing, so the result is
 * undefined, as for an unknown id.
 */
export const getAssetEarnSortKey = (id?: number | string) =>
  assetEarnSortItems.find(({ sortId }) => sortId === Number(id))?.sortKey

export const ASSETS_EARN_MODAL_TYPE = {
  DEPOSIT: 'DEPOSIT',
  BUY_CRYPTO: 'BUY_CRYPTO',
  FILTER: 'FILTER',
} as const
/**
 * Follows the order in which the keys are written above.
 */
export const assetsEarnModalTypes = Object.values(ASSETS_EARN_MODAL_TYPE)

export const ASSETS_EARN_HISTORY_STATUS_TYPE = {
  SUBSCRIPTION: 'SUBSCRIPTION',
  REDEMPTION: 'REDEMPTION',
} as const
/**
 * Built from the keys, whereas the items below carry the values. The two agree only while each key
 * is spelled like its value.
 */
export type HistoryStatus = keyof typeof ASSETS_EARN_HISTORY_STATUS_TYPE

export const assetsEarnHistoryStatusTypeItems = [
  {
    key: ASSETS_EARN_HISTORY_STATUS_TYPE.SUBSCRIPTION,
    title: 'Subscription',
    localizationKey: 'assets.earn.history.historyStatus.subscription',
  },
  {
    key: ASSETS_EARN_HISTORY_STATUS_TYPE.REDEMPTION,
    title: 'Redemption',
    localizationKey: 'assets.earn.history.historyStatus.redemption',
  },
] as const

/**
 * These ids overlap with `ASSETS_EARN_SORT_ID` without meaning the same: 2 is the total interest
 * among the holdings, but `historyInterest` here. An id must go to the lookup of its own list.
 */
export const ASSETS_EARN_HISTORY_SORT_ID = { AMOUNT: 1, AMOUNTHISTORY: 2, DATE: 3 } as const

/** The columns by which the order history can be sorted, by their id. */
export const assetsEarnHistorySortItem = {
  [ASSETS_EARN_HISTORY_SORT_ID.AMOUNT]: {
    sortId: ASSETS_EARN_HISTORY_SORT_ID.AMOUNT,
    title: 'Amt.',
    sortKey: 'purchasedAmount',
    localizationKey: 'assets.earn.history.header.amount',
  },
  [ASSETS_EARN_HISTORY_SORT_ID.AMOUNTHISTORY]: {
    sortId: ASSETS_EARN_HISTORY_SORT_ID.AMOUNTHISTORY,
    title: 'History',
    sortKey: 'historyInterest',
    localizationKey: 'assets.earn.history.header.history',
  },
  [ASSETS_EARN_HISTORY_SORT_ID.DATE]: {
    sortId: ASSETS_EARN_HISTORY_SORT_ID.DATE,
    title: 'Date',
    sortKey: 'purchasedTime',
    localizationKey: 'assets.earn.history.header.date',
  },
} as const
/**
 * Comes out by ascending id, 1, 2, 3, however the entries are arranged above, because JavaScript
 * enumerates integer-like keys in numeric order.
 */
export const assetsEarnHistorySortItemValues = Object.values(assetsEarnHistorySortItem)

/**
 * Works like `getAssetEarnSortKey`, but yields the name of a field of a single order: '3' gives
 * 'purchasedTime'. An unknown or missing id gives undefined.
 */
export const getAssetEarnHistorySortKey = (id?: number | string) =>
  assetsEarnHistorySortItemValues.find(({ sortId }) => sortId === Number(id))?.sortKey

/** The rows of an order's detail: with a copy button, and plain. */
export const ASSETS_EARN_DETAIL_FLAT_LIST_ITEM_TYPE = {
  COPYBOARD: 'BALANCE_UP_TO',
  TITLE_LIST: 'TITLE_LIST',
} as const

/**
 * The first status is 0, so a check for a missing status must compare with undefined; a truthiness
 * test would take SUBSCRIBING for missing.
 */
export const ASSETS_ORDER_STATUS_TYPE = { SUBSCRIBING: 0, SUBSCRIBED: 1, REDEEMING: 2, REDEEMED: 3 } as const

export const ASSETS_EARN_TRANSACTION_HISTORY_TYPE = {
  TRANSACTION: 'TRANSACTION',
  HISTORY: 'HISTORY',
} as const
export type HistoryPage = keyof typeof ASSETS_EARN_TRANSACTION_HISTORY_TYPE

/** The two pages of the earn history. */
export const transactionHistoryList = [
  {
    index: ASSETS_EARN_TRANSACTION_HISTORY_TYPE.TRANSACTION,
    title: 'Transaction',
    localizationKey: 'assets.earn.history.groupButton.transaction',
  },
  {
    index: ASSETS_EARN_TRANSACTION_HISTORY_TYPE.HISTORY,
    title: 'History',
    localizationKey: 'assets.earn.history.groupButton.history',
  },
] as const
