/*
 * Runs the product catalogue in a test app whose exchange can be told what to answer. The helpers
 * set the product answer, render the screen and read its texts; the cases cover rates, failed
 * answers, sorting, a refresh on return and a new login. A product can show both as a card and as
 * a row, so expected texts repeat.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { press, settled } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp, startApp, trader } from '@/testing/startApp'
import { EarnList } from './EarnList'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
afterEach(() => endApp(app))

/**
 * Ids come from the position in the array. The test's own fields are spread last, so they override
 * BTC and type 0.
 */
function offer(products: object[]) {
  const productList = products.map((fields, id) => ({ id, currency: 'BTC', type: 0, ...fields }))
  // Given a body with code 200, refuse delivers products here and not a failure.
  app.exchange.faults.refuse('/product/viewList', { text: JSON.stringify({ code: 200, productList }) })
}
/**
 * The wait looks for the exact text APR, so the column title Est. APR does not end it.
 */
async function open(products: object[]) {
  offer(products)
  const page = renderScreen(<EarnList {...routeProps('earnPage')} />, { route: 'earnPage' })
  await screen.findAllByText('APR')
  return page
}
const texts = (pattern: RegExp) => screen.getAllByText(pattern).map(({ props }) => props.children)

// A bonus multiplies the rate: 0.05 × 1.5 makes 7.5%. A null rate reads 0%, but a missing rate, or
// a bonus without its multiple, reads "--".
it.each([
  [{ apr: 0.05, bonusSwitch: true, bonusMultiple: '1.5' }, '7.5%'],
  [{ apr: '0.125' }, '12.5%'],
  [{ apr: 0.145 }, '14.5%'],
  [{ apr: null }, '0%'],
  [{ apr: 0.05, bonusSwitch: true }, '--'],
  [{}, '--'],
])('shows the rate of %j as %s on card and row', async (fields, rate) => {
  await open([fields])
  expect(texts(/%|--/)).toEqual([rate, rate])
})

it('offers to try again after a lost answer, and keeps the products after a later one', async () => {
  app.exchange.faults.refuse('/product/viewList', { status: 500 }, 1)
  renderScreen(<EarnList {...routeProps('earnPage')} />, { route: 'earnPage' })
  await settled()
  press('Try again')
  await settled()
  const before = texts(/%$/)
  expect(before.length).toBeGreaterThan(3)

  // Leaving the screen and coming back loads again; this time the answer fails, and the rates must
  // stay.
  app.exchange.faults.refuse('/product/viewList')
  act(() => navigator.navigate('faqPage'))
  act(() => navigator.goBack())
  await settled()
  expect(texts(/%$/)).toEqual(before)
})

it('sorts the rows up and down, and never the cards', async () => {
  await open([
    { currency: 'ETH', apr: 0.09 },
    { currency: 'XRP', type: 2 },
    { currency: 'ADA', apr: 0.1 },
    { currency: 'BTC', apr: 0.01 },
  ])
  // Texts come in screen order, three cards and then the rows. ETH ADA BTC therefore stays in
  // front while the last three names follow the sort. XRP, of another type and without a rate, is
  // in neither.
  const afterPress = (title: string) => {
    fireEvent.press(screen.getByText(title))
    return texts(/^(ETH|XRP|ADA|BTC)$/).join(' ')
  }
  expect(afterPress('Name')).toBe('ETH ADA BTC ADA BTC ETH')
  expect(afterPress('Est. APR')).toBe('ETH ADA BTC ADA ETH BTC')
  expect(afterPress('Est. APR')).toBe('ETH ADA BTC BTC ETH ADA')
})

it('opens a product with what the user has subscribed to since the last look', async () => {
  const page = await open([{ apr: 0.05 }])
  const pressProduct = () => fireEvent.press(screen.getByText('APR'))
  pressProduct()
  // The new answer differs in the purchased amount alone, so finding 100 in the route proves that
  // the list was fetched anew.
  offer([{ apr: 0.05, historyPurchasedAmount: 100 }])
  act(() => navigator.goBack())
  await settled()
  pressProduct()
  expect(page.currentRoute()?.params).toMatchObject({ product: { historyPurchasedAmount: 100 } })
})

it('opens no product with what the last user has subscribed to', async () => {
  await app.session.login(trader)
  await open([{ apr: 0.05, historyPurchasedAmount: 100 }])
  // The load after the second login fails, so a product on screen could only be left from the
  // session before.
  app.exchange.faults.refuse('/product/viewList')
  act(() => Store.setLogin(false))
  await act(() => app.session.login(trader))
  expect(screen.queryByText('APR')).toBeNull()
})
