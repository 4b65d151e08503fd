/*
 * Tests the position panel and the sheets opened from it against a simulated exchange: liquidation
 * prices, closing, edits of margin, leverage and stops, orders, history and sharing. One signed-in
 * app serves the whole run, so `open` first clears the live positions and then places a fresh one
 * with known figures. Many tests change something directly at the exchange and refresh the engine,
 * as if another device had done it. Answers are refused or held back to check what happens between
 * a request and its result. Unless a test says otherwise, a position has a margin of 100 at
 * leverage 10, which at a price of 100 is 10 SOL.
 */
import { placeMarginTrade, type Terms } from '@exchange/desks/placeMarginTrade'
import { act, screen, waitFor, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { shareAsync } from 'expo-sharing'
import { closedLayers } from '@/components/press/closedLayers'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { press, quote, sheetLeaves, shown, type, typed } from '@/testing/marginSheet'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, soon, stopClock } from '@/testing/soon'
import { demoMode, liveMode, TradeModeContext } from '../shared/TradeMode'
import { MarginPositionPanel } from './MarginPositionPanel'
import { TradeShareCard } from './share/TradeShareCard'

// Replaces the system's share sheet with a function that succeeds at once; one test makes it fail
// a single time.
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }))

const { SheetPosition } = liveMode
const code = 'SOLUSDT'
const refusal = { text: '{"code":500,"message":"Not now"}' }

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'productPage' })
  await soon(() => liveMode.engine.trade.store[code])
  // With this setting off, Close acts at once. Tests that need the question switch it on and must
  // switch it off again, because the user is shared.
  await app.launcher.user.user!.changeSettings(() => ({ confirmClose: false }))
})
afterAll(() => app.end())

/** The panel with one position, opened at 100, and the given free balance. */
async function open(terms: Terms = {}, { free = 1000, contract = code } = {}) {
  const { exchange, user, launcher } = app
  const mode = terms.isDemo ? demoMode : liveMode
  for (const { id } of exchange.margin.positions(user, false)) exchange.margin.close(user, id, false)
  exchange.market.setPrice('SOL', 100)
  // Makes sure that the margin can be paid whatever an earlier test has left. Once the trade is
  // placed, the free balance is set to exactly the amount asked for.
  user.margin.add('USDT', 1000)
  const trade = placeMarginTrade(exchange, user, contract, terms)
  user.margin.add('USDT', user.margin.free('USDT').negated().plus(free))
  // The balance was changed behind the app's back, so the app has to ask for it again before the
  // figures are compared.
  launcher.user.user!.keepUpdate()
  mode.SheetPosition.setMarginTabIndex(0)
  const page = renderScreen(
    <TradeModeContext value={mode}>
      <MarginPositionPanel />
      <TradeShareCard />
    </TradeModeContext>,
    { route: 'productPage' },
  )
  await act(answered)
  // `books` reads the row from the exchange at the moment of the call, so a test can compare what
  // was stored with what is shown.
  return { ...page, books: () => trade.row('0', 'en-US'), trade }
}

async function edit(button: string) {
  await press('Details')
  await press(button)
}
/** The toast comes a second after the sheet has gone. */
const changeIsTold = (page: { toasts(): unknown[] }) =>
  waitFor(() => expect(page.toasts().at(-1)).toBe('Change successfully'))
/**
 * Both legs of the TP/SL sheet have a field labelled PnL, so a lookup has to start inside one of
 * them.
 */
const leg = (name: string) => within(screen.getByTestId(name))

