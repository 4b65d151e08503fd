/** What a product page reads. `index` is its lower tab; `depth` a time stamp that opens the depth view. */
type ProductPage = {
  chart?: string
  panel?: string
  backTab?: number
  index?: number
  depth?: number
  uid?: string
}
type Coin = { coin?: string; configName?: string }
type Edit = { edit?: boolean }

/** The parameters of the routes that read any. Links open a route also without them. */
export type RouteParams = {
  marketTab: { defTab?: number }
  assetsTab: { tab?: number }
  productPage: ProductPage
  optionsPage: ProductPage
  spotPage: ProductPage
  perpetualPage: ProductPage
  earnPage: { type?: unknown }
  earnDetail: { product?: unknown }
  transferPage: { coin?: string; defAcc?: unknown }
  withdrawPage: Coin
  depositPage: Coin
  currencyPage: Coin
  sendPage: Coin
  buyPage: Coin & { fait?: string; method?: string }
  PaymentMethod: Coin & { fait?: string; code?: string; onSelectCode?: (code: string) => void }
  twitterOauth: { url?: string; page?: string }
  thirdPartyPage: { oauthToken?: string; oauthVerifier?: string }
  announcementDetail: { id?: string; data?: { title: string; time: number; content: string } }
  passwordPage: Edit
  fundPage: Edit & { initial?: boolean }
  phonePage: number
  emailPage: number
  kycPage: { fetchCerified?: () => void }
  spotHistoryNew: { type?: unknown }
  historyDetail: { data?: unknown; configName?: string; type?: string }
  activityDetailPage: {
    url?: string
    token?: string
    btnText?: string
    btnLink?: string
    isInteractivable?: boolean
    key?: string
  }
  newsDetailPage: { id?: number | string; uri?: string }
  twitterDetailPage: { data?: unknown }
  alertPage: { tab?: number }
  assetsEarnHistoryPage: { type?: unknown }
  assetsEarnDetailPage: { order?: unknown }
  assetsEarnRedeemCheckPage: { order?: unknown }
  gottenCheckInBonusModal: { task?: unknown }
}
