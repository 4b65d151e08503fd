/*
 * Checks that open lists catch up with the exchange's books after each kind of interruption. A
 * change writes a recognisable figure into the books, time is advanced step by step, and the text
 * on screen is searched for that figure. All cases share one app, one exchange and one SOL price,
 * so each begins with a new user and its own figures. A second test checks that open positions
 * keep following the price while another page lies over them.
 */
import { LONG } from '@exchange/desks/perpetual/Contract'
import { placeMarginTrade } from '@exchange/desks/placeMarginTrade'
import type { Exchange } from '@exchange/Exchange'
import { addAddress } from '@exchange/families/user/profile'
import { type Book, MONEY_IN, note } from '@exchange/ledger'
import type { User } from '@exchange/Users'
import { screen, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { AppState, type AppStateStatus } from 'react-native'
import { TAB_INDEX } from '@/market/TAB_INDEX'
import { navigator } from '@/navigation/route/navigator'
import { type OpenApp, openApp } from '@/testing/openApp'
import { stopClock } from '@/testing/soon'
import { drawApp } from '@/testing/tour/drawApp'
import { jestDriver } from '@/testing/tour/jestDriver'
import { makeVisit } from '@/testing/tour/makeVisit'
import { type Visit, visit } from '@/testing/tour/visits'
import { tradeStores } from '../trading/tradeStores'

// The app is rendered once for all the tests.
jest.mock('@testing-library/react-native', () => jest.requireActual('@testing-library/react-native/pure'))
// Their animations would take most of the time.
jest.mock('@/components/charts/Echart', () => ({ Echart: () => null }))

/** Puts a figure of three digits into the exchange's books, so that the list has to show it. */
type Change = (figure: number, user: User) => unknown
/**
 * `prices` lists are public; a `live` list follows the account by itself; a `still` one loads when it gets
 * the focus.
 */
type Kind = 'prices' | 'live' | 'still'

let app: OpenApp
let exchange: Exchange

/** SOL's price is kept near this one; left alone, it would drift away. */
let solPrice = 120
/**
 * The half keeps the whole number stable while the price wobbles: 311 becomes 311.5, and the
 * largest step that the tests add, 0.22, still leaves 311 before the point.
 */
function price(figure: number) {
  solPrice = figure + 0.5
  exchange.market.setPrice('SOL', solPrice)
}
const movement =
  (book: Book): Change =>
  (money, user) =>
    note(user, [book], { type: MONEY_IN, currency: 'USDT', money, explain: 'Deposit' })
/**
 * Brings the free balance to the figure whatever it was: with 50,000 free and a figure of 311 it
 * adds -49,689.
 */
const balance =
  (account: 'spot' | 'margin' | 'perpetual'): Change =>
  (figure, user) =>
    user[account].add('USDT', user[account].free('USDT').negated().plus(figure))
const marginOrder: Change = (limit, user) => placeMarginTrade(exchange, user, 'ETHUSDT', { limit })
const marginPosition: Change = (margin, user) =>
  placeMarginTrade(exchange, user, 'SOLUSDT', { margin, lever: 5 })
const bet: Change = (amount, user) =>
  exchange.binary.place(user, 'BTCUSDT', 2, { amount, buy: true, digits: [] })
const spotOrder: Change = (figure, user) => {
  const { product } = exchange.market.instrument('ETHUSDT_CC')!
  exchange.spot.place(user, { product, isBuy: true, price: new BigNumber(figure), volume: new BigNumber(1) })
}
const perpetualOrder =
  (isLimit: boolean): Change =>
  (figure, user) => {
    // The market ends 50 above the figure, so that the figure can't come from the current price.
    // For a position at 311 the market stands at 311.5 when it opens and at 361.5 afterwards,
    // which leaves 311 as the entry price. For a limit order at 311 the market stands at 316.5
    // first, so the long order lies below it and stays open.
    const { perpetual } = exchange
    const [account, contract] = [perpetual.account(user), perpetual.contract('SOL-USDT')]
    account.isAccepted = true
    if (!isLimit) perpetual.closeAll(account)
    price(isLimit ? figure + 5 : figure)
    const wish = { volume: new BigNumber(10), price: isLimit ? new BigNumber(figure) : undefined }
    perpetual.open(account, contract, { ...wish, side: LONG, attached: [] })
    price(figure + 50)
  }
/**
 * Running savings are redeemed first, so that only the new amount is left running.
 */
const savings: Change = (figure, user) => {
  for (const { id } of exchange.earn.running(user)) exchange.earn.redeem(user, String(id))
  exchange.earn.transfer(user, 'USDT', String(figure), true)
  exchange.earn.purchase(user, '1', String(figure))
}
/**
 * The parameter hides the function of the same name: here it is just the figure.
 */
const alert: Change = (price, user) =>
  exchange.alerts.add(user, {
    isOpen: true,
    model: 2,
    type: 'FUTURE',
    rate: 'once',
    symbol: 'BTCUSDT',
    price,
  })
/**
 * An address has no amount, so its remark carries the figure.
 */
const address: Change = (figure, user) =>
  addAddress(user, { address: 'TQ5', remark: `No. ${figure}.0`, chain: 'TRC20', currency: 'USDT' })

const lists: [name: string, Kind, Visit, Change][] = [
  ['home markets', 'prices', visit('homeTab', 'Gainers'), price],
  ['margin markets', 'prices', visit('marketTab', 'Margin', 'Crypto'), price],
  ['spot markets', 'prices', visit('marketTab', 'Spot'), price],
  ['perpetual markets', 'prices', visit('marketTab', 'Perpetual'), price],
  ['margin positions', 'live', visit('productPage', 'Position', 'Position'), marginPosition],
  ['margin orders', 'live', visit('productPage', 'Position', 'Orders'), marginOrder],
  ['bets', 'live', visit('optionsPage', 'Position'), bet],
  ['spot orders', 'live', visit('spotPage', 'Position', 'Orders'), spotOrder],
  ['perpetual positions', 'live', visit('perpetualPage', 'Position', 'Position'), perpetualOrder(false)],
  ['perpetual orders', 'live', visit('perpetualPage', 'Position', 'Orders'), perpetualOrder(true)],
  ['spot assets', 'live', visit('assetsTab', 'Spot'), balance('spot')],
  ['margin assets', 'live', visit('assetsTab', 'Margin'), balance('margin')],
  ['perpetual assets', 'live', visit('assetsTab', 'Perpetual'), balance('perpetual')],
  ['savings', 'still', visit('assetsTab', 'Earn'), savings],
  ['savings history', 'still', visit('assetsEarnHistoryPage'), savings],
  ['spot history', 'still', visit('spotHistoryNew'), movement('deposit')],
  ['margin history', 'still', visit('marginHistoryNew'), movement('ownMargin')],
  [
    'perpetual history',
    'still',
    visit('perpetualHistoryNew'),
    (figure, user) => exchange.perpetual.account(user).noteCash('trade', figure),
  ],
  ['alerts', 'still', visit('alertPage'), alert],
  ['addresses', 'still', visit('addressPage'), address],
  ['spot book', 'prices', { ...visit('spotPage', 'Orders'), params: { chart: 'SOLUSDT_CC' } }, price],
  ['perpetual book', 'prices', { ...visit('perpetualPage', 'Orders'), params: { chart: 'SOL-USDT' } }, price],
]

/**
 * Stands in for the phone's own events, so that a test can send the app to the background and
 * bring it back.
 */
const appStateListeners = new Set<(state: AppStateStatus) => void>()
const setAppState = (state: AppStateStatus) => appStateListeners.forEach((listener) => void listener(state))

/** Advances the app and the market by the given seconds, and returns the text on screen. */
async function pass(seconds: number) {
  // Two steps a second, each with a slightly different price, so the market keeps moving although
  // the figure stays the same.
  for (let left = seconds * 2; left > 0; left -= 1) {
    exchange.market.setPrice('SOL', solPrice + left / 100)
    exchange.tick()
    await jest.advanceTimersByTimeAsync(500)
  }
  return (await jestDriver.look()).text
}

/**
 * Finds the figure only where a number begins: 311 matches in "311.72", but not in "1,311",
 * "0.311" or "3115".
 */
const written = (figure: number) => new RegExp(`(?<![\\d,.:-])${figure}\\b`)

/**
 * Gives the list up to twenty seconds of the app's time and stops as soon as the figure appears.
 * The stage is put before the text so that a failure names it.
 */
async function shows(when: string, figure: number) {
  let text = ''
  for (let second = 0; second < 20 && !written(figure).test(text); second += 1) text = await pass(1)
  expect(`${when}: ${text}`).toMatch(written(figure))
  return text
}

/** Signs a new user in over the open screen, as after a session that has ended. */
async function changeUser(prepare: (user: User) => unknown) {
  const user = exchange.users.create('Trade-2026')
  user.email = `user${user.id}@yavro.test`
  // The money has to be there before the change is made, since trades and savings draw on it and a
  // balance change replaces it.
  for (const account of [user.spot, user.margin, user.perpetual]) account.add('USDT', 50_000)
  prepare(user)
  // The login page goes over the open screen and is taken away again, so the list beneath has to
  // notice the new user by itself.
  navigator.navigate('loginPage')
  await pass(1)
  app.session.logout()
  await app.session.login({ account: user.email, password: 'Trade-2026' })
  navigator.goBack()
  return user
}

async function open(list: Visit) {
  tradeStores.hidePanel()
  await pass(1)
  // The clock is a fake one, so each look first advances it a little; otherwise nothing on screen
  // would move on.
  await makeVisit(
    { ...jestDriver, look: () => jest.advanceTimersByTimeAsync(100).then(jestDriver.look) },
    { ...list, skipsTabs: true },
  )
}

beforeAll(async () => {
  stopClock()
  app = await openApp({ isSignedIn: false })
  exchange = app.exchange
  // Has to be in place before the app is drawn, so that the screens' listeners land in the set.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    appStateListeners.add(listener)
    return { remove: () => void appStateListeners.delete(listener) }
  })
  drawApp()
})
afterAll(() => {
  screen.unmount()
  return app.end()
})

