/*
 * Tests the two screens of an order against a simulated exchange: the detail with its Subscribe
 * button, and the confirmation that redeems. A trader is logged in before each test. Several tests
 * hold, lose or delay an answer to check what the user sees when they have left, signed out or
 * lost the network meanwhile. Toasts and the current route are what most of them compare.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { md5 } from '@/platform/md5'
import { earnOrder } from '@/testing/earnOrder'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { AssetsEarnDetail } from './AssetsEarnDetail'
import { RedeemCheck } from './RedeemCheck'

/**
 * Made anew for each test, so orders redeemed in one are running again in the next.
 */
let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
  await answered()
})
afterEach(() => endApp(app))

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
/**
 * Read through a function because a reload changes the list: calling it before and after a press
 * gives both states.
 */
const running = () => app.session.earn!.earnOrderCurrentList

/** Presses a button and goes to another screen before its answer is in. */
async function pressAndLeave(name: string, path: string) {
  // The hold must be set before the press, and the request must have arrived before the user moves
  // on. Otherwise the answer could come first and the test would prove nothing.
  const held = app.exchange.faults.hold(path)
  press(name)
  await held.arrived
  act(() => navigator.navigate('about'))
  held.release()
  await answered()
}

describe('the detail', () => {
  const route = 'assetsEarnDetailPage'
  const open = (fields: Partial<EarnOrder>) =>
    renderScreen(<AssetsEarnDetail {...routeProps(route, { order: earnOrder(fields) })} />, { route })

  it('writes its figures exactly', () => {
    // The total is 0.1 + 0.0000002 = 0.1000002, without rounding or an exponent. The rate 0.29
    // becomes 29.00%, and a date that isn't set becomes two dashes.
    open({ id: 500123, type: 1, period: 30, apr: 0.29, purchasedAmount: 0.1, historyInterest: 0.0000002 })
    for (const text of [
      '500123',
      '0.1000002',
      '30 Days',
      '0.0000002',
      '2025-03-10',
      '--',
      'Fixed',
      '29.00%',
    ]) {
      expect(screen.getByText(text)).toBeVisible()
    }
  })

  // An expired session leaves the order on screen. Only the next login decides: another user sees
  // no row, the owner sees it again.
  it('is shown to its owner only, also when the session has expired', async () => {
    open({ id: 500123 })
    const other = app.exchange.users.add(md5('Other-2026'))
    other.email = 'other@yavro.test'
    for (const [user, rows] of [
      [{ account: other.email, password: 'Other-2026' }, 0],
      [trader, 1],
    ] as const) {
      act(() => Store.setLogin(false))
      expect(screen.getAllByText('500123')).toHaveLength(1)
      await act(() => app.session.login(user))
      await answered()
      expect(screen.queryAllByText('500123')).toHaveLength(rows)
    }
  })

  // The first order holds its product id as the string '4' while the product has the number 4, so
  // the lookup must match across types. No product has the id 99, which gives the toast and leaves
  // the route as it was.
  it.each([
    ['4', [], { name: 'earnDetail', params: { product: { id: 4, estimateApr: 8 } } }],
    [99, ['The product does not exist.'], { name: route }],
  ])('Subscribe looks product %j up', async (productId, toasts, next) => {
    const page = open({ productId })
    press('Subscribe')
    await answered()
    expect([page.toasts(), page.currentRoute()]).toMatchObject([toasts, next])
  })

  it('tells nobody of a load that a sign-out has ended', async () => {
    const page = open({})
    const held = app.exchange.faults.hold('/product/viewList')
    press('Subscribe')
    await held.arrived
    act(() => void app.session.logout())
    held.release()
    await answered()
    expect(page.toasts()).toEqual([])
  })

  it('opens no product over a screen that the user has moved to', async () => {
    const page = open({})
    await pressAndLeave('Subscribe', '/product/viewList')
    expect(page.currentRoute()?.name).toBe('about')
  })
})

describe('the confirmation', () => {
  const route = 'assetsEarnRedeemCheckPage'
  const open = (order?: EarnOrder) =>
    renderScreen(<RedeemCheck {...routeProps(route, { order })} />, { route })

  // The second press comes before the first has its answer. A single toast shows that it started
  // nothing more.
  it('redeems once for two presses and opens the earn tab', async () => {
    const page = open(running()[0])
    press('Confirm')
    press('Confirm')
    await answered()
    expect(page.toasts()).toEqual(['Redeem successful'])
    expect(page.currentRoute()).toMatchObject({ name: 'assetsTab', params: { tab: 4 } })
  })

  // The button can be pressed for a fixed order as well. The refusal comes with the answer, and
  // the user stays on the confirmation.
  it('tells why a fixed saving can’t be redeemed yet', async () => {
    const page = open(running().find(({ type }) => type === 1))
    press('Confirm')
    await answered()
    expect([page.toasts(), page.currentRoute()?.name]).toEqual([
      ['Fixed savings are locked until their end'],
      route,
    ])
  })

  // Only the answer is lost here, not the request: the order is gone from the reloaded list
  // although the app never heard of a success.
  it('says that the network failed and reloads when no answer comes', async () => {
    const [order, ...others] = running()
    const page = open(order)
    app.exchange.faults.loseAnswer('/order/redeem')
    press('Confirm')
    await answered()
    expect([page.toasts(), page.currentRoute()?.name]).toEqual([
      [expect.stringMatching(/^It may have gone through/)],
      route,
    ])
    expect(running()).toEqual(others)
  })

  // The success is still told, but the user stays on the screen they moved to. The hook reloads
  // the orders itself instead of opening the earn tab.
  it('after a late answer reloads the orders and leaves the user where they are', async () => {
    const [order, ...others] = running()
    const page = open(order)
    await pressAndLeave('Confirm', '/order/redeem')
    expect([page.toasts(), page.currentRoute()?.name]).toEqual([['Redeem successful'], 'about'])
    expect(running()).toEqual(others)
  })
})
