/*
 * Drives the whole order sheet as a user would, against one app and test exchange that all the
 * tests share. Before each test the balances, price, ticket and panel are put back and the sheet
 * is rendered anew. The tests then type, press and push quotes, and compare the fields, the
 * ticket, the orders that the exchange received and the toasts.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { MARKET_TICKET, TOTAL_FIELD } from '@/models/spot/ticket/ticketTypes'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, soon } from '@/testing/soon'
import { Modal, Panel } from '../../sheet/panels/Panel'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { SpotTradeSheet } from './SpotTradeSheet'

const sol = 'SOLUSDT_CC'
const price = 'Price (USDT)'
const orderPath = '/api/order/open'

let app: OpenApp
let page: ReturnType<typeof renderScreen>
/**
 * How many orders the exchange had received before the current test. `sent` skips them, since the
 * exchange is shared.
 */
let earlier = 0

/**
 * Looks the ticket up on each call, because the engine may have replaced it.
 */
const ticket = () => app.launcher.spot.trade.store[sol]!
const sent = () => app.exchange.spot.received(app.user).slice(earlier)
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })))
const field = (label: string) => screen.getByLabelText(label).props.value
const shows = (label: string, text: string) => within(screen.getByLabelText(label)).getByText(text)

/** Types the texts one after the other, and stays in the field. */
function type(label: string, ...texts: string[]) {
  fireEvent(screen.getByLabelText(label), 'focus')
  // Finds the field again for each text, as the previous text may have changed its value and
  // handlers.
  for (const text of texts) fireEvent.changeText(screen.getByLabelText(label), text)
}

/** Resolves when the price of a pair that has just been opened has come. */
async function priced() {
  await act(answered)
  await soon(() => app.launcher.spot.hasLivePrices)
}

/**
 * Sets the price at the exchange and also hands the engine the matching card, so that both agree
 * on the price and the engine has it at once.
 */
function quote(asset: string, last: number) {
  app.exchange.market.setPrice(asset, last)
  const card = app.exchange.market.instrument(`${asset}USDT_CC`)!.card(Date.now())
  act(() => app.launcher.spot.trade.processing(JSON.stringify(card)))
}

beforeAll(async () => {
  app = await openApp({ page: 'spotPage' })
})
afterAll(() => app.end())

// 2000 USDT and 5 SOL, at a price of 250.
beforeEach(async () => {
  const { spot } = app.user
  for (const [coin, amount] of Object.entries({ USDT: 2000, SOL: 5 })) {
    // Adds the difference to the target: with 1800 free, -1800 + 2000 adds 200. Whatever earlier
    // tests spent or received is evened out this way.
    spot.add(coin, spot.free(coin).negated().plus(amount))
  }
  await app.session.wallet?.update(true)
  earlier = app.exchange.spot.received(app.user).length
  quote('SOL', 250)
  // The ticket and the panels outlive a test, so order type, unit, figures, pair and side are all
  // set back before the sheet is rendered.
  ticket().changeOrderType(MARKET_TICKET)
  ticket().setUnitType(UNIT_TYPES.USDT)
  ticket().reset()
  Panel.setProduct(Modal.TYPE_SPOT)
  Panel.setVisible(true)
  SpotPanel.setPanel(sol)
  SpotPanel.setDirect(true)
  page = renderScreen(<SpotTradeSheet />, { route: 'spotPage' })
  await priced()
})

// In order: extra decimals are cut and not rounded, a second point is refused, a trailing point
// stays in the field but not in the ticket, a price of 400 is capped at 275 (10% above the quote
// of 250), and a lone point counts as no price.
it.each([
  [['12.3456'], '12.34', '12.34'],
  [['1.2', '1.2.3'], '1.2', '1.2'],
  [['240.5', '240.'], '240.', '240'],
  [['400'], '275.00', '275'],
  [['.'], '.', 0],
])('shows the typed price %j as %s and holds %s', async (texts, shown, held) => {
  await press('Switch from Market')
  type(price, ...texts)
  expect([field(price), ticket().targetPrice]).toEqual([shown, held])
})

