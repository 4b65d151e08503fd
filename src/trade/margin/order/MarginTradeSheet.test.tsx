/*
 * Drives the whole margin order sheet against a simulated exchange, from typed figures to the
 * trades that the exchange then holds. One app serves all tests, so `open` first resets account,
 * ticket and panel, and tests that change settings or the trade mode put them back. Quotes, held
 * answers and a stopped clock decide when things happen. Unless a test says otherwise, the figures
 * rest on a price of 250, leverage 10 and 1000 USDT.
 */
import { placeMarginTrade } from '@exchange/desks/placeMarginTrade'
import { act, screen, waitFor } from '@testing-library/react-native'
import { TradeSettings } from '@/account/user/TradeSettings'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { press, quote, shown, type, typed } from '@/testing/marginSheet'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, soon, stopClock } from '@/testing/soon'
import { demoMode, liveMode, TradeModeContext } from '../../shared/TradeMode'
import { Modal } from '../../sheet/panels/Panel'
import { TicketPanel } from '../../sheet/panels/TicketPanel'
import { SheetSettings } from '../../sheet/stores/SheetSettings'
import { MarginTradeSheet } from './MarginTradeSheet'

const { MarginPanel, SheetMargin } = liveMode
const code = 'SOLUSDT'

let app: OpenApp
beforeAll(async () => {
  // The holiday gives the tests a product whose market is closed.
  app = await openApp({ page: 'productPage', prepare: ({ market }) => market.hours.holidays.add('AAPL') })
  await soon(() => liveMode.engine.trade.store.ETHUSDT)
})
afterAll(() => app.end())

/**
 * Pending orders are included, so that a limit order still waiting for its price is found as well.
 */
const trades = (isDemo = false) => {
  const { margin } = app.exchange
  return margin.rows([...margin.positions(app.user, isDemo), ...margin.pending(app.user)], 'en-US')
}

/** A new ticket at leverage 10 and price 250, and an account with 1000 USDT and nothing open. */
async function open({ byMargin = true, mode = liveMode } = {}) {
  const { exchange, user, launcher } = app
  for (const isDemo of [true, false])
    for (const { id } of exchange.margin.positions(user, isDemo)) exchange.margin.close(user, id, isDemo)
  for (const { id } of exchange.margin.pending(user)) exchange.margin.revoke(user, id)
  // Adding 1000 minus the free balance leaves exactly 1000, whatever earlier tests left. It comes
  // after closing and revoking, which can change that balance.
  user.margin.add('USDT', user.margin.free('USDT').negated().plus(1000))
  const before = mode.engine.trade.store[code]
  mode.engine.trade.create([code])
  // The store already holds a ticket under this code, so waiting for one to exist would end too
  // early. The wait is for a different object.
  await soon(() => mode.engine.trade.store[code] !== before)
  mode.engine.trade.store[code]!.changeLever(10)
  // A total of 1000 at leverage 10 is a margin of 100, which is the order of tests that type no
  // figure.
  mode.engine.trade.store[code]!.setInputTotal(1000)
  launcher.user.user!.keepUpdate()
  mode.engine.position.refresh()
  SheetSettings.setIsContractOrderMargin(byMargin)
  mode.Panel.setProduct(Modal.TYPE_MARGIN)
  mode.Panel.setVisible(true)
  mode.MarginPanel.setPanel(code)
  mode.MarginPanel.setDirect(true)
  await answered()
  const page = renderScreen(
    <TradeModeContext value={mode}>
      <MarginTradeSheet />
    </TradeModeContext>,
    { route: 'productPage' },
  )
  await quote(app, code, 250, () => mode.engine.trade.store[code]!.price)
  await act(() => soon(() => mode.engine.hasLivePrices))
  // After the last test's order the buttons rest.
  await waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))
  return page
}

const moveTo = (price: number) => quote(app, code, price, () => liveMode.engine.trade.store[code]!.price)

