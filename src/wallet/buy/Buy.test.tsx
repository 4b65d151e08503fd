/*
 * Tests the purchase form and the choice of a provider against the simulated exchange. They cover
 * which price is shown, when the button is live, which sheet ChipPay opens first, and what exactly
 * is ordered. Spies on the payment object record the orders, while faults delay, refuse or replace
 * answers to force the awkward sequences. The app is started anew before each test and ended after
 * it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Payment } from '@/account/Payment'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import type { ParamsOf } from '@/navigation/route/routeNames'
import { openBrowser } from '@/platform/browser'
import { button, field, pick, press, reconnect, settled, shows, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { stopClock } from '@/testing/soon'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { Buy } from './Buy'
import { PaymentMethod } from './PaymentMethod'

// Jest lifts this call above the imports, so the purchase code gets the fake browser, and a test
// can tell whether a payment page would have opened.
jest.mock('@/platform/browser', () => ({ openBrowser: jest.fn(async () => {}) }))

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

/**
 * Anchored at both ends so that it matches the exact title of the button and no longer text that
 * contains it.
 */
const buy = /^Buy USDT$/

/**
 * Opens the form for USDT unless the parameters name another coin, and returns once the first
 * loads have settled, so a test can press the button at once.
 */
async function open(params: ParamsOf<'buyPage'> = {}) {
  const page = renderScreen(<Buy {...routeProps('buyPage', { coin: 'USDT', ...params })} />, {
    route: 'buyPage',
  })
  await settled()
  return page
}

it('has no price and no live button for a fiat that nobody sells for', async () => {
  await open({ fait: 'EUR' })
  expect([shows('0.92 EUR/USDT'), field('By Amount').props.value]).toEqual([true, '100.00'])
  pick(/^Currency/, 'JPY')
  // Checked before settling as well as after, because the EUR offers must stop counting at the
  // moment JPY is picked, not when its empty answer arrives.
  expect(button(buy)).toBeDisabled()
  await settled()
  expect(shows(/\/USDT/)).toBe(false)
  expect(button(buy)).toBeDisabled()
})

it.each([
  ['currencies', '/recharge/supports', 'USD'],
  ['providers', '/recharge/payments', 'EUR'],
])('asks for the %s until they have come, and says that it waits', async (_, path, fait) => {
  app.exchange.faults.refuse(path, { status: 500 }, 1)
  // The fault is set before this new login, so what the session loads on logging in can meet it
  // too.
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  await open(fait === 'USD' ? {} : { fait })
  expect([shows('Select payment method'), shows('Try again')]).toEqual([true, true])
  expect(button(buy)).toBeDisabled()
  await reconnect()
  expect([shows('Try again'), shows(new RegExp(`${fait}/USDT`))]).toEqual([false, true])
  expect(button(buy)).toBeEnabled()
})

it('drops the late answer for an earlier fiat', async () => {
  await open()
  const held = app.exchange.faults.hold('/recharge/payments')
  pick(/^Currency/, 'EUR')
  await act(() => held.arrived)
  pick(/^Currency/, 'USD')
  // The USD price has to be on screen before the held EUR answer is released; only then is that
  // answer a late one.
  await screen.findByText('1.01 USD/USDT')
  held.release()
  await settled()
  expect(shows('1.01 USD/USDT')).toBe(true)
})

it.each([
  ['keeps the provider that the route names', 'banxa-instant', [true, false]],
  ['offers the best one when that has closed', 'closed', [false, true]],
])('%s, with one load', async (_, method, shown) => {
  // The spy is in place before the page opens, so the first load counts. A closed provider must
  // fall back to the best offer without a second load.
  const load = jest.spyOn(app.session.payment!, 'loadConfig')
  await open({ fait: 'USD', method })
  expect([shows('Banxa Instant'), shows('Best rate'), load.mock.calls.length]).toEqual([...shown, 1])
})

it('orders a quantity with the fiat amount that the hint shows, once', async () => {
  const order = jest.spyOn(app.session.payment!, 'banxaBuy')
  await open()
  press('By Amount')
  type('By Quantity', '1,200.567')
  // The third decimal is cut off, not rounded: 1,200.567 becomes 1,200.56. At 1.01 USD that makes
  // 1212.5656, which is cut to 1212.56, and the order must carry the same figure as the hint.
  expect([field('By Quantity').props.value, shows('≈ 1212.56 USD')]).toEqual(['1,200.56', true])
  press(buy)
  // Pressed again without waiting, while the first order is still being sent; the single recorded
  // call shows that this press was ignored.
  press(buy)
  await settled()
  expect(order.mock.calls).toMatchObject([[{ money: '1212.56', currency: 'USDT', srcCurrency: 'USD' }]])
})

