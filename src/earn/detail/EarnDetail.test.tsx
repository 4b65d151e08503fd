/*
 * Tests the subscription page against a simulated exchange that the app logs in to. The tests set
 * the product's terms, open the page, fill in the form and compare what the exchange then holds
 * with what the page says. A second offer after opening changes the terms behind the user's back.
 * Requests run asynchronously, so answered() stands between a press and the check of its result.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { press, reconnect, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import type { EarnProduct } from '../EarnProduct'
import { EarnDetail } from './EarnDetail'

let app: Awaited<ReturnType<typeof startApp>>
/**
 * Looked up at each call, because every test starts an exchange of its own.
 */
const user = () => app.exchange.users.all[0]!
beforeEach(async () => {
  app = await startApp()
  // Comes before the login, so that the balance is there when the app first asks. Later tests
  // build on the 250: Max is measured against it, and an order of 300 exceeds it.
  app.exchange.earn.transfer(user(), 'XRP', '250', true)
  await app.session.login(trader)
  await answered()
})
afterEach(() => endApp(app))

/**
 * Makes the product list answer with product 7 under changed terms, and returns that record. It
 * works on a copy, so fields from an earlier offer are gone unless they are given again.
 */
function offer(fields: Partial<EarnProduct>) {
  const product = { ...app.exchange.earn.product('7'), ...fields }
  const text = JSON.stringify({ code: 200, productList: [product] })
  app.exchange.faults.refuse('product/viewList', { text })
  return product
}

const show = (product: EarnProduct) =>
  renderScreen(<EarnDetail {...routeProps('earnDetail', { product })} />, { route: 'earnDetail' })
/**
 * The page and the list request get the same record, so the terms agree until a test offers
 * others.
 */
async function open(fields: Partial<EarnProduct> = {}) {
  const page = show(offer(fields))
  await answered()
  return page
}
/**
 * Hidden elements count too, because one test reads the field while another screen covers it.
 */
const field = () => screen.getByLabelText('Amount', { includeHiddenElements: true })
const button = () => screen.getByRole('button', { name: 'Subscribe' })
const subscribed = () => app.exchange.earn.held(user(), 7)
/**
 * Presses the checkbox once, so it expects a form that isn't ticked yet.
 */
function subscribe(amount: string) {
  type('Amount', amount)
  fireEvent.press(screen.getByRole('checkbox'))
  fireEvent.press(button())
}

it('reads the first number of what is typed, up to the maximum', async () => {
  await open({ orderMaxEarnAmount: 1000 })
  // The entries are typed into one field in this order: abc contains no number and leaves the 1.0
  // from the step before. 1,000 ends at the comma and gives 1, and 5000.5 is cut to the maximum.
  const typed = { '1.': '1.', '1.0': '1.0', abc: '1.0', '-5': '5', '1,000': '1', '5000.5': '1000', '': '' }
  for (const [text, shown] of Object.entries(typed)) {
    fireEvent.changeText(field(), text)
    expect(field().props.value).toBe(shown)
  }
})

// Max takes the smaller of balance and maximum: 250 against 1000 gives 250, against 100 it gives
// 100. A maximum of 0 leaves the field empty instead of writing a 0.
it.each([
  [1000, '250'],
  [100, '100'],
  [0, ''],
])('with a maximum of %i and a balance of 250, Max gives "%s"', async (orderMaxEarnAmount, amount) => {
  await open({ orderMaxEarnAmount })
  fireEvent.press(screen.getByText('Max'))
  expect(field().props.value).toBe(amount)
})

it('subscribes only with the tick, once for two presses, and goes back', async () => {
  const page = await open()
  expect(button()).toBeDisabled()
  subscribe('100.')
  // This press comes before any answer. If it counted as an order of its own, 200 would be held.
  fireEvent.press(button())
  await answered()
  expect([subscribed(), page.toasts(), page.currentRoute()?.name]).toEqual([
    100,
    ['Purchase successful'],
    'homeTab',
  ])
})

