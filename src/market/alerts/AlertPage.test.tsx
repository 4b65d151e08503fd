/*
 * Drives the alert page through its buttons and fields and checks both what the screen shows and
 * what the test exchange has kept. One app is opened for all tests and only the alerts are cleared
 * between them, so products and session carry over. Faults on the alert paths refuse or hold an
 * answer, which lets a test look at the page while a request is failing or still pending.
 */
import type { AlertRequest } from '@exchange/desks/AlertDesk'
import { productByCode, products } from '@exchange/market/products'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered, passes } from '@/testing/soon'
import { Panel } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { AlertPage } from './AlertPage'
import { alertPrice } from './create/alertPrice'
import { getAlert } from './getAlert'

jest.setTimeout(60_000)

let app: OpenApp
// The copy of the BTC product priced in USD gives two pairs with the same base coin, which the
// test on telling pairs apart needs. With margin switched on, margin has tab 0 and spot has tab 1.
beforeAll(async () => {
  const bitcoin = productByCode.get('BTCUSDT_CC')!
  products.push({ ...bitcoin, code: 'BTCUSD_CC', contractCode: 'BTCUSD_CC', currency: 'USD' })
  app = await openApp()
  RemoteConfig.setMarginEnable(true)
})
afterAll(() => app.end())
// Counts and lists in each test start from no alerts, whatever the test before it created.
beforeEach(() => app.exchange.alerts.remove(app.user, () => true))

const path = '/api/user/quote/alert/setting'
const kept = () => app.exchange.alerts.list(app.user)
/**
 * Puts an alert straight into the exchange without the page. Fields in the wish override the
 * defaults, and the time lets a test fix the order of the alerts.
 */
const keep = (wish: Partial<AlertRequest>, time?: number) =>
  app.exchange.alerts.add(
    app.user,
    { isOpen: true, model: 1, type: 'SPOT', rate: 'once', price: 99000, symbol: 'BTCUSDT_CC', ...wish },
    time,
  )
/**
 * Takes the last match because names repeat: while the form is open, "Create Alert" is both the
 * page's button and the form's submit, and the form is rendered later.
 */
const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1)!
const press = (name: string | RegExp) => fireEvent.press(button(name))
const priceField = () => screen.queryByLabelText('Price (USDT)')

async function open(tab = 1) {
  const page = renderScreen(<AlertPage {...routeProps('alertPage', { tab })} />, { route: 'alertPage' })
  await answered()
  Storage.setIsPageChange(false)
  Storage.setSocketMessageSkipCountNumber(0)
  return page
}

/**
 * Goes through the picker to a filled form without sending it. The space in the pattern keeps BTC
 * from matching the row that starts with BTC/USD.
 */
function startAlert(coin: string, price: string) {
  press('Create Alert')
  press(new RegExp(`^${coin} `))
  fireEvent.changeText(priceField()!, price)
}

it.each([
  ['1.2.3', '1.23'],
  ['12,5', '12.5'],
  ['-7', '-7'],
  ['0,', '0.'],
  ['abc', ''],
])('keeps of the typed price %s: %s', (typed, price) => expect(alertPrice(typed)).toBe(price))

it('does not take lost alerts for none', async () => {
  keep({})
  // The refusal has to be set before the page opens, so that the list it asks for fails.
  app.exchange.faults.refuse(`${path}/list`)
  await app.signIn()
  await open()
  await act(answered)
  expect(screen.queryByText('No Alerts')).toBeNull()
  app.exchange.faults.allow(`${path}/list`)
  press('Try again')
  await screen.findByText(/99,000/)
})

it('makes one alert of a double tap, and its late answer leaves the next form alone', async () => {
  await open()
  startAlert('ETH', '9000')
  // While the first answer is held, the sheet can close and a second form can be filled in.
  // Releasing it then shows whether a late answer disturbs the new form.
  const held = app.exchange.faults.hold(`${path}/add`)
  const submit = button('Create Alert')
  // Inside one act there is no render between the two presses, so the second still sees the old
  // state. Only a ref can stop it.
  act(() => {
    fireEvent.press(submit)
    fireEvent.press(submit)
  })
  await held.arrived
  await passes(() => expect(priceField()).toBeNull())
  // Closing the sheet has released the chart that choosing ETH had set.
  expect(SpotPanel.chart).toBeNull()
  startAlert('SOL', '500')
  held.release()
  await answered()
  press('Create Alert')
  await answered()
  expect(kept()).toMatchObject([
    { type: 'SPOT', symbol: 'ETHUSDT_CC', price: 9000, model: 1, rate: 'once', isOpen: true },
    { symbol: 'SOLUSDT_CC', price: 500 },
  ])
})