it('ignores the second tap of a double tap also after the answer, and keeps the amount', async () => {
  const order = jest.spyOn(app.session.payment!, 'banxaBuy')
  await open()
  // The clock is stopped so that the gap between the taps is exact and doesn't depend on the speed
  // of the test.
  const clock = stopClock()
  try {
    app.exchange.faults.loseAnswer('/rechargeBanxa')
    for (const times of [1, 2]) {
      press(buy)
      await settled()
      // In each round the tap 150 ms after the lost answer must not order. The further 500 ms let
      // the block run out, so the first tap of the second round orders again and the count goes
      // from 1 to 2.
      act(() => clock.advanceTimersByTime(150))
      press(buy)
      await settled()
      expect(order).toHaveBeenCalledTimes(times)
      await act(() => clock.advanceTimersByTimeAsync(500))
    }
    expect(field('By Amount').props.value).toBe('100.00')
  } finally {
    // In a finally block, so that a failed expectation doesn't leave the stopped clock to the
    // tests that follow.
    clock.useRealTimers()
  }
})

it.each(['for the home page', 'for another coin'])(
  'opens no payment page for a user who has left %s',
  async (target) => {
    const page = await open()
    // Forgets calls from earlier tests, since the fake browser is shared by the whole module.
    jest.mocked(openBrowser).mockClear()
    const held = app.exchange.faults.hold('/rechargeBanxa')
    press(buy)
    await act(() => held.arrived)
    // Two ways to leave: another route covers or replaces the form, or the same route gets another
    // coin, which changes the form's key and mounts a new one. The order is already with the
    // server in both, and its answer must not open the browser.
    if (target === 'for the home page') act(() => navigator.navigate('homeTab'))
    else page.rerender(<Buy {...routeProps('buyPage', { coin: 'ETH' })} />)
    held.release()
    await settled()
    expect(openBrowser).not.toHaveBeenCalled()
  },
)

it.each([
  ['', { kyc3Status: 1 }, 'Trading requirement'],
  ['11987654321', { kyc3Status: 2 }, 'Trading requirement'],
  ['11987654321', { kyc3Status: 0, currentLevel: 1 }, 'Enter Full Name'],
])('with the phone "%s" and the identity %j ChipPay first shows "%s"', async (phone, kyc, title) => {
  Object.assign(app.user, { phone, kyc })
  const order = jest.spyOn(app.session.payment!, 'pushChippayPayment')
  await open({ fait: 'CNY' })
  press(buy)
  // Checked without waiting after the press: the sheet comes at once, and no order may have been
  // sent before it is completed.
  expect([shows(title), order.mock.calls]).toEqual([true, []])
})

it('waits for the identity check before it says what ChipPay still asks for', async () => {
  Object.assign(app.user, { phone: '11987654321', kyc: { kyc3Status: 1 } })
  // The spy sits on the prototype because the login below may create a new payment object, which a
  // spy on the present one would miss.
  const order = jest.spyOn(Payment.prototype, 'pushChippayPayment')
  app.exchange.faults.refuse('/lastKyc')
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  await open({ fait: 'CNY' })
  // With the identity unknown, the form must neither order nor claim that something is lacking.
  // Once it is known, this user has a phone and a status that needs no sheet, so one press orders
  // directly.
  expect([shows('Trading requirement'), shows('Try again')]).toEqual([true, true])
  expect(button(buy)).toBeDisabled()
  app.exchange.faults.allow('/lastKyc')
  await reconnect()
  press(buy)
  await settled()
  expect([shows('Trading requirement'), order.mock.calls.length]).toEqual([false, 1])
})

it('reads the identity again on a return to the app, and sends the name while it is under review', async () => {
  app.user.kyc = { kyc3Status: 2 }
  const order = jest.spyOn(app.session.payment!, 'pushChippayPayment')
  await open({ fait: 'CNY' })
  expect(shows('7.17 CNY/USDT')).toBe(true)
  // The identity changes on the exchange alone; the app learns of it through the change from
  // background to active below.
  app.user.kyc = { kyc3Status: 0, currentLevel: 1 }
  act(() => Store.setAppState('background'))
  act(() => Store.setAppState('active'))
  await settled()
  press(buy)
  expect(button('Confirm')).toBeDisabled()
  type('Full Name', 'Ana Lima')
  press('Confirm')
  await settled()
  expect(order.mock.calls).toEqual([
    [{ type: '1', srcCurrency: 'CNY', currency: 'USDT', money: 100, realname: 'Ana Lima' }],
  ])
})

