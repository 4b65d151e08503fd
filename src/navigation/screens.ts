/*
 * Ties each route name to the component that draws it, and can fetch the code of some of them
 * ahead of their first use. `HomeTab` is a plain import, so its code loads together with this
 * module. The other entries give `lazyScreen` a function that calls `import()`, and the `then`
 * picks the one named export that is the screen. `satisfies` checks the map against `ScreenName`
 * without widening it, so each entry keeps its own type for `prepareTabs`. A route name needn't
 * resemble its component: `productPage` shows `MarginPage`, and three of the text routes share the
 * module `./pages/TextPage`.
 */
import type { ComponentType } from 'react'
import { HomeTab } from '@/home/HomeTab'
import { lazyScreen } from './lazyScreen'
import type { ScreenName } from './route/routeNames'

/** The screen of each route. Only the first comes with the app; the others load when they are opened. */
export const screens = {
  homeTab: HomeTab,
  navPage: lazyScreen(() => import('@/home/shortcuts/NavPage').then((file) => file.NavPage)),
  marketTab: lazyScreen(() => import('@/market/tab/MarketTab').then((file) => file.MarketTab)),
  assetsTab: lazyScreen(() => import('@/assets-tab/AssetsTab').then((file) => file.AssetsTab)),
  productPage: lazyScreen(() => import('./MarginPage').then((file) => file.MarginPage)),
  optionsPage: lazyScreen(() => import('@/trade/binary/OptionsPage').then((file) => file.OptionsPage)),
  spotPage: lazyScreen(() => import('@/product/SpotPage').then((file) => file.SpotPage)),
  earnPage: lazyScreen(() => import('@/earn/list/EarnList').then((file) => file.EarnList)),
  earnDetail: lazyScreen(() => import('@/earn/detail/EarnDetail').then((file) => file.EarnDetail)),
  earnAgreement: lazyScreen(() => import('@/earn/rules/EarnAgreement').then((file) => file.EarnAgreement)),
  perpetualPage: lazyScreen(() => import('@/product/PerpetualPage').then((file) => file.PerpetualPage)),
  transferPage: lazyScreen(() => import('@/wallet/transfer/Transfer').then((file) => file.Transfer)),
  withdrawPage: lazyScreen(() => import('@/wallet/withdraw/Withdraw').then((file) => file.Withdraw)),
  depositPage: lazyScreen(() => import('@/wallet/deposit/Deposit').then((file) => file.Deposit)),
  currencyPage: lazyScreen(() => import('@/wallet/coin/Currency').then((file) => file.Currency)),
  sendPage: lazyScreen(() => import('@/wallet/send/Send').then((file) => file.Send)),
  loginPage: lazyScreen(() => import('@/auth/login/LoginPage').then((file) => file.LoginPage)),
  forgetPage: lazyScreen(() => import('@/auth/forget/ForgetPage').then((file) => file.ForgetPage)),
  registerPage: lazyScreen(() => import('@/auth/register/RegisterPage').then((file) => file.RegisterPage)),
  twitterOauth: lazyScreen(() => import('@/auth/social/TwitterOauth').then((file) => file.TwitterOauth)),
  addReferralPage: lazyScreen(() =>
    import('@/auth/register/AddReferralPage').then((file) => file.AddReferralPage),
  ),
  announcementPage: lazyScreen(() =>
    import('@/home/notices/AnnouncementPage').then((file) => file.AnnouncementPage),
  ),
  announcementDetail: lazyScreen(() =>
    import('@/home/notices/AnnouncementDetail').then((file) => file.AnnouncementDetail),
  ),
  notificationPage: lazyScreen(() => import('@/security/Notification').then((file) => file.Notification)),
  securityPage: lazyScreen(() => import('@/security/centre/SecurityPage').then((file) => file.SecurityPage)),
  passwordPage: lazyScreen(() =>
    import('@/security/passwords/PasswordPage').then((file) => file.PasswordPage),
  ),
  fundPage: lazyScreen(() => import('@/security/passwords/FundPage').then((file) => file.FundPage)),
  phonePage: lazyScreen(() => import('@/security/contacts/PhonePage').then((file) => file.PhonePage)),
  emailPage: lazyScreen(() => import('@/security/contacts/EmailPage').then((file) => file.EmailPage)),
  kycPage: lazyScreen(() => import('@/security/KycPage').then((file) => file.KycPage)),
  passkeyPage: lazyScreen(() => import('@/security/passkeys/PasskeyPage').then((file) => file.PasskeyPage)),
  addressPage: lazyScreen(() => import('@/wallet/address/AddressBook').then((file) => file.AddressBook)),
  addAddressPage: lazyScreen(() => import('@/wallet/address/AddAddress').then((file) => file.AddAddress)),
  thirdPartyPage: lazyScreen(() => import('@/security/ThridParty').then((file) => file.ThridParty)),
  deleteAccountPage: lazyScreen(() =>
    import('@/security/deletion/DeleteAccountPage').then((file) => file.DeleteAccountPage),
  ),
  buyPage: lazyScreen(() => import('@/wallet/buy/Buy').then((file) => file.Buy)),
  PaymentMethod: lazyScreen(() => import('@/wallet/buy/PaymentMethod').then((file) => file.PaymentMethod)),
  marginHistoryNew: lazyScreen(() =>
    import('@/assets-tab/histories/MarginHistory').then((file) => file.MarginHistory),
  ),
  spotHistoryNew: lazyScreen(() =>
    import('@/assets-tab/histories/SpotHistory').then((file) => file.SpotHistory),
  ),
  historyDetail: lazyScreen(() =>
    import('@/assets-tab/histories/detail/HistoryDetail').then((file) => file.HistoryDetail),
  ),
  perpetualHistoryNew: lazyScreen(() =>
    import('@/assets-tab/histories/PerpetualHistory').then((file) => file.PerpetualHistory),
  ),
  c2cTradePage: lazyScreen(() => import('./web/pages/C2cPage').then((file) => file.C2cPage)),
  predictionPage: lazyScreen(() => import('./web/pages/PredictionPage').then((file) => file.PredictionPage)),
  faqPage: lazyScreen(() => import('./web/pages/FaqPage').then((file) => file.FaqPage)),
  binaryPrizePage: lazyScreen(() =>
    import('./web/pages/BinaryPrizePage').then((file) => file.BinaryPrizePage),
  ),
  supportPage: lazyScreen(() => import('./web/pages/SupportPage').then((file) => file.SupportPage)),
  referralPage: lazyScreen(() => import('./web/pages/ReferralPage').then((file) => file.ReferralPage)),
  activityDetailPage: lazyScreen(() =>
    import('./web/pages/ActivityDetail').then((file) => file.ActivityDetail),
  ),
  eventPage: lazyScreen(() => import('@/home/rewards/RewardHub').then((file) => file.RewardHub)),
  about: lazyScreen(() => import('./pages/AboutPage').then((file) => file.AboutPage)),
  privacyPolicy: lazyScreen(() => import('./pages/TextPage').then((file) => file.PrivacyPolicyPage)),
  riskWarning: lazyScreen(() => import('./pages/TextPage').then((file) => file.RiskWarningPage)),
  userAgreement: lazyScreen(() => import('./pages/TextPage').then((file) => file.UserAgreementPage)),
  referPage: lazyScreen(() => import('@/home/referral/Refer').then((file) => file.Refer)),
  referRulePage: lazyScreen(() => import('@/home/referral/ReferRule').then((file) => file.ReferRule)),
  referDashboardPage: lazyScreen(() =>
    import('@/home/referral/ReferDashboard').then((file) => file.ReferDashboard),
  ),
  newsDetailPage: lazyScreen(() => import('@/chart/feeds/NewDetail').then((file) => file.NewDetail)),
  twitterDetailPage: lazyScreen(() =>
    import('@/chart/feeds/TwitterDetail').then((file) => file.TwitterDetail),
  ),
  alertPage: lazyScreen(() => import('@/market/alerts/AlertPage').then((file) => file.AlertPage)),
  assetsEarnHistoryPage: lazyScreen(() =>
    import('@/earn/history/AssetsEarnHistory').then((file) => file.AssetsEarnHistory),
  ),
  assetsEarnDetailPage: lazyScreen(() =>
    import('@/earn/order/AssetsEarnDetail').then((file) => file.AssetsEarnDetail),
  ),
  assetsEarnRedeemCheckPage: lazyScreen(() =>
    import('@/earn/order/RedeemCheck').then((file) => file.RedeemCheck),
  ),
  gottenCheckInBonusModal: lazyScreen(() =>
    import('@/home/rewards/GottenCheckInBonusModal').then((file) => file.GottenCheckInBonusModal),
  ),
  rulesBottomSheet: lazyScreen(() =>
    import('@/earn/rules/RulesBottomSheet').then((file) => file.RulesBottomSheet),
  ),
  // biome-ignore lint/suspicious/noExplicitAny: each screen knows its own parameters.
} satisfies Record<ScreenName, ComponentType<any>>

