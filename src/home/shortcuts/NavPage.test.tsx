/*
 * Presses shortcuts on the navigation page and checks where they lead, with a real route stack,
 * panels and remote switches. One signed-in app is shared by all tests, so the order counts: the
 * last two log out and come after those that need the user. What a test switches or stores has to
 * be put back, by the test itself or by the fetch before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { networkStatus } from '@/core/net/networkStatus'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { NavPage } from './NavPage'
import { shortcutKeys } from './shortcutKeys'

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
// Reads the remote switches anew, which undoes those that a test has turned off.
beforeEach(() => RemoteConfig.fetchSetting())
afterAll(() => app.end())

const open = () => renderScreen(<NavPage />, { route: 'navPage' })
/**
 * Presses the texts one after another, without waiting in between. Hidden elements are included
 * for the rows of the sheets.
 */
const press = (...texts: string[]) => {
  for (const text of texts) fireEvent.press(screen.getByText(text, { includeHiddenElements: true }))
}

it.each([
  [['Margin'], { name: 'productPage', params: { chart: 'BTCUSDT' } }],
  [['Perpetual'], { name: 'perpetualPage', params: { chart: 'BTC-USDT', index: 0 } }],
  [['Spot'], { name: 'spotPage', params: { chart: 'BTCUSDT_CC', index: 0 } }],
  [['Flarion'], { name: 'optionsPage' }],
  [['Transfer'], { name: 'transferPage', params: { coin: 'USDT' } }],
  [['Withdraw', 'Send via Crypto Network'], { name: 'withdrawPage', params: { coin: 'USDT' } }],
  [['Withdraw', 'Send via Username'], { name: 'sendPage', params: { coin: 'USDT' } }],
  [['History', 'Perpetual history'], { name: 'perpetualHistoryNew', params: { coin: 'USDT' } }],
])('leads by %j to %j', (texts, route) => {
  const page = open()
  press(...texts)
  expect(page.currentRoute()).toMatchObject(route)
})

// Both presses come at once, and only the first may navigate, so 'faqPage' is not on the stack.
// Going back makes the page take presses again.
it('takes one of two quick taps, and the next when the user is back', () => {
  open()
  press('About', 'FAQ')
  expect(navigator.stack()).toEqual(['homeTab', 'navPage', 'about'])
  act(() => navigator.goBack())
  press('FAQ')
  expect(navigator.stack()?.at(-1)).toBe('faqPage')
})

it("leaves another pair's order unconfirmed", () => {
  // The panel is already on spot, so only the other pair can be the reason for leaving the
  // confirmation: ETHUSDT_CC waits while the shortcut opens BTCUSDT_CC.
  Panel.setProduct(Modal.TYPE_SPOT)
  SpotPanel.setPanel('ETHUSDT_CC')
  SpotPanel.setPanelFunction(TicketPanel.PANEL_CONFIRM)
  open()
  press('Spot')
  expect(SpotPanel.panelFunction).toBe(TicketPanel.PANEL_TRADE)
})

// The first press must fail before the demo mode is set, or the user would be in the demo without
// its page.
it('enters the demo only once the quotes are there', () => {
  const page = open()
  Storage.setIsPerpQuoteReady(false)
  press('Demo Trading')
  expect(Store.isDemo).toBe(false)
  Storage.setIsPerpQuoteReady(true)
  press('Demo Trading')
  expect([Store.isDemo, page.currentRoute()?.name]).toEqual([true, 'productPage'])
  // The mode lives in the shared Store and would carry over into the next tests.
  act(() => Store.setIsDemo(false))
})

it('offers no product that is switched off', () => {
  RemoteConfig.setMarginEnable(false)
  RemoteConfig.setBinaryEnable(false)
  // Seven places before "more": perpetual takes one and the first six of the fixed keys the rest,
  // so transfer and withdraw drop out.
  expect(shortcutKeys.home().join()).toBe('perpetual,spot,deposit,financialEarn,rewards,support,faq,more')
  open()
  press('History')
  expect(screen.queryAllByText(/^(Margin|Flarion|Demo)/, { includeHiddenElements: true })).toEqual([])
})

it('leads nobody to the login page while the last session is being confirmed', async () => {
  await act(async () => app.session.logout())
  // The stored flag says that someone was signed in, and recallSession takes it up without asking
  // the server. Until start has settled the matter, a press leads nowhere; after it, the user
  // counts as a guest.
  await Storage.setItem('_user_status', 'true')
  await act(() => app.session.recallSession())
  const page = open()
  press('Transfer')
  expect(page.currentRoute()?.name).toBe('navPage')
  await act(() => app.session.start())
  press('Transfer')
  expect(page.currentRoute()?.name).toBe('loginPage')
})

it('stays put without a network, and asks a guest to sign in', async () => {
  await act(async () => app.session.logout())
  const page = open()
  // Without a network the press ends in a single toast, before the question of signing in comes
  // up.
  networkStatus.setIsConnect(false)
  press('Deposit')
  expect([page.toasts().length, page.currentRoute()?.name]).toEqual([1, 'navPage'])
  networkStatus.setIsConnect(true)
  press('Deposit')
  expect(page.currentRoute()?.name).toBe('loginPage')
})