it('closes the name sheet when a new price or service fee changes what is bought, which the sheet covers', async () => {
  app.user.kyc = { kyc3Status: 0, currentLevel: 1 }
  const order = jest.spyOn(app.session.payment!, 'pushChippayPayment')
  await open({ fait: 'CNY' })
  press('By Amount')
  type('By Quantity', '200')
  // The navigation is swallowed once, so the form stays in front and the test can take the
  // callback from the parameters and choose a provider itself.
  const navigate = jest.spyOn(navigator, 'navigate').mockImplementationOnce(() => {})
  press(/^Bank transfer/)
  const { onSelectCode } = navigate.mock.lastCall![1] as NonNullable<ParamsOf<'PaymentMethod'>>
  const rate = '{"code":200,"buyPrice":9,"sellPrice":8}'
  app.exchange.faults.refuse('otc365ExchangeRate', { text: rate })
  act(() => onSelectCode!('1'))
  // The new rate isn't there yet, so the hint still shows 200 × 7.17 = 1434.00. The name sheet is
  // opened on that figure, and the answer then makes it 200 × 9 = 1800.00, which must close the
  // sheet.
  expect(shows('≈ 1434.00 CNY')).toBe(true)
  press(buy)
  type('Full Name', 'Ana Lima')
  await settled()
  expect([shows('Enter Full Name'), shows('≈ 1800.00 CNY')]).toEqual([false, true])

  press(buy)
  type('Full Name', 'Ana Lima')
  // The same provider code with a fee of 0.05, shown as 5%. The price doesn't change this time, so
  // the fee alone has to close the sheet.
  const dearer = { code: '1', serve: 'OTC365', rate: 0.05, quotaMin: 100, quotaMax: 50000 }
  app.exchange.faults.refuse('recharge/payments', { text: JSON.stringify({ code: 200, data: [dearer] }) })
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  await settled()
  expect([shows('Enter Full Name'), shows(/: 5%$/)]).toEqual([false, true])

  press(buy)
  type('Full Name', 'Ana Lima')
  press('Confirm')
  await settled()
  // One order in total: the two sheets that closed by themselves sent nothing, and the last one
  // sends the amount at the new price.
  expect(order.mock.calls).toMatchObject([[{ money: '1800.00', realname: 'Ana Lima' }]])
})

it('asks for the price again when the app comes back, and keeps what is being typed', async () => {
  await open({ fait: 'CNY' })
  press('By Amount')
  type('By Quantity', '20')
  expect(shows('≈ 143.40 CNY')).toBe(true)
  const rate = '{"code":200,"buyPrice":9,"sellPrice":8}'
  app.exchange.faults.refuse('otc365ExchangeRate', { text: rate })
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  await settled()
  // The typed quantity stays at 20 while its cost moves from 20 × 7.17 = 143.40 to 20 × 9 =
  // 180.00.
  expect([field('By Quantity').props.value, shows('≈ 180.00 CNY')]).toEqual(['20', true])
})

it('offers to try again when the providers could not be loaded', async () => {
  app.exchange.faults.refuse('/recharge/payments', { status: 500 }, 1)
  const params = { coin: 'USDT', fait: 'EUR' }
  renderScreen(<PaymentMethod {...routeProps('PaymentMethod', params)} />, { route: 'PaymentMethod' })
  await settled()
  press('Try again')
  await settled()
  expect(screen.getAllByRole('radio').length).toBeGreaterThan(0)
})

it('lists the providers by price, ChipPay’s own for its first, and opens the purchase after a link', async () => {
  // The offers come as 1, 2 and 7.1. The card offer isn't listed for CNY, and the first ChipPay
  // offer shows 7.17 in place of its own price, so "second" at 7.1 moves to the top.
  const offer = (code: string, price: number, serve = 'OTC365') => ({ code, name: code, price, serve })
  const data = [offer('first', 1), offer('card', 2, 'BANXA'), offer('second', 7.1)]
  app.exchange.faults.refuse('/recharge/payments', { text: JSON.stringify({ code: 200, data }) })
  const params = { coin: 'USDT', fait: 'CNY', code: 'first' }
  const page = renderScreen(<PaymentMethod {...routeProps('PaymentMethod', params)} />, {
    route: 'PaymentMethod',
  })
  await settled()
  const rows = screen.getAllByRole('radio')
  expect(rows).toHaveLength(2)
  expect(rows[0]).toHaveTextContent('second7.1 CNY/USDT')
  expect(rows[1]).toHaveTextContent('first7.17 CNY/USDT')
  fireEvent.press(rows[0]!)
  press('Confirm')
  expect(page.currentRoute()).toMatchObject({ name: 'buyPage', params: { fait: 'CNY', method: 'second' } })
})
