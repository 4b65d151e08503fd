import type { RouteParams } from './RouteParams'

/**
 * All route names, as used by the app, the server's links and the socket filters. A page with live prices must also stand
 * in `QuoteFilter`, or in `PrivateFilter` for those of the private channel: otherwise its first price stands still.
 */
export const routeNames = [
  'homeTab',
  'navPage',
  'marketTab',
  'assetsTab',
  'productPage',
  'optionsPage',
  'spotPage',
  'earnPage',
  'earnDetail',
  'earnAgreement',
  'perpetualPage',
  'transferPage',
  'withdrawPage',
  'depositPage',
  'currencyPage',
  'sendPage',
  'loginPage',
  'forgetPage',
  'registerPage',
  'twitterOauth',
  'addReferralPage',
  'announcementPage',
  'announcementDetail',
  'notificationPage',
  'securityPage',
  'passwordPage',
  'fundPage',
  'phonePage',
  'emailPage',
  'kycPage',
  'passkeyPage',
  'addressPage',
  'addAddressPage',
  'thirdPartyPage',
  'deleteAccountPage',
  'buyPage',
  'PaymentMethod',
  'marginHistoryNew',
  'spotHistoryNew',
  'historyDetail',
  'perpetualHistoryNew',
  'c2cTradePage',
  'predictionPage',
  'faqPage',
  'binaryPrizePage',
  'supportPage',
  'referralPage',
  'activityDetailPage',
  'eventPage',
  'about',
  'privacyPolicy',
  'riskWarning',
  'userAgreement',
  'referPage',
  'referRulePage',
  'referDashboardPage',
  'newsDetailPage',
  'twitterDetailPage',
  'alertPage',
  'assetsEarnHistoryPage',
  'assetsEarnDetailPage',
  'assetsEarnRedeemCheckPage',
] as const

/** Screens that lie over the others. No link opens them. */
export const modalNames = ['gottenCheckInBonusModal', 'rulesBottomSheet'] as const

export type RouteName = (typeof routeNames)[number]
export type ScreenName = RouteName | (typeof modalNames)[number]
export type ParamsOf<Name extends ScreenName> = Name extends keyof RouteParams ? RouteParams[Name] : undefined
/** What a screen gets from the stack. A link opens it without parameters. */
export type ScreenProps<Name extends ScreenName> = {
  route: { key: string; name: Name; params?: ParamsOf<Name> }
}

const known = new Set<unknown>(routeNames)
export const isInRoute = (name: unknown): name is RouteName => known.has(name)

/**
 * The routes that show the bottom tab bar; the index is the highlighted tab. The trade tab is not a route.
 */
export const menu: readonly string[] = ['homeTab', 'marketTab', 'tradeSheet', 'assetsTab']
/** Where an action bar shows. */
export const subMenu: readonly string[] = ['productPage', 'optionsPage', 'spotPage', 'perpetualPage']