// Ten coins turn a loss into a distance: the stop-loss of 90% is 90 USDT, or 9 per coin, which
// gives 91 for a long and 109 for a short. Without a stop the margin of 100 is used up at 90. A
// cross position can fall further, here to 80, because the free balance helps to carry it, but a
// nearer stop-loss wins: 50 USDT is 5 per coin, so 95.
it.each([
  ['isolated long with all the money', {}, 0, '91'],
  ['isolated short', { isBuy: false }, 0, '109'],
  ['isolated long without a stop-loss', { stopLoss: 0 }, 0, '90'],
  ['isolated short with a stop-loss of part of a percent', { isBuy: false, stopLoss: 0.855 }, 0, '108.55'],
  ['cross long', { isCross: true }, 120, '80'],
  ['cross long with a nearer stop-loss', { isCross: true, stopLoss: 0.5 }, 120, '95'],
  ['cross short', { isCross: true, isBuy: false }, 120, '120'],
  ['cross short with a nearer stop-loss', { isCross: true, isBuy: false, stopLoss: 1.005 }, 120, '110.05'],
])('gives an %s its liquidation price', async (_name, terms, free, price) => {
  await open(terms, { free })
  expect(shown('Liq. Price')).toBe(price)
  await press('Details')
  expect(shown('Liquidation price (USDT)')).toBe(price)
})

it('follows the market again after a look at another app, on the detail page too', async () => {
  await open()
  await press('Details')
  act(() => {
    Store.setAppState('background')
    // Stops the position polling as well, so the figures can move again only if the return to the
    // foreground restarts it.
    liveMode.engine.position.inactive()
  })
  act(() => Store.setAppState('active'))
  await act(answered)
  // A rise of 1.23 on 10 coins is 12.3 USDT, and the same number in percent because the margin is
  // 100.
  await quote(app, code, 101.23, () => SheetPosition.positionOrder?.price)
  expect(shown('PnL')).toBe('+12.3 USDT (12.30%)')
})

it('keeps polling the positions and their profit after the last screen has released them', async () => {
  const { position } = liveMode.engine
  const page = await open()
  page.unmount()
  // Takes a hold and releases it in one go. The release must not stop the polling, even though no
  // screen is left: at 102 the income still has to become 2 × 10 = 20.
  position.hold()()
  await answered()
  app.exchange.market.setPrice('SOL', 102)
  await soon(() => position.list[0]?.income === 20)
})

it('shows no price for a take-profit that a short at low leverage cannot reach', async () => {
  // At leverage 6 the position is 6 coins, and its take-profit is five times the margin. That is
  // 500 / 6 = 83.33 below 100, shown as 16.66. With 100 more margin it would be 1000 / 6, more
  // than the whole price, so there is no price to show.
  const page = await open({ isBuy: false, lever: 6 })
  await edit('Margin')
  type('Margin (USDT)', '100')
  expect(shown('T/P Price')).toBe('16.66 --')
  await press('Confirm')
  await sheetLeaves()
  await changeIsTold(page)
  await waitFor(() => expect(shown('Take profit (USDT)')).toBe('--'))
  await press('TP/SL')
  expect(typed('Take Profit Price (USDT)')).toBe('')
})

it('opens the page of a pressed row with its product', async () => {
  const page = await open()
  await press('SOL/USDT')
  expect(page.currentRoute()).toMatchObject({ name: 'productPage', params: { chart: code } })
})

it('closes a position once, and again only after a refusal', async () => {
  const page = await open()
  const before = closedLayers.count
  app.exchange.faults.refuse('close.htm', refusal, 1)
  // The first close is refused, which must make the button usable again.
  await press('Close')
  // A double tap must not ask twice.
  await waitFor(() => expect(closedLayers.count).toBe(before + 1))
  await act(answered)
  // Holds back the reload after the accepted close, so the row is still on screen. Further presses
  // on it must send nothing, which the exact list of two toasts proves at the end.
  const reload = app.exchange.faults.hold('holdings')
  await press('Close')
  await press('Close')
  await waitFor(() => expect(page.toasts()).toHaveLength(2))
  await press('Close')
  reload.release()
  await screen.findByText('No positions')
  await act(answered)
  expect(page.toasts()).toEqual(['Deletion unsuccessful', 'Position Closed'])
})