it('shows the rate of today to whoever comes back, and keeps the amount', async () => {
  await open({ apr: 0.06 })
  fireEvent.changeText(field(), '100')
  screen.getByText(/^6(\.0+)?%$/)
  fireEvent.press(screen.getByRole('checkbox'))
  // Has to be in place before the app becomes active again, since that is when the page asks for
  // the terms.
  offer({ apr: 0.03 })
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  // Nobody may subscribe to the old one meanwhile.
  expect(button()).toBeDisabled()
  await answered()
  screen.getByText(/^3(\.0+)?%$/)
  expect(button()).toBeEnabled()
  expect(field().props.value).toBe('100')
})

it('subscribes only to the terms that were read', async () => {
  const page = await open({ apr: 0.06 })
  // The page still shows 6% while the exchange already answers 3%, so the first press buys nothing
  // and brings the new rate onto the page.
  offer({ apr: 0.03 })
  subscribe('100')
  await answered()
  expect([subscribed(), page.toasts()]).toEqual([0, ['The terms have changed. Please read them again.']])
  screen.getByText(/^3(\.0+)?%$/)

  // When the terms can't be fetched, the press can't confirm them and must not buy either.
  app.exchange.faults.refuse('product/viewList', { status: 500 }, 1)
  fireEvent.press(button())
  await answered()
  expect(subscribed()).toBe(0)

  offer({ apr: 0.03 })
  // Only the button is pressed again: amount and tick have outlived both failed attempts.
  fireEvent.press(button())
  await answered()
  expect(subscribed()).toBe(100)
})

it('locks no money up that was meant for a flexible product', async () => {
  // The period is 0 before and after, so only the type tells the two records apart. Comparing
  // durations wouldn't be enough.
  const page = await open({ type: 0, period: 0 })
  offer({ type: 1, period: 0 })
  subscribe('100')
  await answered()
  expect([subscribed(), page.toasts()]).toEqual([0, ['The terms have changed. Please read them again.']])
})

it('subscribes to no interest that begins a day later than the page said', async () => {
  const page = await open()
  fireEvent.changeText(field(), '100')
  fireEvent.press(screen.getByRole('checkbox'))
  const tomorrow = Date.now() + 86_400_000
  // The product's record stays the same here; only the day changes between reading and pressing.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => tomorrow)
  fireEvent.press(button())
  await answered()
  expect([subscribed(), page.toasts()]).toEqual([0, ['The terms have changed. Please read them again.']])
  // The clock still says tomorrow, but the page has caught up with it, so the same order now goes
  // through.
  fireEvent.press(button())
  await answered()
  clock.mockRestore()
  expect(subscribed()).toBe(100)
})

it('subscribes to no bonus that another order has used up', async () => {
  const bonus = { bonusSwitch: true, bonusMultiple: 2, bonusMaxPositionAmount: 1000, bonusPeriod: 7 }
  // With 0 of 1000 bought the whole bonus is open; with 1000 bought nothing of it is left.
  const page = await open({ ...bonus, historyPurchasedAmount: 0 })
  offer({ ...bonus, historyPurchasedAmount: 1000 })
  subscribe('100')
  await answered()
  expect([subscribed(), page.toasts()]).toEqual([0, ['The terms have changed. Please read them again.']])
})

it('offers the whole bonus to whoever has bought nothing yet', async () => {
  const product = app.exchange.earn.product('7')
  // Changes the exchange's own record instead of fixing an answer. The text must then say 0, not
  // the -- that stands for an unknown amount.
  Object.assign(product, { bonusSwitch: true, bonusMultiple: 2, bonusMaxPositionAmount: 1250 })
  show(product)
  await answered()
  screen.getByText(/subscribed to 0 XRP.* up to 1250 XRP/)
})

// The last column runs after the press and before the terms have arrived. A new amount or a
// removed tick comes too late to change the order of 100, but going back still stops it.
it.each([
  ['keeps the amount', 100, () => type('Amount', '10')],
  ['keeps the tick', 100, () => fireEvent.press(screen.getByRole('checkbox'))],
  ['can still be called off by going back', 0, () => press(/^Back/)],
])('while the terms are asked for, %s', async (_, sent, happen) => {
  await open()
  subscribe('100')
  happen()
  await answered()
  expect(subscribed()).toBe(sent)
})