it('shows the price of the chosen coin, whatever the order form is on, and asks for a level', async () => {
  Panel.unlock()
  // The order form stays on BTC while the alert is for SOL, so a header that read the order form's
  // product would show the wrong price.
  SpotPanel.setPanel('BTCUSDT_CC')
  const page = await open()
  startAlert('SOL', '')
  const sol = app.exchange.market.instrument('SOLUSDT_CC')!
  await passes(() => {
    app.exchange.quotes.publish([sol], Date.now())
    expect(screen.getByTestId('alert-price')).toHaveTextContent(sol.price)
  })
  press('Create Alert')
  expect(page.toasts()).toEqual(['Please enter price'])
})

it('tells the pairs of a coin apart', async () => {
  keep({ symbol: 'BTCUSD_CC' })
  await open()
  screen.getByLabelText('BTC/USD')
  press('Create Alert')
  press(/^BTC\/USD /)
  screen.getByLabelText('Price (USD)')
  screen.getByText('BTC/USD')
})

it('switches an alert from what it shows, also after a change elsewhere and after a failure', async () => {
  const alert = keep({})
  const page = await open()
  const toggle = async () => {
    fireEvent.press(screen.getByRole('switch'))
    await answered()
  }
  // This is the exchange's own object, so changing it stands for a change made elsewhere. The page
  // learns of it only through the reload that follows.
  alert.isOpen = false
  getAlert()
  await answered()
  expect(screen.getByRole('switch')).not.toBeChecked()

  // After a refused update the switch must fall back to off. If it stayed on, the next press would
  // ask for off instead of on.
  app.exchange.faults.refuse(`${path}/update`)
  await toggle()
  expect(page.toasts()).toHaveLength(1)
  expect(screen.getByRole('switch')).not.toBeChecked()
  app.exchange.faults.allow(`${path}/update`)
  await toggle()
  expect(alert.isOpen).toBe(true)
  expect(screen.getByRole('switch')).toBeChecked()
})

it('lists the newest first by product, and deletes all of one kind only', async () => {
  // BTC holds the newest alert, at 300, so its group comes first with 3 and then 1. ETH follows
  // with 2, although 200 is newer than the 100 of price 1.
  keep({ price: 1 }, 100)
  keep({ price: 2, symbol: 'ETHUSDT_CC' }, 200)
  keep({ price: 3 }, 300)
  keep({ type: 'PERPETUAL', symbol: 'BTC-USDT' })
  await open()
  // The label ends with the price, so its last character is the whole level as long as the prices
  // have one digit.
  const levels = screen.getAllByRole('switch').map(({ props }) => props.accessibilityLabel.at(-1))
  expect(levels).toEqual(['3', '1', '2'])
  press('Delete All')
  press('Delete')
  await answered()
  expect(kept()).toMatchObject([{ type: 'PERPETUAL' }])
  expect(screen.queryByRole('switch')).toBeNull()
})

it('opens on the first tab for an index that has none, and counts all kinds for the limit', async () => {
  // All twenty alerts are for spot while the page opens on margin, so a limit counted per tab
  // would let the picker open.
  for (let count = 0; count < 20; count += 1) keep({})
  const page = await open(-1)
  expect(Storage.getAlertTab()).toBe('margin')
  press('Create Alert')
  expect(page.toasts()).toEqual([expect.stringContaining('maximum of 20')])
  expect(screen.queryByPlaceholderText('Search Coin')).toBeNull()
})

it.each([
  ['a guest', () => app.session.logout()],
  ['an expired session', () => Store.setLogin(false)],
])('leads %s to the login, and does not just close the form', async (_, end) => {
  // Each case ends the session, so the next one has to sign in again before it has one to end.
  await app.signIn()
  act(end)
  await answered()
  const page = await open()
  press('Create Alert')
  // A guest has no list of coins with their full names.
  press(/^ETH/)
  fireEvent.changeText(priceField()!, '9000')
  press('Create Alert')
  expect(page.currentRoute()?.name).toBe('loginPage')
})