it('closes a position again when an accepted close has left it open', async () => {
  const page = await open()
  // Answers with success once but leaves the position alone, so the app believes in a close that
  // did not happen.
  app.exchange.faults.refuse('close.htm', { text: '{"code":200}' }, 1)
  const clock = stopClock()
  await press('Close')
  await act(answered)
  // The row stays locked after an accepted close. Ten seconds on the stopped clock must be enough
  // to unlock it, without the test waiting for them.
  act(() => clock.advanceTimersByTime(10_000))
  // `findByText` polls with timers, so the real clock has to run again before it is used.
  clock.useRealTimers()
  await press('Close')
  await screen.findByText('No positions')
  expect(page.trade.isOpen).toBe(false)
})

it('asks about the next position and closes it while the first close has no answer yet', async () => {
  const { exchange, user, launcher } = app
  await launcher.user.user!.changeSettings(() => ({ confirmClose: true }))
  await open()
  placeMarginTrade(exchange, user, 'ETHUSDT')
  await act(() => liveMode.engine.position.refresh())
  // The exchange carries out the closes but its answers wait. The second card must therefore be
  // asked about and closed while the first request is still open.
  const held = exchange.faults.hold('close.htm')
  for (const card of screen.getAllByTestId('trade-card')) {
    await press('Close', within(card))
    await press('Confirm')
  }
  // Both positions are gone at the exchange before an answer is released, so neither close waited
  // for the other.
  await soon(() => !exchange.margin.positions(user, false).length)
  held.release()
  await screen.findByText('No positions')
  await launcher.user.user!.changeSettings(() => ({ confirmClose: false }))
})

it('shows and closes a position whose product it does not know', async () => {
  const { total, trade } = liveMode.engine
  // Removes both the product and its ticket, so the app has nothing but the position itself to
  // draw its name from.
  delete total.LTCUSDT
  delete trade.store.LTCUSDT
  const page = await open({ isCross: true }, { contract: 'LTCUSDT' })
  screen.getByText('LTC/USDT')
  await press('Details')
  // A cross position normally offers Leverage. It is missing here because the product that would
  // give its bounds is unknown.
  expect(screen.queryByRole('button', { name: 'Leverage' })).toBeNull()
  await press('Close')
  await screen.findByText('No positions')
  expect(page.trade.isOpen).toBe(false)
})

it('shows and edits a position in last month’s contract, which has no ticket any more', async () => {
  const contract = 'CL2703'
  delete liveMode.engine.trade.store[contract]
  app.exchange.market.setPrice('CL', 58.44)
  const page = await open({ isCross: true, stopLoss: 0.9 }, { contract })
  // A stop-loss of 90% at leverage 10 is 9% of the price: 58.44 × 0.91 = 53.1804, shown as 53.18.
  // No free balance moves it, because the stop is nearer.
  expect([shown('TP/SL'), shown('Liq. Price')]).toEqual(['0.00 53.18', '53.18'])
  await edit('TP/SL')
  type('Stop Loss Price (USDT)', '55.55')
  expect(typed('Stop Loss Price (USDT)')).toBe('55.55')
  await press('Close')
  await sheetLeaves()
  await press('Leverage')
  type('Leverage', '51')
  // The product is still known although its ticket is gone, so the bounds of 1 to 50 still apply
  // and 51 is turned down.
  expect(screen.getByRole('alert')).toHaveTextContent('Please enter leverage between 1-50')
  type('Leverage', '20')
  await press('Confirm')
  await changeIsTold(page)
  expect(page.books().lever).toBe(20)
})

it.each(['TP/SL', 'Close'])('says that the position is gone, whatever is open for it: %s', async (button) => {
  const { exchange, user, launcher } = app
  // With the question on, Close opens a dialog just as TP/SL opens a sheet, and the loss of the
  // position has to clear away either of them.
  await launcher.user.user!.changeSettings(() => ({ confirmClose: true }))
  const page = await open()
  await edit(button)
  await act(answered)
  // Closed at the exchange, not through the app, which learns of it from the refresh that follows.
  exchange.margin.close(user, page.trade.id, false)
  await act(() => liveMode.engine.position.refresh())
  screen.getByText('Position no longer exist')
  await sheetLeaves()
  expect(SheetPosition.positionDialogIsVisible).toBe(false)
  await press('OK')
  screen.getByText('No positions')
  await launcher.user.user!.changeSettings(() => ({ confirmClose: false }))
})

