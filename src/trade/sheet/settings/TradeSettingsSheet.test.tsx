/*
 * Tests the settings sheet against a started app with a signed-in trader. The tests open a page,
 * press its controls and unmount it, since unmounting is what saves the draft, and then compare
 * the account's settings and the toasts. They also cover failed reads, overlapping saves, a change
 * of session and the demo.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { TradeSettings } from '@/account/user/TradeSettings'
import { Storage } from '@/core/Storage'
import { renderScreen } from '@/testing/renderScreen'
import { answered, soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { inDemoMode } from '../../demo/inDemoMode'
import { DemoPanel } from '../panels/DemoPanel'
import { Panel } from '../panels/Panel'
import { Spot, SpotPanel } from '../panels/SpotPanel'
import { SettingIndex, SheetSettings } from '../stores/SheetSettings'
import { TradeSettingsSheet } from './TradeSettingsSheet'

const { CONTRACT, BINARY, SPOT, Perpetual } = SettingIndex
/**
 * The stop-loss is negative on purpose: pages that send ratios turn it into 0.65, and the others
 * must leave -0.65 alone.
 */
const own = { ...new TradeSettings(), tp: 3, sl: -0.65, gameTouch: true, confirmClose: false }
const DemoTradeSettingsSheet = inDemoMode(TradeSettingsSheet)
const reading = '/api/user/setting/detail'

let app: Awaited<ReturnType<typeof startApp>>
async function signIn() {
  await app.session.login(trader)
  await answered()
}
/**
 * Puts a new session in place for the same trader, so settings and stored choices are read afresh.
 */
async function signInAgain() {
  app.session.logout()
  await answered()
  await signIn()
}
beforeEach(async () => {
  app = await startApp()
  await signIn()
  // Every test starts from these saved settings, so an expectation of `own` means that nothing was
  // changed.
  await app.session.user!.updateSetting(own)
  await answered()
})
afterEach(() => endApp(app))

/**
 * The tab index is set before rendering because the live sheet picks its page by it. The demo
 * sheet has an index of its own.
 */
function open(tab: number, Sheet: ComponentType = TradeSettingsSheet) {
  SheetSettings.setTabIndex(tab)
  return renderScreen(<Sheet />)
}
const flip = (name: string) => fireEvent.press(screen.getByRole('switch', { name }))
/**
 * Asks the user object and not the screen, after giving pending requests time to be answered.
 */
async function kept() {
  await answered()
  return app.session.user!.getSetting()
}

// The margin and binary rows expect `sl: 0.65` next to the flipped switch, as those pages send the
// absolute stop-loss. The spot and perpetual rows keep -0.65.
it.each([
  [CONTRACT, 'Overnight position', { overnight: false, sl: 0.65 }],
  [CONTRACT, 'Order close confirm', { confirmClose: true, sl: 0.65 }],
  [BINARY, 'Results Popup', { gameBill: false, sl: 0.65 }],
  [SPOT, 'Cancel order confirmation', { spotConfirmClose: false }],
  [Perpetual, 'Open order confirmation', { perpetualConfirmPlace: false }],
])('saves page %d, "%s", when it closes', async (tab, name, changes) => {
  const page = open(tab)
  flip(name)
  // The flip has reached only the draft so far.
  expect(await kept()).toEqual(own)
  page.unmount()
  expect(await kept()).toEqual({ ...own, ...changes })
  expect(page.toasts()).toEqual(['Action completed successfully'])
})

it('shows the account’s ratios, and sends nothing for a choice that was taken back', async () => {
  const page = open(CONTRACT)
  const chosen = () =>
    screen.getAllByRole('radio', { checked: true }).map(({ props }) => props.accessibilityLabel)
  // Take-profit 3 shows as 300%, and the stop-loss of -0.65 is matched by its absolute value.
  expect(chosen()).toEqual(['300%', '65%'])
  fireEvent.press(screen.getByRole('radio', { name: '900%' }))
  expect(chosen()).toEqual(['900%', '65%'])
  fireEvent.press(screen.getByRole('radio', { name: '300%' }))
  page.unmount()
  // The draft is back at 3, equal to the value it opened with, so no field counts as changed. Even
  // the sign of the stop-loss stays as it was.
  expect([await kept(), page.toasts()]).toEqual([own, []])
})

