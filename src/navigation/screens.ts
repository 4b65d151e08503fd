import type { ComponentType } from 'react'
import { HomeSoFar } from './HomeSoFar'
import { lazyScreen } from './lazyScreen'
import { MarginPage } from './MarginPage'
import { NotYet } from './NotYet'
import { ProductSoFar } from './ProductSoFar'
import type { ScreenName } from './route/routeNames'

/**
 * The screen of each route. Where `NotYet` stands, one is still to come: give it as
 * `lazyScreen(() => import('@/market/tab/MarketTab').then((file) => file.MarketTab))`.
 */
export const screens = {
  homeTab: HomeSoFar,
  navPage: NotYet,
  marketTab: lazyScreen(() => import('@/market/tab/MarketTab').then((file) => file.MarketTab)),
  assetsTab: NotYet,
  productPage: MarginPage,
  optionsPage: ProductSoFar,
  spotPage: ProductSoFar,
  earnPage: NotYet,
  earnDetail: NotYet,
  earnAgreement: NotYet,
  perpetualPage: ProductSoFar,
  transferPage: NotYet,
  withdrawPage: NotYet,
  depositPage: NotYet,
  currencyPage: NotYet,
  sendPage: NotYet,
  loginPage: lazyScreen(() => import('@/auth/login/LoginPage').then((file) => file.LoginPage)),
  forgetPage: NotYet,
  registerPage: NotYet,
  twitterOauth: NotYet,
  addReferralPage: NotYet,
  announcementPage: NotYet,
  announcementDetail: NotYet,
  notificationPage: NotYet,
  securityPage: NotYet,
  passwordPage: NotYet,
  fundPage: NotYet,
  phonePage: NotYet,
  emailPage: NotYet,
  kycPage: NotYet,
  passkeyPage: NotYet,
  addressPage: NotYet,
  addAddressPage: NotYet,
  thirdPartyPage: NotYet,
  deleteAccountPage: NotYet,
  buyPage: NotYet,
  PaymentMethod: NotYet,
  marginHistoryNew: NotYet,
  spotHistoryNew: NotYet,
  historyDetail: NotYet,
  perpetualHistoryNew: NotYet,
  c2cTradePage: lazyScreen(() => import('./web/C2cPage').then((file) => file.C2cPage)),
  predictionPage: lazyScreen(() => import('./web/PredictionPage').then((file) => file.PredictionPage)),
  faqPage: lazyScreen(() => import('./web/FaqPage').then((file) => file.FaqPage)),
  binaryPrizePage: lazyScreen(() => import('./web/BinaryPrizePage').then((file) => file.BinaryPrizePage)),
  supportPage: lazyScreen(() => import('./web/SupportPage').then((file) => file.SupportPage)),
  referralPage: lazyScreen(() => import('./web/ReferralPage').then((file) => file.ReferralPage)),
  activityDetailPage: lazyScreen(() => import('./web/ActivityDetail').then((file) => file.ActivityDetail)),
  eventPage: NotYet,
  about: lazyScreen(() => import('./pages/AboutPage').then((file) => file.AboutPage)),
  privacyPolicy: lazyScreen(() => import('./pages/TextPage').then((file) => file.PrivacyPolicyPage)),
  riskWarning: lazyScreen(() => import('./pages/TextPage').then((file) => file.RiskWarningPage)),
  userAgreement: lazyScreen(() => import('./pages/TextPage').then((file) => file.UserAgreementPage)),
  referPage: NotYet,
  referRulePage: NotYet,
  referDashboardPage: NotYet,
  newsDetailPage: NotYet,
  twitterDetailPage: NotYet,
  alertPage: NotYet,
  assetsEarnHistoryPage: NotYet,
  assetsEarnDetailPage: NotYet,
  assetsEarnRedeemCheckPage: NotYet,
  gottenCheckInBonusModal: NotYet,
  rulesBottomSheet: NotYet,
  // biome-ignore lint/suspicious/noExplicitAny: each screen knows its own parameters.
} satisfies Record<ScreenName, ComponentType<any>>

/** Fetches the code that the bars under the first screen open, so that the first press draws at once. */
export function prepareTabs() {
  for (const name of ['marketTab', 'assetsTab', 'productPage', 'spotPage', 'loginPage'] as const) {
    const screen = screens[name] as Partial<ReturnType<typeof lazyScreen>>
    screen.prepare?.().catch(() => {})
  }
}