const summary = () => ['Amount(SOL)', 'Total(USDT)', 'Margin(USDT)'].map(shown)
const backOnForm = () => screen.findByLabelText('Position')

// Typed text loses letters and decimals after the fourth, and is capped by the balance. A margin
// of 12 gives 12 × 10 / 250 = 0.48 SOL. The cap is 1000 for the margin, 1000 × 10 = 10000 for the
// total, and 10000 / 250 = 40 for the amount.
it.each([
  ['Margin', '12.', '12.', '0.4800'],
  ['Margin', '1a2.34567', '12.3456', '0.4938'],
  ['Margin', '5000', '1000.0000', '40.0000'],
  ['Total', '99999', '10000.0000', '1,000.0000'],
  ['Amount', '0.123456', '0.1234', '3.0850'],
  ['Amount', '41', '40.0000', '1,000.0000'],
])('%s typed as %s reads %s and gives %s', async (label, text, kept, derived) => {
  await open({ byMargin: label === 'Margin' })
  if (label === 'Amount') await press('Switch from USDT')
  type(label, text)
  // The second text has two points and must be refused as a whole, so the expected figures are
  // still those of the first.
  type(label, '1.2.3')
  expect([typed(label), shown(label === 'Margin' ? 'Amount (SOL)' : 'Cost (USDT)')]).toEqual([kept, derived])
})

it('keeps the total through a change of leverage, as far as the balance allows', async () => {
  await open()
  const margins = []
  type('Margin', '400')
  for (const [from, to] of [
    [10, 20],
    [20, 2],
  ]) {
    await press(`Leverage ${from}`)
    type('Leverage', String(to))
    await press('Confirm')
    await waitFor(() => expect(SheetMargin.sheetVisible.leverage).toBe(false))
    margins.push([typed('Margin'), shown('Amount (SOL)')])
  }
  // The total is 400 × 10 = 4000. At leverage 20 it needs a margin of 200 and buys 16 SOL. At
  // leverage 2 it would need 2000, so the balance of 1000 is the limit and buys 2000 / 250 = 8
  // SOL.
  expect(margins).toEqual([
    ['200', '16.0000'],
    ['1000', '8.0000'],
  ])
})

it('keeps the figures of the largest order adding up when the price rises under the confirm page', async () => {
  await open({ byMargin: false })
  await press('Switch from USDT')
  type('Amount', '40')
  await press('Buy')
  await moveTo(260)
  // 10000 / 260 is cut to 38.4615 SOL. The total is then 38.4615 × 260 = 9999.99 and the margin a
  // tenth of it, so the three rows agree.
  expect(summary()).toEqual(['38.4615', '9,999.9900', '999.9990'])
  await moveTo(250)
  // The typed 40 isn't lost by the reduction and returns with the old price.
  expect(summary()).toEqual(['40.0000', '10,000.0000', '1,000.0000'])
})

it('follows the market with the margin of an amount', async () => {
  await open({ byMargin: false })
  await press('Switch from USDT')
  type('Amount', '2')
  await moveTo(300)
  // 2 SOL × 300 / 10 = 60.
  expect(shown('Cost (USDT)')).toBe('60.0000')
})

it('lowers a total that the balance no longer pays for', async () => {
  await open({ byMargin: false })
  type('Total', '9000')
  app.user.margin.add('USDT', -600)
  await act(async () => void (await app.launcher.user.user!.keepUpdate()))
  await moveTo(250.1)
  // The remaining 400 USDT pay for a total of 400 × 10 = 4000.
  expect(typed('Total')).toBe('4000.0000')
})

it('keeps a typed margin at every quote, whatever unit was chosen before', async () => {
  await open({ byMargin: false })
  await press('Switch from USDT')
  act(() => SheetSettings.setIsContractOrderMargin(true))
  type('Margin', '5.5')
  await moveTo(100_000)
  // 5.5 × 10 / 100000 is 0.00055, which is cut to 0.0005 and not rounded up.
  expect([typed('Margin'), shown('Amount (SOL)')]).toEqual(['5.5', '0.0005'])
})

