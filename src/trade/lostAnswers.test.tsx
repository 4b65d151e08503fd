/*
 * Drives the order sheets and the position panel against a simulated exchange that leaves chosen
 * requests unanswered, and checks that an unknown figure shows as dashes, that typed amounts
 * survive and that no order leaves without its price or fee. The tests share one app, opened
 * signed out. `open` refuses the given paths before it signs in, so the user's data is already
 * missing when the screen appears. Its `allow` lifts the refusals and asks for the user again,
 * after which the same screen must correct itself.
 */
import { placeMarginTrade } from '@exchange/desks/placeMarginTrade'
import { beatsOnly } from '@exchange/Faults'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Storage } from '@/core/Storage'
import { AssetsEarn } from '@/earn/assets/AssetsEarn'
import { press, quote, shown, type, typed } from '@/testing/marginSheet'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, soon } from '@/testing/soon'
import { BinaryTradeSheet } from './binary/sheet/BinaryTradeSheet'
import { MarginPositionPanel } from './margin/MarginPositionPanel'
import { MarginTradeSheet } from './margin/order/MarginTradeSheet'
import { liveMode } from './shared/TradeMode'
import { BinaryPanel } from './sheet/panels/BinaryPanel'
import { Modal, Panel } from './sheet/panels/Panel'
import { SpotPanel } from './sheet/panels/SpotPanel'
import { SheetSettings } from './sheet/stores/SheetSettings'
import { SpotTradeSheet } from './spot/order/SpotTradeSheet'

const sol = 'SOLUSDT'
const { MarginPanel, SheetPosition } = liveMode

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ isSignedIn: false, page: 'productPage' })
  // The tests read the SOL ticket with a non-null assertion and draw the binary sheet, so both the
  // ticket and the game list must have arrived before the first one starts.
  await soon(() => liveMode.engine.trade.store[sol] && app.launcher.game.list.length)
}, 30_000)
afterEach(async () => {
  // Without the logout the next `open` would find a user whose balance is known, and its refused
  // paths would no longer matter.
  act(() => void app.session.logout())
  await act(answered)
})
afterAll(() => app.end())

/** Signs in while the exchange answers none of these paths, and shows a part of the trade panel. */
async function open(ui: ReactElement, kind: number, ...lost: string[]) {
  // The refusals come before the sign-in, because an answer that slips through once would leave
  // the balance known for the rest of the test.
  for (const path of lost) app.exchange.faults.refuse(path)
  await app.signIn()
  Panel.setProduct(kind)
  Panel.setVisible(true)
  MarginPanel.setPanel(sol)
  const page = renderScreen(ui, { route: 'productPage' })
  const allow = async () => {
    for (const path of lost) app.exchange.faults.allow(path)
    // Lifting a refusal sends nothing by itself. This asks for the user again, and the wait after
    // it lets the answers reach the screen.
    app.session.user!.keepUpdate()
    await act(answered)
  }
  return { ...page, allow }
}

it('keeps a typed margin while the balance is unknown, and caps it when it is told', async () => {
  SheetSettings.setIsContractOrderMargin(true)
  const { allow } = await open(<MarginTradeSheet />, Modal.TYPE_MARGIN, 'user/detail')
  await quote(app, sol, 250, () => liveMode.engine.trade.store[sol]!.price)
  await press('Switch from Market')
  // 5500 is more than the 5000 that the user owns. With no known balance there is no maximum to
  // cut it to, so it stays until `allow` brings the figure and the field drops to 5000.
  type('Margin', '5500')
  expect([typed('Margin'), shown('Available (USDT)')]).toEqual(['5500', '--'])
  await allow()
  expect([typed('Margin'), shown('Available (USDT)')]).toEqual(['5000', '5,000.0000'])
})

it.each([
  ['Buy', '25000', '100.000'],
  ['Sell', '1250', '1,250.0000'],
])('keeps a typed total while the balance is unknown, on the side %s', async (side, capped, most) => {
  // Adds the negated free amount plus 5, which leaves exactly 5 SOL whatever was there. At a price
  // of 250 a sale is then capped at 5 × 250 = 1250, and a purchase with 25000 USDT at 100 SOL.
  app.user.spot.add('SOL', app.user.spot.free('SOL').negated().plus(5))
  const { allow } = await open(<SpotTradeSheet />, Modal.TYPE_SPOT, 'asset/list')
  act(() => SpotPanel.setPanel('SOLUSDT_CC'))
  app.exchange.market.setPrice('SOL', 250)
  const card = app.exchange.market.instrument('SOLUSDT_CC')!.card(Date.now())
  // Hands the price card straight to the spot store as the JSON text it processes, so the price is
  // there without waiting for the stream.
  act(() => app.launcher.spot.trade.processing(JSON.stringify(card)))
  if (side === 'Sell') await press('Sell')
  type('Total', '90000')
  expect([typed('Total'), screen.getAllByText('--').length]).toEqual(['90000', 2])
  await allow()
  expect([typed('Total'), !!screen.queryByText(most)]).toEqual([capped, true])
})