it('sends nothing that was pressed before a new login', async () => {
  await open()
  const held = app.exchange.faults.hold('product/viewList')
  // A fixed answer can't be held.
  app.exchange.faults.allow('product/viewList')
  subscribe('100')
  await held.arrived
  act(() => Store.setLogin(false))
  await act(() => app.session.login(trader))
  await screen.findByText(/^[\d.]+%$/)
  subscribe('20')
  // The request from before the login is let go last. If it still led to an order, the exchange
  // would hold more than the 20.
  held.release()
  await waitFor(() => expect(subscribed()).toBeGreaterThan(0))
  await answered()
  expect(subscribed()).toBe(20)
})

it('tells the next user nothing of what the last one has subscribed to', async () => {
  const bonus = { bonusSwitch: true, bonusMultiple: 2, bonusMaxPositionAmount: 1000 }
  await open({ ...bonus, historyPurchasedAmount: 765 })
  screen.getByText(/subscribed to 765 /)
  // The new login gets no record at first, so the page has to show -- rather than keep the 765.
  // The same account stands in for the next user.
  app.exchange.faults.refuse('product/viewList')
  act(() => Store.setLogin(false))
  await act(() => app.session.login(trader))
  screen.getByText(/subscribed to -- /)
  offer({ ...bonus, historyPurchasedAmount: 20 })
  await reconnect()
  screen.getByText(/subscribed to 20 /)
})

it('buys once for someone who gives up waiting and enters the same again', async () => {
  const page = await open()
  const held = app.exchange.faults.hold('/product/purchase')
  subscribe('100')
  await held.arrived
  act(() => navigator.goBack())
  page.unmount()
  // The page starts with 6% while the request answers 5%, so seeing 5% proves that the answer has
  // arrived.
  const listed = offer({ apr: 0.06 })
  offer({ apr: 0.05 })
  show(listed)
  // Before this the button waits for the rate.
  await screen.findByText(/^5(\.0+)?%$/)
  await act(async () => {})
  // The first purchase is still held back, and its page is gone. If this entry counted as a new
  // order, 200 would be held in the end.
  subscribe('100')
  held.release()
  await answered()
  expect([subscribed(), field().props.value]).toEqual([100, ''])
})

it('stays as it was after a refusal', async () => {
  const page = await open()
  subscribe('300')
  await waitFor(() => expect(page.toasts()).toEqual(['Insufficient balance']))
  await waitFor(() => expect(button()).toBeEnabled())
  expect(field().props.value).toBe('300')
})

it('sends nothing more after a lost answer, unless it is filled in again', async () => {
  const page = await open()
  // The exchange carries out the purchase and only the answer gets lost. The page can't tell, so a
  // second press on the unchanged form must send nothing.
  app.exchange.faults.loseAnswer('/product/purchase')
  subscribe('100')
  await answered()
  fireEvent.press(button())
  await answered()
  expect([subscribed(), page.toasts()]).toEqual([100, [expect.stringMatching(/^It may have gone through/)]])
})

it('leaves the screen alone that the user has moved to before the answer', async () => {
  const page = await open()
  const held = app.exchange.faults.hold('/product/purchase')
  subscribe('100')
  await held.arrived
  act(() => navigator.navigate('earnAgreement'))
  held.release()
  await answered()
  // The success is still announced and the hidden form emptied, but the page doesn't go back,
  // which would close the agreement.
  expect([page.toasts(), page.currentRoute()?.name]).toEqual([['Purchase successful'], 'earnAgreement'])
  expect(field().props.value).toBe('')
})

// NONE is in none of the coin lists, which leaves the transfer as the one way that needs no list.
it.each([
  ['USDT', ['Deposit Crypto', 'Transfer', 'Buy Crypto']],
  ['NONE', ['Transfer']],
])('offers to add %s by %j', async (currency, ways) => {
  const page = await open({ currency })
  fireEvent.press(screen.getByRole('button', { name: /^Add Funds/ }))
  expect(screen.getAllByText(/^(\w+ Crypto|Transfer)$/).map(({ props }) => props.children)).toEqual(ways)
  fireEvent.press(screen.getByText('Transfer'))
  expect(page.currentRoute()).toMatchObject({ name: 'transferPage', params: { coin: currency, defAcc: 4 } })
})