it('asks for a margin when more is held than the product allows', async () => {
  const page = await open({ byMargin: false })
  app.user.margin.add('USDT', 50_000)
  // The positions are placed directly at the exchange, so the app learns of them only through the
  // refresh below.
  for (const margin of [20_000, 20_000])
    placeMarginTrade(app.exchange, app.user, code, { margin, lever: 100 })
  await act(() => liveMode.engine.position.refresh())
  type('Total', '100')
  await press('Buy')
  // Nothing more may be bought, so the typed total drops to zero. The footer then finds no margin
  // and says so instead of opening the confirm page.
  expect([typed('Total'), page.toasts()]).toEqual(['0.0000', ['Please key in margin']])
})

it('shows the limit price that it sends', async () => {
  await open({ byMargin: false })
  await press('Switch from USDT')
  await press('Switch from Market')
  type('Price (USDT)', '')
  type('Amount', '2.')
  // The price passes through a low value and an empty field, and ends with a bare point. The field
  // must later read 240, the price that is sent.
  for (const text of ['2', '', '240.5', '240.']) type('Price (USDT)', text)
  await press('Buy')
  await press('Close')
  expect(typed('Price (USDT)')).toBe('240')
  act(() => MarginPanel.setPanel('ETHUSDT'))
  expect(typed('Price (USDT)')).not.toBe('240')
  act(() => MarginPanel.setPanel(code))
  await press('Buy')
  // The order survives the visit to the other product although the form was remounted: 2 × 240 =
  // 480, and a tenth of it is 48.
  expect(summary()).toEqual(['2.0000', '480.0000', '48.0000'])
  await press('Confirm')
  await backOnForm()
  expect(trades()).toMatchObject([{ price: 240, volume: 2, margin: 48, stopLoss: -43.2, tradeMode: 'T+D' }])
})

// The lower edge counts as inside: 200 is exactly 80% of 250, and 199.99 is refused. An empty
// price is refused too.
it.each([
  ['', false],
  ['199.99', false],
  ['200', true],
  ['999', true],
])('takes the limit price "%s": %s', async (text, isTaken) => {
  const page = await open()
  await press('Switch from Market')
  type('Price (USDT)', text)
  await press('Buy')
  expect(page.toasts()).toEqual(isTaken ? [] : ['Price should be between 80% and 120% of market price'])
  expect(!!screen.queryByText('Confirm')).toBe(isTaken)
})

it('sends the side of the badge, once, however often Confirm is pressed', async () => {
  const page = await open()
  await press('Buy')
  // The side changes after the confirm page has opened, and the order must follow what the page
  // shows now.
  act(() => MarginPanel.setDirect(false))
  // The page leaves soon after the answer.
  const clock = stopClock()
  await press('Confirm')
  await press('Confirm')
  await act(answered)
  expect(page.toasts()).toEqual(['Order placed'])
  // The stopped clock keeps the page open after the answer, so this third press reaches a page
  // whose order is already placed.
  await press('Confirm')
  await act(async () => void clock.advanceTimersByTime(500))
  clock.useRealTimers()
  await backOnForm()
  await act(answered)
  expect(trades()).toMatchObject([{ isBuy: false }])
})

it('shows what was sent until the answer comes, and follows the market again after a refusal', async () => {
  await open()
  await press('Buy')
  // The balance is taken at the exchange after the checks in the app have passed, so the refusal
  // comes from the exchange.
  app.user.margin.add('USDT', -1000)
  const held = app.exchange.faults.hold('open.htm')
  await press('Confirm')
  await moveTo(200)
  // The price is 200 by now, but while the answer is held the rows keep what was sent: 4 SOL at
  // 250. After the refusal the total of 1000 gives 1000 / 200 = 5 SOL.
  expect(summary()).toEqual(['4.0000', '1,000.0000', '100.0000'])
  held.release()
  await waitFor(() => expect(shown('Amount(SOL)')).toBe('5.0000'))
})

