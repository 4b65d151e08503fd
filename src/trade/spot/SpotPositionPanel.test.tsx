/*
 * Tests the spot positions panel in one app that is opened for the whole suite, with an exchange
 * that can hold or refuse its answers. The tests share a user and depend on their order: the first
 * one signs in, and later ones use that session and its wallet. Stores are changed directly where
 * a test needs a certain state, and the results are read from the screen, the toasts, the route
 * and the exchange's own balances.
 */
import { productsOf } from '@exchange/market/products'
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import i18next from 'i18next'
import { apiPaths } from '@/core/net/apiPaths'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { Modal } from '../sheet/panels/Panel'
import { PositionPanel } from '../sheet/panels/PositionPanel'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SpotOrderHistoryDetail } from './SpotOrderHistoryDetail'
import { SpotPositionPanel } from './SpotPositionPanel'

const { funds, orders, history } = SheetPosition.SpotTabIndex
let app: OpenApp

/**
 * The async act also waits for the updates that the press sets off, so a test can look at the
 * screen right after it.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })))
const shows = (label: string, text: string | RegExp) => within(screen.getByLabelText(label)).getByText(text)

/**
 * Places the order on the exchange directly, past the app's own form, so the panel has to load it.
 * It takes whichever spot product comes first.
 */
function buyBitcoin(volume: number, price?: number) {
  const product = productsOf('spot')[0]!
  const limit = price ? new BigNumber(price) : undefined
  app.exchange.spot.place(app.user, { product, isBuy: true, volume: new BigNumber(volume), price: limit })
}

/**
 * Chooses the product and the tab before rendering, so the wanted list is there from the first
 * render, and then lets the answers land inside act.
 */
async function open(tab: number) {
  PositionPanel.setProduct(Modal.TYPE_SPOT)
  SheetPosition.setSpotTabIndex(tab)
  const page = renderScreen(<SpotPositionPanel />)
  await act(answered)
  return page
}

beforeAll(async () => {
  app = await openApp({ isSignedIn: false })
})
afterAll(() => app.end())

it('waits for the first balances, and follows later ones', async () => {
  // With the answer held back, the panel is rendered while the balances are still on their way.
  // Waiting for the request to arrive makes sure that it has really gone out.
  const held = app.exchange.faults.hold(apiPaths.wallet.assets)
  const signingIn = app.signIn()
  await held.arrived
  renderScreen(<SpotPositionPanel />)
  expect(screen.queryByText('No Funds')).toBeNull()
  await act(async () => {
    held.release()
    await signingIn
  })
  shows('XRP', '3,000.00000000')
  app.user.spot.add('ADA', '12.123456789')
  await act(async () => app.session.wallet?.update(true))
  // Cut, not rounded: 12.123456789 rounded to eight decimals would end in 79.
  shows('ADA', '12.12345678')
  shows('ADA', /^¥ [1-9]\d*\.\d\d$/)
})

it('does not say that a coin without a price is worth nothing', async () => {
  const wallet = app.session.wallet!
  const yuan = wallet.toFiat.find(({ code }) => code === wallet.fiat)!
  // Takes HBAR out of the rates and keeps the others, so its row has an amount of 100 but no fiat
  // value.
  const { HBAR, ...others } = yuan.rate
  app.user.spot.add('HBAR', 100)
  await act(async () => {
    yuan.updateRates(yuan.code, others)
    await wallet.update(true)
  })
  await open(funds)
  shows('HBAR', '¥ --')
})

it('filters the funds until the search is cleared', async () => {
  await open(funds)
  await press('Search')
  fireEvent.changeText(screen.getByLabelText('Search'), 'so')
  // The filter ignores case, so "so" finds SOL.
  expect([!!screen.queryByLabelText('SOL'), !!screen.queryByLabelText('BTC')]).toEqual([true, false])
  // USDT is set apart before the search runs, so even its own code finds nothing in the list.
  fireEvent.changeText(screen.getByLabelText('Search'), 'usdt')
  screen.getByText('No Funds')
  await press('Clear')
  screen.getByLabelText('BTC')
})

