import { modalNames, type ParamsOf, routeNames, type ScreenName } from '../../navigation/route/routeNames'

/** A control, by its English text or by a pattern that fits in every language. */
export type ControlName = string | RegExp

export type Visit = {
  route: ScreenName
  params?: ParamsOf<ScreenName>
  /** Pressed in turn. The tabs that the last press brings up are all opened too. */
  presses: ControlName[]
  /** Another visit opens the same tabs. */
  skipsTabs?: boolean
  /** Only these languages have it. */
  languages?: string[]
}

const usdt = { coin: 'USDT', configName: 'USDT' }
const dated = /\d{4}-\d\d-\d\d/

/**
 * The usual parameters of the screens that show little without them. Records come from a press on their row.
 */
const usualParams: { [Name in ScreenName]?: ParamsOf<Name> } = {
  productPage: { chart: 'BTCUSDT' },
  optionsPage: { chart: 'BTCUSDT_1' },
  spotPage: { chart: 'BTCUSDT_CC' },
  perpetualPage: { chart: 'BTC-USDT' },
  currencyPage: usdt,
  depositPage: usdt,
  withdrawPage: usdt,
  buyPage: usdt,
  passwordPage: { edit: true },
  fundPage: { edit: true },
  phonePage: true,
  emailPage: true,
  activityDetailPage: { url: 'http://127.0.0.1:1/', btnText: 'Join', btnLink: 'homeTab' },
}

export const visit = (route: ScreenName, ...presses: ControlName[]): Visit => ({
  route,
  params: usualParams[route],
  presses,
})

/** Every route as a link opens it, without parameters, and then as the app does. */
const routes = [...routeNames, ...modalNames].flatMap((route) =>
  route in usualParams ? [{ route, presses: [], skipsTabs: true }, visit(route)] : [visit(route)],
)

const forEverybody = [
  visit('homeTab', 'Settings', /English|中文|Portugu/),
  visit('homeTab', 'Settings', /UTC/),
  visit('homeTab', 'Settings', /USD|CNY|美元|人民币/),
  visit('homeTab', 'Settings', 'Color Theme'),
  visit('productPage', 'BTC/USDT'),
  visit('optionsPage', 'Up', 'Settings'),
  visit('spotPage', 'Orders', /: 0\.1$/, 'Close', 'Buy', 'Settings'),
  visit('perpetualPage', 'Data', /^1\s?(H|h|小时)$/, 'Close', 'Buy', 'Settings'),
  visit('productPage', 'Buy', 'Settings'),
  visit('productPage', 'Feed', dated),
  { ...visit('productPage', 'Feed', 'Twitter', dated), languages: ['en-US', 'zh-CN'] },
  { ...visit('productPage', 'Feed', 'Twitter', /\(1\)/), languages: ['en-US', 'zh-CN'] },
  { ...visit('productPage', 'Feed', 'Calendar', /^\d\d-\d\d/), languages: ['zh-CN'] },
  visit('announcementPage', dated),
  visit('loginPage', 'Phone number', /\+\d+$/),
]

const details = (...tabs: string[]) => tabs.flatMap((tab) => [tab, 'Details', 'Close'])
const positionSheets = ['Details', 'TP/SL', 'Close', 'Margin']

const forTheTrader = [
  visit('homeTab', 'Account', 'Edit profile'),
  visit('navPage', 'Deposit'),
  visit('navPage', 'Withdraw'),
  visit('navPage', 'History'),
  visit('productPage', 'Position'),
  visit('productPage', 'Buy', 'Leverage', 'Close', 'Position', ...details('Orders', 'History'), 'Share'),
  visit('productPage', 'Position', 'Position', 'Wallet', ...positionSheets),
  visit('spotPage', 'Position', ...details('Orders', 'History')),
  visit('spotPage', 'Buy', 'Add Funds'),
  visit('perpetualPage', 'Buy', 'Leverage', 'Close', 'Position', 'Position', 'Close Order'),
  visit(
    'perpetualPage',
    'Position',
    ...details('Orders', 'Position History', 'Trade History'),
    'Position',
    ...positionSheets,
  ),
  visit('alertPage', 'Create Alert', /^BTC/, 'Frequency'),
  visit('assetsTab', 'Spot', 'Buy'),
  visit('assetsTab', 'Margin', 'Learn More'),
  visit('assetsTab', 'Earn', 'Flexible', /^USDT/, /%/, 'Redeem'),
  visit('assetsEarnHistoryPage', 'Select date'),
  visit('earnPage', 'Flexible', /^USDT/, 'Add Funds'),
  visit('spotHistoryNew', dated),
  visit('transferPage', 'To'),
  visit('withdrawPage', 'Network'),
  visit('withdrawPage', 'Address Book'),
  visit('currencyPage', 'Withdraw'),
  visit('buyPage', 'Currency'),
  visit('buyPage', /Banxa/),
  visit('emailPage', "Didn't receive code"),
  visit('referDashboardPage', 'Team', /ana\.costa/),
  visit('navPage', 'Demo Trading', 'Buy', 'Position', 'Details'),
]

/** Every screen of the route table, and the drawers, sheets and detail pages that a press opens. */
export const visitsOf = (isSignedIn: boolean, language: string): Visit[] =>
  [...routes, ...forEverybody, ...(isSignedIn ? forTheTrader : [])].filter(
    ({ languages }) => languages?.includes(language) ?? true,
  )