// The fee is awaited in two places: by the footer if no confirmation is asked for, and otherwise
// by the confirm page. Each case runs through both.
describe.each(['Buy', 'Confirm'])('an order that waits for its fee after %s', (button) => {
  it.each<[string, () => unknown, object[]]>([
    ['goes out when that has come', () => {}, [{ margin: 400, volume: 13.3333 }]],
    // The sheet is still sliding out when the fee comes.
    ['does not go out when its page was closed meanwhile', () => press('Close'), []],
    ['does not go out for another product', () => act(() => MarginPanel.setPanel('ETHUSDT')), []],
  ])('%s', async (_, change, sent) => {
    const { user } = app.launcher.user
    await user!.changeSettings(() => ({ confirmPlace: button === 'Confirm' }))
    await open()
    await waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))
    type('Margin', '400')
    let come = () => {}
    const ticket = liveMode.engine.trade.store[code]!
    // The spy sits on this ticket object, so it has to follow `open`, which creates a new ticket.
    // The fee stays out until `come` is called.
    const wait = jest.spyOn(ticket, 'needFee').mockReturnValue(new Promise((resolve) => (come = resolve)))
    await press('Buy')
    if (button === 'Confirm') await press('Confirm')
    await soon(() => wait.mock.calls.length)
    await moveTo(300)
    await change()
    await act(async () => come())
    await act(answered)
    // An expected empty list also fails if there is a trade, because the lengths must match.
    expect(trades()).toMatchObject(sent)
    await user!.changeSettings(() => ({ confirmPlace: true }))
  })
})

it('leaves the confirm page when a new configuration replaces the prepared ticket', async () => {
  await open()
  await press('Buy')
  screen.getByText('Confirm')
  // The same product gets a new ticket object, so the confirm page can't go on with the one it was
  // opened for.
  act(() => liveMode.engine.trade.create([code]))
  await backOnForm()
})

it('neither orders nor changes the side in a closed market', async () => {
  const page = await open()
  act(() => MarginPanel.setPanel('AAPL'))
  await press('Sell')
  // "Sell" would normally select the other side. The closed market is checked first, so the side
  // stays on buy.
  expect([page.toasts(), MarginPanel.isBuy]).toEqual([['The Market is Closed'], true])
})

it('takes a double tap for one order when it asks for no confirmation', async () => {
  const { user } = app.launcher.user
  await user!.changeSettings(() => ({ confirmPlace: false }))
  const page = await open()
  const clock = stopClock()
  await press('Buy')
  await act(answered)
  // The first order is already answered here. With the clock stopped the buttons are still
  // resting, which is what must swallow this press.
  await press('Buy')
  await act(answered)
  expect([page.toasts(), trades().length]).toEqual([['Order placed'], 1])
  await act(async () => void clock.advanceTimersByTime(500))
  clock.useRealTimers()
  await user!.changeSettings(() => ({ confirmPlace: true }))
})

it('orders with the settings of another device, changed before the form opened or meanwhile', async () => {
  const { user } = app.launcher.user
  // Posts the settings past the app's own user object, so the app can learn of them only by
  // loading them again.
  const changeElsewhere = (sl: number) => {
    const data = { ...new TradeSettings(), confirmPlace: false, sl }
    return Core.Req.connect({ url: '/api/user/setting/update', type: 'POST', data })
  }
  await changeElsewhere(-0.6)
  // The new settings are held back while the form opens. The old ones still ask for confirmation,
  // so "Buy" leads to the confirm page.
  const late = app.exchange.faults.hold('/api/user/setting/detail')
  await open()
  // No order waits for that.
  await press('Buy')
  await press('Confirm')
  late.release()
  await soon(() => user!.sl === -0.6)

  await open()
  const clock = stopClock()
  // The form's minute begins anew, on this clock.
  for (const state of ['background', 'active'] as const) act(() => Store.setAppState(state))
  await act(answered)
  await changeElsewhere(-0.7)
  // A minute on the open form must be enough to load the settings again.
  act(() => clock.advanceTimersByTime(60_000))
  await act(answered)
  await moveTo(250.1)
  await press('Buy')
  await act(answered)
  clock.useRealTimers()
  // A stop-loss of -0.7 on a margin of 100 is -70. An order with the earlier -0.6 would show -60.
  expect(trades()).toMatchObject([{ stopLoss: -70 }])
  await user!.changeSettings(() => new TradeSettings())
})