it.each(lists)(
  '%s: true after the background, a restart of the exchange and a change of user',
  async (_, kind, list, change) => {
    // Four different figures, so that an old one can't pass for a new one. They also differ from
    // the market prices that the perpetual changes leave behind, such as 361 and 372.
    const [first, second, third, others] = [311, 322, 333, 344]
    const user = await changeUser((user) => change(first, user))
    await open(list)
    await shows('at first', first)

    setAppState('background')
    await pass(1)
    // The books change while the app is in the background, and it stays there for eleven more
    // seconds before it returns.
    change(second, user)
    await pass(11)
    setAppState('active')
    await shows('after the background', second)

    // Requests fail and the sockets are both dropped and refused, so the next change can't reach
    // the app until the exchange is back.
    exchange.faults.refuse('/', { status: 502 })
    exchange.faults.areSocketsRefused = true
    for (const channel of [exchange.quotes, exchange.messages]) channel.dropSockets()
    await pass(1)
    // A still list loads when it gets the focus, which doesn't happen here. It is left unchanged
    // and must go on showing the second figure after the outage.
    if (kind !== 'still') change(third, user)
    for (let round = 0; round < 2; round += 1) await pass(3)
    exchange.faults.allow('/')
    exchange.faults.areSocketsRefused = false
    const last = kind === 'still' ? second : third
    await shows('after the restart', last)

    await changeUser((other) => change(others, other))
    // Signing in closes the trade panel.
    if (list.presses.includes('Position')) await open(list)
    const text = await shows('for another user', others)
    // The previous user's figure must be gone. Prices are public and belong to no user, so they
    // are left out.
    if (kind !== 'prices') expect(text).not.toMatch(written(last))
  },
)

it.each([
  ['margin', 'productPage', 'marketTab', { defTab: TAB_INDEX.PERPETUAL }, marginPosition],
  ['perpetual', 'perpetualPage', 'marketTab', { defTab: TAB_INDEX.SPOT }, perpetualOrder(false)],
  ['perpetual', 'perpetualPage', 'assetsTab', undefined, perpetualOrder(false)],
] as const)('%s positions from %s keep their prices over %s', async (_, from, over, params, change) => {
  // Starts well away from 366, so that this figure can only appear if the price gets through
  // later.
  price(300)
  await changeUser((user) => change(300, user))
  await open(visit(from, 'Position', 'Position'))
  navigator.navigate('homeTab')
  navigator.navigate(over, params)
  // The other page stays on top for a while before the price changes, so updates have to outlast
  // the switch.
  await pass(10)
  price(366)
  await pass(8)
  // Searched inside the trade card alone, because a market list on the page above may show the
  // same price.
  expect(within(screen.getByTestId('trade-card')).queryAllByText(written(366)).length).toBeGreaterThan(0)
})