it.each([
  ['live', TradeSettingsSheet],
  ['demo', DemoTradeSettingsSheet],
])('shows no %s settings before they are known, and saves one without the others', async (_, Sheet) => {
  app.exchange.faults.refuse(reading, { status: 500 }, 1)
  await signInAgain()
  const page = open(CONTRACT, Sheet)
  // With the settings unread there must be no switch, or a draft could be filled with values that
  // aren't the account's.
  expect(screen.queryByRole('switch')).toBeNull()
  fireEvent.press(screen.getByText('Try again'))
  await act(answered)
  flip('Order open confirm')
  page.unmount()
  // The other fields come from the account as read on the second try. Only the flipped switch and
  // the sign of the stop-loss differ.
  expect(await kept()).toEqual({ ...own, sl: 0.65, confirmPlace: false })
})

it('saves nothing while it can’t read what was saved last', async () => {
  app.exchange.faults.refuse(reading, { status: 500 }, 2)
  await app.session.user!.updateSetting(own)
  await answered()
  const page = open(SPOT)
  flip('Open order confirmation')
  page.unmount()
  expect(await kept()).toEqual(own)
  // The single toast must report something other than success.
  expect(page.toasts()).toEqual([expect.not.stringContaining('success')])
})

// The first update is held back while the page is opened and closed a second time. Each save
// passes on just the fields changed in its own draft, so the second one must not undo `overnight`.
it('keeps a change when the page is opened and changed again before the answer', async () => {
  const held = app.exchange.faults.hold('/api/user/setting/update')
  for (const name of ['Overnight position', 'Order open confirm']) {
    const page = open(CONTRACT)
    flip(name)
    page.unmount()
    // Makes sure that the first update is on its way before the second page opens.
    await held.arrived
  }
  held.release()
  expect(await kept()).toEqual({ ...own, sl: 0.65, overnight: false, confirmPlace: false })
})

// The draft belongs to the user object of the earlier session. Signing in again as the same trader
// must not let it through.
it('saves nothing for a user who has signed out', async () => {
  const page = open(SPOT)
  flip('Open order confirmation')
  await signInAgain()
  page.unmount()
  expect([await kept(), page.toasts()]).toEqual([own, []])
})

it('keeps the input mode on the device for its user', async () => {
  // The key holds the user's id, so accounts that share a device keep separate choices.
  const key = `_user_orderMargin:${app.session.user!.userId}`
  const page = open(CONTRACT)
  flip('Input Mode (Margin)')
  page.unmount()
  // The choice is stored as text on the device, and the account's settings stay untouched.
  expect([await Storage.getItem(key), await kept()]).toEqual(['false', own])
  await Storage.setItem(key, true)
  // Signing in reads the stored value back into the store, which the last line waits for.
  await signInAgain()
  await soon(() => SheetSettings.isContractOrderMargin)
})

// The live index is set to spot, yet the margin ratios appear, because the demo sheet goes by
// `DemoSheetSettings`.
it('has no overnight switch in the demo, whose link is its own', () => {
  open(SPOT, DemoTradeSettingsSheet)
  expect(screen.queryByRole('switch', { name: 'Overnight position' })).toBeNull()
  screen.getByText('Take profit ratio')
  fireEvent.press(screen.getByText('Link trade drawer and chart'))
  // The press unlocks the demo's panel and leaves the live one locked.
  expect([DemoPanel.locked, Panel.locked]).toEqual([false, true])
})

it('returns to the order form with its close button', () => {
  SpotPanel.setPanelFunction(Spot.PANEL_SETTINGS)
  open(SPOT)
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  // `handleClose` doesn't set the tab index itself, so this also checks that the stores go back to
  // `CONTRACT`.
  expect([SpotPanel.panelFunction, SheetSettings.tabIndex]).toEqual([Spot.PANEL_TRADE, CONTRACT])
})
