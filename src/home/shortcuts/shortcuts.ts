/*
 * Describes as plain data what each home shortcut does when pressed. An entry combines the
 * conditions to meet first with an `open` that navigates, shows the coin picker or opens a sheet
 * of the host. Nothing is checked here: `handlePress` in `useShortcuts` tests the conditions,
 * calls `open` with the host and reads its result. The `satisfies` clause makes the compiler
 * demand an entry for each `Kind` while it keeps the exact keys of the table.
 */
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import type { ParamsOf, ScreenName } from '@/navigation/route/routeNames'
import { productShortcuts } from './productShortcuts'

/** The sheets of the screen that holds a grid. */
export type SetShow = {
  setShowWithdrawSheet: (isShown: boolean) => void
  /**
   * A host without a history sheet leaves this out; `history` calls it with `?.`, so the press
   * then has no effect.
   */
  setShowHistorySheet?: (isShown: boolean) => void
}
/**
 * The two fields are separate unions, so the compiler accepts a mixed pair. Keep `rechargeAble`
 * with `depositPage` and `buyAble` with `buyPage`, as the table does.
 */
export type CoinPicker = { filter: 'rechargeAble' | 'buyAble'; path: 'depositPage' | 'buyPage' }
/**
 * The caller of `useShortcuts` passes only the sheet setters; the hook adds `showPicker` itself.
 */
type Host = SetShow & { showPicker: (picker: CoinPicker) => void }

export type Shortcut = {
  needsNetwork?: boolean
  /**
   * Without a login, the press goes to `loginPage` instead of calling `open`; while the user is
   * still being confirmed, it is dropped.
   */
  needsLogin?: boolean
  /** The shortcut opens a sheet, so the grid stays usable. */
  isSheet?: boolean
  /** False when there was nothing to open. */
  open: (host: Host) => unknown
}

/**
 * The type parameter ties `params` to the named screen. The result of `navigate` is passed on,
 * because a `false` leaves the grid free for the next press.
 */
const to = <Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) => ({
  open: () => navigator.navigate(name, params),
})
/**
 * This must not return false: the grid then stays busy until the picker's `close` releases it.
 */
const toPicker = (picker: CoinPicker) => ({ open: (host: Host) => host.showPicker(picker) })
const online = { needsNetwork: true }
const signedIn = { needsNetwork: true, needsLogin: true }

/** What each shortcut does. Its key also names its label and its icon. */
export const shortcuts = {
  margin: { open: productShortcuts.margin },
  perpetual: { open: productShortcuts.perpetual },
  spot: { open: productShortcuts.spot },
  binary: { open: productShortcuts.binary },
  demoTrading: { open: productShortcuts.demoTrading },
  deposit: { ...signedIn, ...toPicker({ filter: 'rechargeAble', path: 'depositPage' }) },
  buyCrypto: { ...signedIn, ...toPicker({ filter: 'buyAble', path: 'buyPage' }) },
  withdraw: { ...signedIn, isSheet: true, open: (host) => host.setShowWithdrawSheet(true) },
  history: { ...signedIn, isSheet: true, open: (host) => host.setShowHistorySheet?.(true) },
  transfer: { ...signedIn, ...to('transferPage', { coin: 'USDT' }) },
  financialEarn: { ...signedIn, ...to('earnPage') },
  referral: { ...signedIn, ...to('referPage') },
  binaryPrize: { ...signedIn, ...to('binaryPrizePage') },
  c2c: { ...signedIn, ...to('c2cTradePage') },
  rewards: { ...online, ...to('eventPage') },
  support: { ...online, ...to('supportPage') },
  faq: { ...online, ...to('faqPage') },
  about: { ...online, ...to('about') },
  announcement: { ...online, ...to('announcementPage') },
  more: to('navPage'),
} satisfies Record<Kind, Shortcut> & Record<string, Shortcut>

/**
 * Taken from the table, so a new entry extends it. Annotating the table with its type instead of
 * using `satisfies` would widen this to any string.
 */
export type ShortcutKey = keyof typeof shortcuts