it('takes its question back when the position has gone meanwhile, but not the one about all positions', async () => {
  const { exchange, user, launcher } = app
  await launcher.user.user!.changeSettings(() => ({ confirmClose: true }))
  const page = await open()
  placeMarginTrade(exchange, user, 'ETHUSDT')
  await act(() => liveMode.engine.position.refresh())
  // Closes a position as another device would and tells whether the question is still on screen
  // after the app has noticed.
  const closeElsewhere = async (id: string) => {
    exchange.margin.close(user, id, false)
    await act(() => liveMode.engine.position.refresh())
    return SheetPosition.positionDialogIsVisible
  }
  // The second card is the older position, the one that `open` placed.
  await press('Close', within(screen.getAllByTestId('trade-card')[1]!))
  expect(SheetPosition.positionDialogIsVisible).toBe(true)
  expect(await closeElsewhere(page.trade.id)).toBe(false)
  await press('Close All')
  // This is the last position, yet the question about all of them stays, because it does not
  // belong to a single one.
  expect(await closeElsewhere(exchange.margin.positions(user, false)[0]!.id)).toBe(true)
  await press('Cancel')
  await launcher.user.user!.changeSettings(() => ({ confirmClose: false }))
})

it('leaves the page of an order that has been filled, with its question', async () => {
  const { exchange, user, launcher } = app
  await launcher.user.user!.changeSettings(() => ({ confirmClose: true }))
  await open()
  // A limit of 90 lies below the market at 100, so the order waits. The fall to 89 and the tick
  // then fill it.
  const order = placeMarginTrade(exchange, user, code, { limit: 90 })
  act(() => SheetPosition.setMarginTabIndex(SheetPosition.MarginTabIndex.orders))
  await act(() => liveMode.engine.order.refresh())
  await press('Details')
  screen.getByText(order.id)
  await press('Cancel Order')
  exchange.market.setPrice('SOL', 89)
  exchange.margin.tick(Date.now())
  await act(() => liveMode.engine.order.refresh())
  // The order has left the engine's list, so its page goes, and the unanswered question about
  // cancelling it goes along.
  expect([screen.queryByText(order.id), SheetPosition.positionDialogIsVisible]).toEqual([null, false])
  screen.getByText('No pending orders')
  await launcher.user.user!.changeSettings(() => ({ confirmClose: false }))
})

it('adds a margin once, with the figures that it previewed', async () => {
  const page = await open({ stopLoss: 0.3 }, { free: 100 })
  await edit('Margin')
  type('Margin (USDT)', '0')
  await press('Confirm')
  expect(page.toasts()).toEqual(['Please note that margin cannot be reduced; it can only be increased.'])
  // One hundredth more than the free balance of 100, the smallest step that has to be turned down.
  type('Margin (USDT)', '100.01')
  screen.getByText('The maximum margin that can be added is 100.00 USDT.')
  type('Margin (USDT)', '100')
  const figures = () => ['Margin', 'S/L Price', 'Leverage'].map(shown)
  // The position keeps its 10 coins while the margin doubles: leverage is 1000 / 200 = 5, and the
  // stop-loss of 30% is now 60 USDT, or 6 per coin, so it moves from 97 to 94.
  const foretold = ['100.00 200.00', '97.00 94.00', '10.00 X 5.00 X']
  const held = app.exchange.faults.hold('margin.htm')
  await press('Confirm')
  // A second press while the first answer is held must not add the margin again, and the preview
  // has to stay as it was until the answer comes.
  await press('Confirm')
  expect([figures(), screen.queryByRole('alert')]).toEqual([foretold, null])
  held.release()
  await sheetLeaves()
  await changeIsTold(page)
  await act(answered)
  expect([page.books().margin, shown('Stop loss (USDT)')]).toEqual([200, '94.00'])
})

