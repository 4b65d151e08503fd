import type { Notice, Tweet } from '@/account/content/answers'
import type { Task } from '@/account/user/answers'
import type { Movement } from '@/account/wallet/answers'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import type { HistoryPage } from '@/earn/Assets'
import type { EarnProduct } from '@/earn/EarnProduct'
import type { EarnKind } from '@/earn/earnConstants'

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
  earnPage: { type?: EarnKind }
  earnDetail: { product?: EarnProduct }
  transferPage: { coin?: string; defAcc?: number; isToSpot?: boolean }
  withdrawPage: Coin
  depositPage: Coin
  currencyPage: Coin
  sendPage: Coin
  buyPage: Coin & { fait?: string; method?: string }
  PaymentMethod: Coin & { fait?: string; code?: string; onSelectCode?: (code: string) => void }
  twitterOauth: { url?: string; page?: string }
  thirdPartyPage: { oauthToken?: string; oauthVerifier?: string }
  announcementDetail: { id?: string; data?: Notice }
  passwordPage: Edit
  fundPage: Edit & { initial?: boolean }
  /** True changes the bound number or address. A link passes an object instead, which binds a new one. */
  phonePage: boolean
  emailPage: boolean
  kycPage: { fetchCerified?: () => void }
  marginHistoryNew: { coin?: string }
  perpetualHistoryNew: { coin?: string }
  /** `type` is the index of the initial tab. */
  spotHistoryNew: { coin?: string; type?: number }
  historyDetail: { data?: Movement; configName?: string; type?: string }
  activityDetailPage: {
    url?: string
    token?: string
    btnText?: string
    btnLink?: string
    isInteractivable?: boolean
    key?: string
  }
  newsDetailPage: { id?: number | string; uri?: string }
  twitterDetailPage: { data?: Tweet }
  alertPage: { tab?: number }
  assetsEarnHistoryPage: { type?: HistoryPage }
  assetsEarnDetailPage: { order?: EarnOrder }
  assetsEarnRedeemCheckPage: { order?: EarnOrder }
  gottenCheckInBonusModal: { task?: Task }
}