it('makes a limit order when the market price is tapped', async () => {
  await act(async () => fireEvent.press(screen.getByText(price)))
  expect(ticket().isMarketPrice).toBe(false)
})

// The 5 SOL bring 5 × 250 = 1250 USDT, so the 1800 typed for the purchase shrink to that. The
// first press on Sell only changes the side, and the second opens the confirm page.
it('shows what is left of a total after a change of side, and sends that', async () => {
  type('Total', '1800')
  await press('Sell')
  expect([field('Total'), sent(), page.toasts()]).toEqual(['1250', [], []])
  await press('Sell')
  shows('Amount(SOL)', '5.000')
  await press('Confirm')
  await act(answered)
  expect(sent()).toEqual([{ pair: sol, isBuy: false, price: undefined, volume: '5', total: '1250' }])
  expect([field('Total'), page.toasts()]).toEqual(['', ['Order placed']])
})

// 1000 USDT at the tapped price of 200 make 5 SOL, where the quote of 250 would have made 4.
it('recalculates the amount for a price that is tapped in the order book', async () => {
  await press('Switch from Market')
  type('Total', '1000')
  act(() => ticket().changePrice('200'))
  await press('Switch from USDT')
  expect([field(price), field('Amount')]).toEqual(['200', '5'])
})

// `type` never leaves the field, so the price is still being edited when the quote arrives and
// must not be filled in.
it('keeps an emptied price empty when a quote comes, and asks for one', async () => {
  await press('Switch from Market')
  type('Total', '1000')
  type(price, '')
  quote('SOL', 251)
  await press('Buy')
  expect([field(price), field('Total'), page.toasts()]).toEqual(['', '1000', ['Please key in price']])
})

it('fills an empty limit price with a quote once the user is in the other field', async () => {
  await press('Switch from Market')
  type('Total', '1000')
  type(price, '')
  act(() => ticket().changeActiveType(TOTAL_FIELD))
  quote('SOL', 252)
  expect(ticket().targetPrice).toBe('252')
})

// At a price of 2 the 5 SOL bring only 10, which the field shows for the moment. The 1000 must be
// remembered, so that they return once the price reads 250, as 1000 / 250 = 4 SOL.
it('does not shrink a sale while a price is only partly typed', async () => {
  await press('Sell')
  await press('Switch from Market')
  type('Total', '1000')
  type(price, '', '2')
  expect(field('Total')).toBe('10')
  type(price, '25', '250')
  expect([field('Total'), ticket().amount]).toEqual(['1000', '4'])
})

// 2000 USDT buy 8 SOL at 250 and 7.692 at 260. At 240 they would buy 8.333, but the amount goes
// back to 8 only: the limit is the figure accepted on typing, not the 9 that was typed.
it('caps the largest amount again when the price rises, also under the confirm page', async () => {
  await press('Switch from USDT')
  type('Amount', '9')
  expect(field('Amount')).toBe('8.000')
  await press('Buy')
  quote('SOL', 260)
  shows('Order Price(USDT)', '260.00')
  shows('Amount(SOL)', '7.692')
  shows('Total(USDT)', '2,000.0000')
  quote('SOL', 240)
  shows('Amount(SOL)', '8.000')
})

// At 240 the 5 SOL bring 1200, and at 250 again 1250. Once the user types 1200 that figure is
// their own, so the next rise leaves it alone.
it('gives back what a falling price took of a sale, but not what the user took', async () => {
  await press('Sell')
  type('Total', '1250')
  quote('SOL', 240)
  expect(field('Total')).toBe('1200')
  quote('SOL', 250)
  expect(field('Total')).toBe('1250')
  quote('SOL', 240)
  type('Total', '1200')
  quote('SOL', 250)
  expect(field('Total')).toBe('1200')
})

// The balance goes from 2000 to 500, stays there, then rises to 2000 and 2500. The total follows
// it down to 500 and returns to the 1800 entered, but not beyond.
it('fits the size to money that comes or goes, up to what was entered', async () => {
  type('Total', '1800')
  const seen = []
  for (const [money, last] of [
    [-1500, 250],
    [0, 251],
    [1500, 251],
    [500, 251],
  ] as const) {
    app.user.spot.add('USDT', money)
    await act(() => app.session.wallet!.update(true))
    quote('SOL', last)
    seen.push(field('Total'))
  }
  expect(seen).toEqual(['500', '500', '1800', '1800'])
})