it('keeps the typed leverage and the old badge after a refusal', async () => {
  const page = await open({ isCross: true })
  await edit('Leverage')
  type('Leverage', '20')
  app.exchange.faults.refuse('trade/lever', refusal, 1)
  await press('Confirm')
  await act(answered)
  expect([page.toasts(), typed('Leverage')]).toEqual([['Not now'], '20'])
  // The badge shows the stored leverage, so a refused change must not reach it, while the field
  // keeps the 20 for another try.
  screen.getByText('Cross 10X')
})

it('takes a new take-profit beside a stored stop-loss that lies outside the cut bounds', async () => {
  // The stored stop is 90.01% of an uneven margin. An untouched stop must not be checked again
  // when only the take-profit is new.
  const page = await open({ margin: 33.33, stopLoss: 0.9001 })
  await edit('TP/SL')
  type('PnL', '901', leg('tpPrice'))
  expect(screen.getByRole('alert')).toHaveTextContent('TP must be within the range of 5.00 ~ 900.00.')
  type('PnL', '50', leg('tpPrice'))
  await press('Confirm')
  await changeIsTold(page)
  // The field is in percent and the ticket keeps a share of the margin, so 50 becomes 0.5.
  expect(page.trade.ticket.stopProfit.toNumber()).toBe(0.5)
})

it('lets a cross position stop beyond its margin', async () => {
  const page = await open({ isCross: true, isBuy: false })
  await edit('TP/SL')
  // A short that stops at 115 loses 15 on each of 10 coins. That is 150 USDT, more than its margin
  // of 100, and allowed because a cross position has the balance behind it.
  type('Stop Loss Price (USDT)', '115')
  await press('Confirm')
  await changeIsTold(page)
  expect(page.books()).toMatchObject({ stopLoss: -150, stopProfit: 0 })
})

it('opens an edit only when the last one is saved and loaded', async () => {
  const page = await open({ isCross: true, stopLoss: 0.4 })
  const { faults } = app.exchange
  // Two answers are held so that the test can stand in both gaps: before the change is saved, and
  // after it is saved but before the positions are loaded again.
  const [saving, loading] = [faults.hold('trade/lever'), faults.hold('holdings')]
  await edit('Leverage')
  type('Leverage', '20')
  await press('Confirm')
  await press('Close')
  await sheetLeaves()
  await press('Leverage')
  await press('TP/SL')
  expect([screen.queryByTestId('edit-sheet'), Store.loading]).toEqual([null, true])
  saving.release()
  // Waits until the reload has been asked for. The change is saved by now, but the app still holds
  // the old margin, so no sheet may open yet.
  await act(() => loading.arrived)
  expect([screen.queryByTestId('edit-sheet'), Store.loading]).toEqual([null, true])
  loading.release()
  await act(answered)
  // Two buttons were pressed while waiting, and one sheet opens: TP/SL, the later of the two. At
  // leverage 20 the margin is 50, and 40% of it is 20 USDT, or 2 per coin, hence 98.
  expect(screen.getAllByTestId('edit-sheet')).toHaveLength(1)
  // The stop-loss is a share of the margin, which is half of what it was.
  expect([typed('Stop Loss Price (USDT)'), page.books()]).toMatchObject([
    '98.00',
    { margin: 50, stopLoss: -20 },
  ])
  await changeIsTold(page)
})

