/** The kinds of product. Each value is also its tab's index. */
export const EarnType = { FLEXIBLE: 0, FIXED: 1 } as const
export type EarnKind = (typeof EarnType)[keyof typeof EarnType]

export const tabItemPair = {
  FLEXIBLE: { type: EarnType.FLEXIBLE, text: 'Flexible', localizationKey: 'earn.list.type.flexible' },
  FIXED: { type: EarnType.FIXED, text: 'Fixed', localizationKey: 'earn.list.type.fixed' },
} as const
export const tabItems = Object.values(tabItemPair)

export const isVaildTabIndex = (value: unknown): value is EarnKind =>
  tabItems.some(({ type }) => type === value)

export const getVaildTabIndexOrDefault = (value: unknown, fallback: EarnKind = EarnType.FLEXIBLE) =>
  isVaildTabIndex(value) ? value : fallback

export const isFixedTerm = ({ type }: { type?: number | string }) => Number(type) === EarnType.FIXED

/** The dictionary key for the kind of a product or an order. */
export const termKey = (record: { type?: number | string }) =>
  tabItemPair[isFixedTerm(record) ? 'FIXED' : 'FLEXIBLE'].localizationKey

/** The columns by which the catalogue can be sorted. */
export const sortItems = [
  { sortId: 1, title: 'Name', sortKey: 'currency', localizationKey: 'earn.list.sort.name' },
  { sortId: 2, title: 'Est.APR', sortKey: 'estimateApr', localizationKey: 'earn.list.sort.apr' },
] as const

export const getSortKey = (id?: number | string) =>
  sortItems.find(({ sortId }) => sortId === Number(id))?.sortKey

export const EARN_DETAIL_RULE_FLAT_LIST_ITEM_TYPE = {
  BALANCE_UP_TO: 'BALANCE_UP_TO',
  BALANCE_EXCEEDING: 'BALANCE_EXCEEDING',
  NOTE: 'NOTE',
  TITLE_LIST: 'TITLE_LIST',
} as const

/** The modals over a product's detail. `DEFAULT` is none. */
export const EARN_MODAL_TYPE = {
  DEFAULT: 'DEFAULT',
  ADD_FUNDS: 'ADD_FUNDS',
  DEPOSIT: 'DEPOSIT',
  BUY_CRYPTO: 'BUY_CRYPTO',
  NAVIGATE_TRANSFER: 'NAVIGATE_TRANSFER',
} as const
export type EarnModal = keyof typeof EARN_MODAL_TYPE

export const TRANSACTION_TAB_ITEM_TYPE = {
  TRANSFER: { title: 'Transfer', localizationKey: 'assets.earn.history.transaction.tab.transfer' },
  TRANSACTIONS: {
    title: 'Transactions',
    localizationKey: 'assets.earn.history.transaction.tab.transactions',
  },
} as const
export const tansactionTabItems = Object.values(TRANSACTION_TAB_ITEM_TYPE)

const frozenAssetType = 5
export const isFrozenEarnFund = (fund?: { assetType?: number | string }) =>
  Number(fund?.assetType) === frozenAssetType

export const FOOTER_HEIGHT = 254
export const FOOTER_CONTENT_HEIGHT = 128

export const EARN_DATE_FORMAT = 'YYYY-MM-DD'
/** On the 12-hour clock, without AM or PM. */
export const EARN_SCHEDULE_TIME_FORMAT = 'YYYY-MM-DD, hh:mm'