/** Preloads the screens that the tab bar opens, so that the first press shows them at once. */
export function prepareTabs() {
  // `as const` keeps the five names as literal types; as plain strings they couldn't index
  // `screens` under strict typing. `homeTab` needs no place here, because its code is already
  // loaded. `loginPage` has one although it is no tab: `userOrLogin` navigates there when nobody
  // is signed in. Nothing is awaited, so the five loads start in one pass and run side by side,
  // and `prepareTabs` returns before they have finished. A caller can't learn from it when a
  // screen is ready, and each name added here is one more load at that moment.
  for (const name of ['marketTab', 'assetsTab', 'productPage', 'spotPage', 'loginPage'] as const) {
    // The cast gives the five entries one common type, whatever props their components take.
    // `Partial` makes `prepare` optional in that type, so the call below has to allow for a screen
    // without it, as a directly imported component such as `HomeTab` would be. At run time the
    // cast does nothing.
    const screen = screens[name] as Partial<ReturnType<typeof lazyScreen>>
    // Without a `prepare` the `?.` ends the whole chain, the `catch` included, and the loop goes
    // on. A load that fails, for instance while the device is offline, is dropped here without a
    // message: preloading is only a head start, and an uncaught failure would surface as an
    // unhandled rejection. If `marketTab` fails, the other four loads still run. The `catch`
    // covers a rejected promise only; an error thrown by `prepare` itself would stop the loop.
    screen.prepare?.().catch(() => {})
  }
}