it('opens no edit while the positions cannot be loaded', async () => {
  const page = await open()
  await press('Details')
  // This refusal has no count, so it lasts until `allow`. The edit would have to start from
  // figures that may be out of date, and a toast is shown in its place.
  app.exchange.faults.refuse('holdings')
  await act(() => liveMode.engine.position.refresh())
  await press('TP/SL')
  await act(answered)
  expect([screen.queryByTestId('edit-sheet'), page.toasts()]).toEqual([
    null,
    [expect.stringMatching(/^Network anomaly/)],
  ])
  app.exchange.faults.allow('holdings')
  // Nothing refreshes the positions in between, so the press itself has to load them before the
  // sheet opens.
  await press('TP/SL')
  await act(answered)
  screen.getByTestId('edit-sheet')
})

it('sends the trigger price that the sheet shows when the margin has changed meanwhile', async () => {
  const page = await open()
  await edit('TP/SL')
  type('Stop Loss Price (USDT)', '97')
  const { exchange, user } = app
  // At 97 the loss is 30 USDT, which was 30% of the old margin and is 15% of 200. The typed price
  // stands and the share follows, so the exchange must receive a stop-loss of 30 and not of 60.
  exchange.margin.addMargin(user, page.trade.id, new BigNumber(100))
  await act(() => liveMode.engine.position.refresh())
  expect([typed('Stop Loss Price (USDT)'), leg('slPrice').getByLabelText('PnL').props.value]).toEqual([
    '97',
    '-15.00',
  ])
  await press('Confirm')
  await changeIsTold(page)
  expect(page.books()).toMatchObject({ margin: 200, stopLoss: -30, stopProfit: 1000 })
})

// The columns are the stop at the start, the stop set elsewhere, what is typed here and the stop
// that must remain. Without typing the other device wins; with typing this sheet wins, even if the
// text returns to the starting value. An emptied field removes the stop.
it.each([
  ['moved', 0.9, 0.125, [], 0.125],
  ['deleted', 0.9, 0, [], 0],
  ['set', 0, 0.3, [], 0.3],
  ['moved, and here typed back,', 0.9, 0.2, ['-50', '-90'], 0.9],
  ['moved, and here emptied,', 0.9, 0.2, [''], 0],
])('sets a take-profit beside a stop that was %s elsewhere', async (_, stopLoss, elsewhere, edits, kept) => {
  const page = await open({ margin: 33.33, stopLoss })
  await edit('TP/SL')
  const { id, ticket } = page.trade
  const stops = { ...ticket, stopLoss: new BigNumber(elsewhere) }
  app.exchange.margin.setStops(app.user, id, false, stops)
  await act(() => liveMode.engine.position.refresh())
  // Compared to one decimal, which tolerates a difference of less than 0.05 in the percentage
  // shown.
  expect(Number(leg('slPrice').getByLabelText('PnL').props.value)).toBeCloseTo(-100 * elsewhere, 1)
  type('PnL', '50', leg('tpPrice'))
  for (const text of edits) type('PnL', text, leg('slPrice'))
  await press('Confirm')
  await changeIsTold(page)
  expect([ticket.stopProfit, ticket.stopLoss.abs()].map(Number)).toEqual([0.5, kept])
})

it('leaves a stop alone that is being typed while another device sets the take-profit', async () => {
  const page = await open({ margin: 33.33, stopLoss: 0.9 })
  await edit('TP/SL')
  const { id, ticket } = page.trade
  // The field drops a third decimal: nothing has been typed.
  type('PnL', `${leg('tpPrice').getByLabelText('PnL').props.value}1`, leg('tpPrice'))
  // A lone minus and a first digit are unfinished entries. A refresh that brings a new take-profit
  // must not rewrite them, or the user could never finish typing.
  for (const [half, stopProfit] of [
    ['-', 0.3],
    ['-5', 0.4],
  ] as const) {
    type('PnL', half, leg('slPrice'))
    app.exchange.margin.setStops(app.user, id, false, { ...ticket, stopProfit: new BigNumber(stopProfit) })
    await act(() => liveMode.engine.position.refresh())
    expect(leg('slPrice').getByLabelText('PnL').props.value).toBe(half)
  }
  type('PnL', '-52.5', leg('slPrice'))
  await press('Confirm')
  await changeIsTold(page)
  // The take-profit was not edited here, so the last value from the other device, 0.4, survives.
  // The finished entry of 52.5% is stored as 0.525.
  expect([ticket.stopProfit, ticket.stopLoss.abs()].map(Number)).toEqual([0.4, 0.525])
})

