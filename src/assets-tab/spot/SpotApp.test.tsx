/*
 * Runs the spot wallet screen against a test exchange whose balances, prices and refusals the
 * tests change as they go. One app serves the whole file, so a later test meets the balances and
 * prices that earlier ones left. Expected totals are therefore computed from the exchange's
 * current data and not written down as numbers. The tests of a failed first load set the refusal,
 * sign in again to get a fresh wallet, and only then draw the screen.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { networkStatus } from '@/core/net/networkStatus'
import { figure } from '@/core/numbers/figure'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { AccountStore, SORT_TYPES } from '../AccountStore'
import { SpotApp } from './SpotApp'

let app: OpenApp
beforeAll(async () => {
  app = await openApp({
    page: 'assetsTab',
    // Makes HBAR a coin that is held but has no price: the wrapped rates leave it out, while 5000
    // of it go to the first user. The bind keeps the content object as this when the saved
    // original is called.
    prepare({ content, users }) {
      const rates = content.rates.bind(content)
      content.rates = (des) => {
        const { HBAR: _unpriced, ...priced } = rates(des)
        return priced
      }
      users.all[0]!.spot.add('HBAR', 5000)
    },
  })
})
afterAll(() => app.end())
// The sort type lives in a shared store and outlasts the screen, so without this reset one test's
// order would carry over into the next.
afterEach(() => {
  jest.useRealTimers()
  act(() => AccountStore.setSortType(SORT_TYPES.NONE))
})

const wallet = () => app.session.wallet!
/**
 * Reads the codes off the star labels in screen order. The prefix has nine characters with its
 * space, so "Favorite ETH" becomes "ETH".
 */
const shownCoins = () =>
  screen
    .queryAllByRole('checkbox', { name: /^Favorite / })
    .map(({ props }) => props.accessibilityLabel.slice(9))
/**
 * Relies on cells and stars having the same order. A coin that is not listed gives index -1 and
 * therefore no cell to search in.
 */
const row = (coin: string) => within(screen.getAllByTestId('asset-cell')[shownCoins().indexOf(coin)]!)
/**
 * Works out the expected total without the wallet's own sums: free plus frozen amount, times the
 * price in the given coin, with 0 for a missing price.
 */
const total = (des = 'USDT', digits = 4) => {
  const prices = app.exchange.content.rates(des)
  const { spot } = app.user
  const worth = spot.codes.map((code) =>
    spot
      .free(code)
      .plus(spot.frozen(code))
      .times(prices[code] ?? 0),
  )
  return figure(
    worth.reduce((sum, each) => sum.plus(each)),
    { digits },
  )
}

/** Everything that the wallet knows is new. */
async function signInAgain() {
  await act(async () => app.session.logout())
  await act(app.signIn)
}

async function open() {
  const page = renderScreen(<SpotApp />, { route: 'assetsTab' })
  await screen.findAllByTestId('asset-cell')
  await act(answered)
  return page
}

it('counts nothing for a coin without a price, and orders the coins by their value', async () => {
  await open()
  expect(screen.getByText(total())).toBeVisible()
  const { BTC = 0 } = app.exchange.content.rates('USDT')
  // The user holds 0.5 BTC, so the share in percent is 100 × 0.5 × price / total, hence the 50.
  // Only the first comma is removed, which is enough for a total below one million.
  const btcShare = (50 * BTC) / Number(total().replace(',', ''))
  expect(screen.getByText(`${btcShare.toFixed(2)}%`)).toBeVisible()
  expect(shownCoins().slice(0, 5)).toEqual(['BTC', 'USDT', 'ETH', 'SOL', 'XRP'])
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'hbar')
  expect(row('HBAR').getByText('-- CNY')).toBeVisible()
})