it('opens the pair of a coin, and says that USDT has none', async () => {
  const page = await open(funds)
  // USDT has a row only while the wallet flag is on, so the flag is set before that row is
  // pressed.
  act(() => SheetPosition.setWalletFlag(true))
  await press(/^USDT\//)
  expect([page.currentRoute()?.name, page.toasts()]).toEqual([
    'homeTab',
    [expect.stringMatching(/^No graph/)],
  ])
  await press(/^ETH\//)
  expect(page.currentRoute()).toMatchObject({ name: 'spotPage', params: { chart: 'ETHUSDT_CC', index: 0 } })
})

it('does not take a failed load for an empty list of orders', async () => {
  // Drops the orders loaded so far, so that the refused load leaves nothing to show. The load
  // after the press on the retry button goes through.
  app.launcher.spot.order.clear()
  app.exchange.faults.refuse(apiPaths.spot.position, undefined, 1)
  await open(orders)
  expect(screen.queryByText('No pending orders')).toBeNull()
  await press(i18next.t('kit.loadAgain'))
  await screen.findByText('No pending orders')
})

it('asks before it cancels, unless the user has switched that off', async () => {
  buyBitcoin(0.01, 50000)
  await open(orders)
  await press('Cancel Order')
  await press('Cancel')
  await act(answered)
  // 0.01 at a price of 50,000 freezes 500 USDT. The amount is still frozen, so dismissing the
  // question left the order open.
  expect(app.user.spot.frozen('USDT').toNumber()).toBe(500)

  await act(async () => {
    await app.session.user?.changeSettings(() => ({ spotConfirmClose: false }))
    await answered()
  })
  // The order left open above is now cancelled from its detail page, which has to close without
  // asking.
  await press('Details')
  await press('Cancel Order')
  await act(answered)
  expect([app.user.spot.frozen('USDT').toNumber(), !!screen.queryByText('Order ID')]).toEqual([0, false])
})

it('ends the loads of the history when it closes', async () => {
  app.exchange.faults.refuse(apiPaths.spot.history, { text: '{"code":500,"message":"Busy"}' })
  const page = await open(history)
  await act(async () => void fireEvent.press(screen.getByRole('tab', { name: /Funds/ })))
  // Counted after the history tab has been left. A load that went on would be refused again and
  // add a toast during the wait.
  const told = page.toasts().length
  await act(() => new Promise((resolve) => setTimeout(resolve, 1300)))
  // Comes before the check, so a failing expectation does not leave the history refused for the
  // tests below.
  app.exchange.faults.allow(apiPaths.spot.history)
  expect([told > 0, page.toasts().length]).toEqual([true, told])
})

// The coin received sets the digits: 0.00075 BTC is padded to eight, 1.23456789 USDT is cut to
// six, and GONE keeps whole units only, so 1.5 becomes 1. A missing charge shows dashes, not zero.
it.each([
  [{ buy: true, desCurrency: 'BTC', charge: '0.00075' }, 'Fee (比特币)', '0.00075000'],
  [{ buy: false, desCurrency: 'USDT', charge: '1.23456789' }, 'Fee (USDT)', '1.234567'],
  [{ buy: false, desCurrency: 'GONE', charge: '1.5' }, 'Fee (GONE)', '1'],
  [{ buy: true, desCurrency: 'BTC', charge: undefined }, 'Fee (比特币)', '--'],
])('cuts the fee of %j to the digits of the coin received', async (fields, label, fee) => {
  await open(history)
  // Borrows a loaded record and replaces only the fields under test, so the history must hold at
  // least one order.
  const order = { ...app.launcher.spot.history.data[0]!, configName: '比特币', ...fields }
  screen.rerender(<SpotOrderHistoryDetail order={order} onClose={() => {}} />)
  shows(label, fee)
})

it("calls the quote coin by its own name, also in a pair of USDT's", async () => {
  await open(history)
  const pair = { buy: true, srcCurrency: 'EUR', desCurrency: 'USDT', configName: 'USDT' }
  const figures = { price: '0.86', volume: '50', amount: '43.25' }
  const order = { ...app.launcher.spot.history.data[0]!, ...pair, ...figures }
  screen.rerender(<SpotOrderHistoryDetail order={order} onClose={() => {}} />)
  shows('Order price (EUR)', '0.86')
  shows('Order amount (USDT)', '50')
  // 0.86 times 50 would be 43, so 43.2500 shows that the value comes from the amount field and is
  // not recalculated.
  shows('Order value (EUR)', '43.2500')
})