it('sends what the add-margin dialog shows, and discards an unconfirmed entry', async () => {
  const page = await open()
  await press('Details')
  const enter = (text: string) => {
    act(() => SheetPosition.setIsShowMarginAddMarginDialog(true))
    type('Margin (USDT)', text)
  }
  enter('50')
  act(() => SheetPosition.setIsShowMarginAddMarginDialog(false))
  // The preview must not write into the position itself: closing the dialog leaves the margin at
  // 100 and the leverage at 10.
  expect(SheetPosition.positionOrder).toMatchObject({ margin: 100, lever: 10 })
  enter('9999')
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  // The second point and the third decimal are dropped, so the text becomes 1.23. The refresh
  // after it must not lose the entry, and 100 + 1.23 is both shown and sent.
  enter('1.2.39')
  await act(() => liveMode.engine.position.refresh())
  expect(shown('Margin')).toBe('101.23')
  await press('Confirm')
  await changeIsTold(page)
  expect([page.books().margin, SheetPosition.isShowMarginAddMarginDialog]).toEqual([101.23, false])
})

it('says that the history could not be loaded, and keeps the card until it is shared or another screen opens', async () => {
  await open()
  // Refused once, so that Try again can succeed. Until then the list must not claim that there are
  // no records, since a failed load says nothing about them.
  app.exchange.faults.refuse('scheme/history', undefined, 1)
  act(() => SheetPosition.setMarginTabIndex(SheetPosition.MarginTabIndex.history))
  await act(answered)
  expect(screen.queryByText(/^No records/)).toBeNull()
  await press('Try again')
  await act(answered)
  await press('Share')
  await screen.findByTestId('share-card')
  // The first attempt to share fails, and the card has to stay for another. A successful one takes
  // it away, and so does leaving for another screen.
  jest.mocked(shareAsync).mockRejectedValueOnce(new Error('No share sheet'))
  await press('Share')
  screen.getByTestId('share-card')
  await press('Share')
  expect(screen.queryByTestId('share-card')).toBeNull()
  await press('Share')
  await screen.findByTestId('share-card')
  act(() => navigator.navigate('about'))
  expect(screen.queryByTestId('share-card')).toBeNull()
})

it('gives simulated money no orders, no edits but TP/SL, and no sharing', async () => {
  Store.setIsDemo(true)
  // Simulated trading has an engine of its own, so its ticket must arrive separately from the one
  // awaited at the start.
  await soon(() => demoMode.engine.trade.store[code])
  const page = await open({ isDemo: true, isCross: true })
  // Two tabs remain because simulated money has no pending orders.
  expect([screen.getAllByRole('tab').length, shown('TP/SL')]).toEqual([2, '-- --'])
  app.exchange.faults.refuse('close.htm', refusal, 1)
  await press('Close')
  await act(answered)
  await press('Details')
  expect(screen.queryByRole('button', { name: /Leverage|Margin/ })).toBeNull()
  await press('Close')
  await act(answered)
  // The refusal and the later success are told with one toast each, the first in the words of the
  // exchange.
  expect(page.toasts()).toEqual(['Not now', 'Position Closed'])
  act(() => demoMode.SheetPosition.setMarginTabIndex(SheetPosition.MarginTabIndex.history))
  await act(answered)
  expect(screen.queryByRole('button', { name: 'Share' })).toBeNull()
  await press('Details')
  // The detail page must hide sharing as the list does, and shows dashes for the bonus deduction.
  expect([screen.queryByRole('button', { name: 'Share' }), shown('Bonus deduction')]).toEqual([null, '--'])
})