it('follows every balance and every price, not only that of USDT', async () => {
  await open()
  app.user.spot.take('ETH', 1)
  // A waiting order holds them; they are still the user's.
  app.user.spot.freeze('ETH', 3)
  await act(() => wallet().update(true))
  expect(row('ETH').getByText('3.00000000')).toBeVisible()
  expect(screen.getByText(total())).toBeVisible()

  const { market, quotes } = app.exchange
  const btc = market.instrument('BTCUSDT_CC')!
  btc.moveTo(90000, Date.now())
  // Publishing sits inside the retried callback, so each attempt sends the price again until the
  // total matches.
  await waitFor(
    () => {
      // The first frames on a new page are dropped.
      quotes.publish([btc], Date.now())
      expect(screen.getByText(total())).toBeVisible()
    },
    { timeout: 8000 },
  )
  // Half a BTC at the new price of 90000 is 45000 USDT, which the wallet's rate turns into yuan.
  const inYuan = figure(wallet().chippayFiatRate.cnyusdt * 45000, { digits: 2, round: 'ROUND' })
  expect(row('BTC').getByText(`${inYuan} CNY`)).toBeVisible()
})

it('sorts by amount, keeps that order through a change of balance, and returns to sorting by value', async () => {
  await open()
  const sort = () => fireEvent.press(screen.getByLabelText('Sort'))
  // The first press orders by balance. The second holds the order on screen, so 100 more ETH move
  // nothing, and the third orders by value again and brings ETH to the top.
  const byAmount = ['USDT', 'HBAR', 'XRP', 'SOL', 'ETH', 'BTC']
  sort()
  expect(shownCoins().slice(0, 6)).toEqual(byAmount)
  sort()
  app.user.spot.add('ETH', 100)
  await act(() => wallet().update(true))
  expect(shownCoins().slice(0, 6)).toEqual(byAmount)
  sort()
  expect(shownCoins()[0]).toBe('ETH')
})

it('filters by text and by favourites', async () => {
  await open()
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'eth')
  expect(shownCoins()).toEqual(['ETH'])
  fireEvent.press(screen.getByLabelText('Favorite ETH'))
  fireEvent.changeText(screen.getByPlaceholderText('Search'), '')
  fireEvent.press(screen.getByLabelText('Favorites only'))
  await waitFor(() => expect(shownCoins()).toEqual(['ETH']))
})

it('opens the chart of a coin that has a pair, and says so of one that has none', async () => {
  const page = await open()
  fireEvent.press(screen.getByLabelText('USDT chart'))
  expect(page.toasts()).toEqual(['No graph data is currently accessible for this product'])
  fireEvent.press(screen.getByLabelText('BTC chart'))
  expect(page.currentRoute()).toMatchObject({ name: 'spotPage', params: { index: 0, chart: 'BTCUSDT_CC' } })
})

it('shows no zeros for balances that could not be loaded, and asks again', async () => {
  // The refusal must come before the new sign-in; otherwise the wallet would already hold balances
  // and there would be nothing to retry.
  app.exchange.faults.refuse('asset/list')
  await signInAgain()
  renderScreen(<SpotApp />, { route: 'assetsTab' })
  const retry = await screen.findByText('Try again')
  expect(screen.queryByText('0.0000')).toBeNull()
  app.exchange.faults.allow('asset/list')
  fireEvent.press(retry)
  expect(await screen.findByText(total())).toBeVisible()
})

it('has neither a total nor shares before the prices have come, but every amount', async () => {
  app.exchange.faults.refuse('currency/rates')
  await signInAgain()
  await open()
  expect(row('BTC').getByText('0.50000000')).toBeVisible()
  expect([screen.getAllByText('--').length, screen.queryByText(/^[\d.]+%$/)]).toEqual([4, null])
  app.exchange.faults.allow('currency/rates')
  // Losing and regaining the connection stands in for a retry button here: the total has to appear
  // without a press.
  act(() => networkStatus.setIsConnect(false))
  act(() => networkStatus.setIsConnect(true))
  expect(await screen.findByText(total())).toBeVisible()
})

it("tells the wallet's own total in an old valuation coin", async () => {
  await open()
  act(() => wallet().updateCrypto('BTC'))
  await act(answered)
  expect(screen.getByText('Total Balance (BTC)')).toBeVisible()
  expect(screen.getByText(total('BTC', 8))).toBeVisible()
})