it('trades simulated money only isolated and at the market, and leaves the real account alone', async () => {
  await app.launcher.user.user!.changeSettings(() => ({ confirmPlace: false }))
  Store.setIsDemo(true)
  await soon(() => demoMode.engine.trade.store[code])
  await open({ mode: demoMode })
  // The form offers no switch of order type, unit or margin type here.
  expect(screen.queryAllByRole('button', { name: /^Switch|Alerts|\d, / })).toEqual([])
  expect(shown('Available (USDT)')).toBe('100,000.0000')
  // 3000 is more than the real account's 1000, so it can be typed only if the simulated balance is
  // the limit.
  type('Margin', '3000')
  await press('Buy')
  await act(answered)
  expect([trades(true), trades()]).toMatchObject([[{ margin: 3000, marginType: 1 }], []])

  act(() => void app.launcher.user.logout())
  await act(answered)
  expect(shown('Available (USDT)')).toBe('0.0000')
})

it.each([
  ['real', liveMode],
  ['simulated', demoMode],
])('sends no order with %s money before it knows the user’s stop-loss', async (_, mode) => {
  const { launcher, exchange, signIn } = app
  await signIn()
  // These values differ from the ones that `TradeSettings` starts with in what the order must
  // show, so an order that doesn't wait for them is noticed.
  await launcher.user.user!.changeSettings(() => ({ sl: 0.6, tp: 3, overnight: false, confirmPlace: false }))
  launcher.user.logout()
  await answered()
  // The settings can't be loaded after the new login, so the press must end in a message and not
  // in an order with assumed stops.
  exchange.faults.refuse('setting/detail')
  await signIn()
  Store.setIsDemo(mode.isDemo)
  await soon(() => mode.engine.trade.store[code])
  const page = await open({ mode })
  type('Margin', '100')
  await press('Buy')
  await act(answered)
  expect([page.toasts(), trades(mode.isDemo)]).toEqual([[expect.stringMatching(/^Network anomaly/)], []])

  exchange.faults.allow('setting/detail')
  // Holds the settings' answer, presses "Buy" and runs `during` while the order waits. Awaiting
  // `arrived` makes sure that the request is under way before that.
  const pressAndWait = async (during: () => void) => {
    const held = exchange.faults.hold('setting/detail')
    void launcher.user.user!.refreshSetting()
    await press('Buy')
    await held.arrived
    during()
    held.release()
    await act(answered)
  }
  // The user has given up waiting, looks at the settings and comes back.
  await pressAndWait(() => {
    for (const body of [TicketPanel.PANEL_SETTINGS, TicketPanel.PANEL_TRADE])
      act(() => mode.MarginPanel.setPanelFunction(body))
  })
  // The form is on screen again when the answer comes, but the press belonged to the earlier visit
  // and must not order.
  expect(trades(mode.isDemo)).toEqual([])
  // While the order waits the margin field is read-only, so the figures can't change under it.
  await pressAndWait(() => expect(screen.getByLabelText('Margin').props.readOnly).toBe(true))
  // The stops are those of the loaded settings: 100 × 0.6 = 60 as a loss and 100 × 3 = 300 as a
  // profit.
  expect(trades(mode.isDemo)).toMatchObject([{ margin: 100, stopLoss: -60, stopProfit: 300 }])
  Store.setIsDemo(false)
})