// The quote arrives between the finger going down and the press, and the press must still lead to
// the confirm page.
it('takes a press during which the price jumps', async () => {
  type('Total', '500')
  const buy = () => screen.getByRole('button', { name: 'Buy' })
  fireEvent(buy(), 'pressIn')
  quote('SOL', 270)
  await act(async () => void fireEvent.press(buy()))
  screen.getByText('Confirm')
})

// Without a price there is no total to compare with the balance, so the amount stays as typed. The
// price then gives 3 × 240 = 720.
it('keeps an amount that is typed before the price', async () => {
  await press('Switch from Market')
  await press('Switch from USDT')
  type(price, '')
  type('Amount', '3')
  expect(field('Amount')).toBe('3')
  type(price, '240')
  expect([field('Amount'), ticket().total]).toEqual(['3', '720'])
})

// The first press finds no amount. The second finds 0.001 at 0.01, which is 0.00001 USDT and
// counts as a total of 0.
it('refuses an order without an amount, or with one that is worth nothing', async () => {
  await press('Buy')
  await press('Switch from Market')
  await press('Switch from USDT')
  type(price, '0.01')
  type('Amount', '0.001')
  await press('Buy')
  expect([page.toasts(), sent()]).toEqual([['Please key in amount', 'Total must be larger than 0'], []])
})

// The side lives in the panel and not in the ticket, so the new pair's ticket has to take over
// Sell. 300 USDT at 3000 make a volume of 0.1 ETH.
it('leaves the confirm page for another pair, whose order has the side that is shown', async () => {
  await press('Sell')
  type('Total', '500')
  await press('Sell')
  quote('ETH', 3000)
  act(() => SpotPanel.setPanel('ETHUSDT_CC'))
  await priced()
  expect([screen.queryByText('Confirm'), field('Total')]).toEqual([null, ''])
  shows('Available (ETH)', '4.00000000')
  type('Total', '300')
  await press('Sell')
  await press('Confirm')
  await act(answered)
  expect(sent()).toMatchObject([{ pair: 'ETHUSDT_CC', isBuy: false, volume: '0.1' }])
})

// The last column is the total left in the ticket. A refused order can be sent again and keeps its
// 500. After a lost answer nobody knows whether the order was placed, so the ticket is emptied to
// prevent a second one.
it.each([
  ['refused', () => app.exchange.faults.refuse(orderPath, { text: '{"code":500,"message":"No"}' }, 1), '500'],
  ['unanswered', () => app.exchange.faults.loseAnswer(orderPath), 0],
])(
  'reports no success when the order is %s, and keeps only what can be sent again',
  async (_, plant, left) => {
    plant()
    type('Total', '500')
    await press('Buy')
    await press('Confirm')
    await act(answered)
    // After a refusal the button rests for a moment.
    await waitFor(() => expect([!!screen.queryByText('Confirm'), ticket().total]).toEqual([left !== 0, left]))
    // Expects exactly one toast, and none that speaks of success.
    expect(page.toasts()).toEqual([expect.not.stringMatching(/placed|success/)])
  },
)

it('offers to add funds to a buyer, but not to a seller', async () => {
  await press('Sell')
  expect(screen.queryByRole('button', { name: /Add Funds/ })).toBeNull()
  await press('Buy')
  await press(/Add Funds/)
  await press(/Deposit Crypto/)
  expect(page.currentRoute()).toMatchObject({ name: 'depositPage', params: { coin: 'USDT' } })
})

// Logs the shared app out, and `beforeEach` does not log it in again, so a test placed after this
// one would start without a session.
it('leaves the confirm page when the session ends, and keeps no figure for the next user', async () => {
  type('Total', '500')
  await press('Buy')
  act(() => Store.setLogin(false))
  await waitFor(() => expect([screen.queryByText('Confirm'), field('Total')]).toEqual([null, '']))
})