it('keeps a typed stake, and its slider still, while the balance is unknown', async () => {
  const { allow } = await open(<BinaryTradeSheet />, Modal.TYPE_BINARY, 'asset/list')
  act(() => BinaryPanel.setPanel('BTCUSDT_1'))
  // Leaves 100 USDT of 25000, less than the stake of 300, so the stake must fall to 100 once the
  // balance is told. The last line of the test gives the money back, because later tests use the
  // same user.
  app.user.spot.add('USDT', -24900)
  type('Invest (USDT)', '300')
  const isSliderOff = () => screen.getByLabelText('Invest').props['aria-disabled']
  expect([typed('Invest (USDT)'), isSliderOff()]).toEqual(['300', true])
  await allow()
  expect([typed('Invest (USDT)'), isSliderOff()]).toEqual(['100', false])
  app.user.spot.add('USDT', 24900)
})

/** For half a second after an answer no other order goes out. */
const rest = () => act(() => new Promise((resolve) => setTimeout(resolve, 600)))

it.each([
  ['the rates', 'commodity/chargeUnit'],
  ['the decimals of USDT', 'currency/list'],
])('sends no order without %s of the fee that it has to name', async (_what, path) => {
  const { exchange, user, launcher } = app
  // Positions outlive a logout at the exchange, and this test expects an empty list first and
  // exactly one trade later.
  for (const { id } of exchange.margin.positions(user, false)) exchange.margin.close(user, id, false)
  const { toasts, allow } = await open(<MarginTradeSheet />, Modal.TYPE_MARGIN, path)
  // The app opened before this path was refused, so it may already hold the currencies. Emptying
  // the list makes the decimals really unknown.
  if (path === 'currency/list') {
    act(() => {
      launcher.app.setCurrency([])
      launcher.app.setInit(false)
    })
  }
  await quote(app, sol, 250, () => liveMode.engine.trade.store[sol]!.price)
  type('Margin', '40')
  const trades = () => app.exchange.margin.positions(app.user, false)
  await press('Buy')
  await press('Confirm')
  await act(answered)
  // The refused attempt leaves one toast and no trade. The sheet stays ready, so the later Confirm
  // needs no new entry.
  expect([toasts(), trades()]).toEqual([[expect.stringMatching(/^The trading fee could not be/)], []])
  await allow()
  await rest()
  await press('Confirm')
  await act(answered)
  expect(trades()).toHaveLength(1)
  // The pause after the accepted order would otherwise reach into the next test and swallow its
  // order.
  await rest()
})

it('calls nothing empty while it is still asked whose session this is', async () => {
  // Stores whether somebody was signed in at the last run, then lets the session recall it as a
  // start of the app would.
  const remember = async (isSignedIn: boolean) => {
    await Storage.setItem(app.session.loginKey, String(isSignedIn))
    await act(() => app.session.recallSession())
  }
  SheetPosition.setMarginTabIndex(0)
  await remember(true)
  renderScreen(
    <>
      <MarginPositionPanel />
      <AssetsEarn isFocused />
    </>,
    { route: 'assetsTab' },
  )
  const empties = () =>
    ['No positions', 'Explore More Earn Product'].map((text) => !!screen.queryByText(text))
  // With a remembered sign-in the lists are unknown, not empty. The texts for empty lists may
  // appear once it is settled that nobody is signed in.
  expect(empties()).toEqual([false, false])
  await remember(false)
  expect(empties()).toEqual([true, true])
})

it('shows no profit, risk or total that rests on a missing answer', async () => {
  const { exchange, user } = app
  for (const { id } of exchange.margin.positions(user, false)) exchange.margin.close(user, id, false)
  // A cross position leans on the free balance as well as on its own margin, so without the user's
  // details its ratio and liquidation price have nothing to rest on.
  placeMarginTrade(exchange, user, sol, { isCross: true })
  SheetPosition.setMarginTabIndex(0)
  SheetPosition.setWalletFlag(true)
  const figures = () => ['Margin Ratio', 'Liq. Price', 'Total(USDT)'].map(shown)
  const { allow } = await open(<MarginPositionPanel />, Modal.TYPE_MARGIN, 'user/detail')
  await waitFor(() => expect(figures()).toEqual(['--', '--', '--']))
  await allow()
  expect(figures()).not.toContain('--')
})

it('sends no market order before there is a price to see', async () => {
  const trades = () => app.exchange.margin.positions(app.user, false).length
  // Counted instead of assumed to be zero, because an earlier test may have left a position open.
  const before = trades()
  app.exchange.faults.frames = beatsOnly
  const { toasts } = await open(<MarginTradeSheet />, Modal.TYPE_MARGIN)
  // SOL has had a price since the app was opened. ETHUSDT is chosen after the stream has been cut
  // down, so its price is still missing.
  act(() => MarginPanel.setPanel('ETHUSDT'))
  type('Margin', '40')
  await press('Buy')
  expect(shown('Order Price(USDT)')).toBe('--')
  await press('Confirm')
  await act(answered)
  expect([toasts(), trades()]).toEqual([['Please key in price'], before])
  // Lets each text through as one frame again. The stream must work before `quote` can wait for
  // the price of 3000.
  app.exchange.faults.frames = (text) => [text]
  await quote(app, 'ETHUSDT', 3000, () => liveMode.engine.trade.store.ETHUSDT!.price)
  await press('Confirm')
  await act(answered)
  expect(trades()).toBe(before + 1)
})
