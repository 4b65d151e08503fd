/*
 * Runs the assets screen against a simulated exchange and checks what it shows when accounts are
 * switched off, answers are refused or delayed, and changes happen in the background. One app
 * serves the whole run, so tests that open positions close them again and tests that set lasting
 * faults lift them, or the next test would start from their leftovers. The usual path is to
 * arrange the exchange, render with `open`, let the answers arrive, then read the labelled parts
 * of the screen.
 */
import { LONG } from '@exchange/desks/perpetual/Contract'
import { CROSS } from '@exchange/desks/perpetual/Holding'
import { productsOf } from '@exchange/market/products'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { AssetsTab } from './AssetsTab'

// The chart is replaced by a component that draws nothing, so these tests cover the figures around
// it and not its bars.
jest.mock('@/components/charts/Echart', () => ({ Echart: () => null }))

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'assetsTab' })
})
afterAll(() => app.end())

/**
 * Perpetual stays on in both cases; the argument decides about margin alone.
 */
const offer = (marginEnable: boolean) => {
  RemoteConfig.setMarginEnable(marginEnable)
  RemoteConfig.setPerpetualEnable(true)
}
// Undoes the `offer(false)` of the first test for those that follow.
beforeEach(() => offer(true))

async function open(tab: number) {
  const page = renderScreen(<AssetsTab {...routeProps('assetsTab', { tab })} />, { route: 'assetsTab' })
  // Lets the first answers arrive inside `act`, so their state updates are rendered before the
  // test reads the screen.
  await act(answered)
  return page
}

/** Whatever the exchange sends meanwhile is lost. */
async function inBackground(change: () => void) {
  // The order matters: the app is in the background before the change, and `tell` is restored
  // before it becomes active again. Otherwise the app could learn of the change from a message,
  // and the test would not prove that it reloads.
  act(() => Store.setAppState('background'))
  const tell = jest.spyOn(app.exchange.messages, 'tell').mockImplementation()
  change()
  tell.mockRestore()
  act(() => Store.setAppState('active'))
  await act(answered)
}

it('shows spot in place of an account that is switched off, and keeps the numbers of the others', async () => {
  // Tab 1 is margin, which is off here, so spot is selected instead and three tabs remain. Earn
  // still reports 4, its fixed index, and not 2, its place among the visible tabs.
  offer(false)
  const page = await open(1)
  expect(screen.getAllByRole('tab')).toHaveLength(3)
  expect(screen.getByRole('tab', { name: 'Spot' })).toBeSelected()
  fireEvent.press(screen.getByRole('tab', { name: 'Earn' }))
  expect(page.currentRoute()?.params).toEqual({ tab: 4 })
})

/** All that the app knows of the user is new, except what the exchange refuses to tell. */
async function signInWithout(path: string) {
  // The refusal must be in place before signing in, since that is when the user's data is
  // requested afresh.
  app.exchange.faults.refuse(path)
  await act(async () => app.session.logout())
  await act(app.signIn)
}
const part = (label: string) => screen.getByLabelText(label)

function openCross(margin: number) {
  // `margin` serves as both the margin and the volume, and the zeros stand for the stop loss and
  // stop profit.
  const [zero, size] = [new BigNumber(0), new BigNumber(margin)]
  return app.exchange.margin.place(app.user, {
    product: productsOf('margin')[0]!,
    ...{ isDemo: false, isCross: true, isBuy: true, isOvernight: true },
    ...{ margin: size, lever: new BigNumber(20), volume: size, stopLoss: zero, stopProfit: zero },
  })
}

it('drops a margin position that ended while the app was in the background', async () => {
  // The position exists before the screen opens, so the risk label has something to judge. Closing
  // it later must turn the ratio into dashes.
  const { id } = openCross(100)
  await open(1)
  expect(await screen.findByText('Low Risk')).toBeVisible()
  await inBackground(() => app.exchange.margin.close(app.user, id, false))
  expect(within(part('Cross Margin Ratio')).getByText('--')).toBeVisible()
})

it("has today's margin result again after the background and each position, and shows the last until then", async () => {
  const { faults, margin } = app.exchange
  await open(1)
  const store = app.session.dailyProfit!
  const today = () => store.todayPnl!.value!
  // Keeps the list itself and not a copy, because the last check compares by identity. `today()`
  // yields a number, so `atFirst` stays as it was when the store changes.
  const [{ ascDates }, atFirst] = [store, today()]
  // The position is opened and closed within the silent period, so a lower result can reach the
  // screen only through a reload.
  await inBackground(() => margin.close(app.user, openCross(100).id, false))
  const withFee = today()
  expect(withFee).toBeLessThan(atFirst)

  const { id } = openCross(100)
  // Holding the answer creates a moment in which the request has arrived but has no reply. That is
  // when the former figure must still be visible.
  const held = faults.hold('daily/profit')
  await act(async () => {
    app.launcher.cfd.position.refresh()
    await held.arrived
  })
  expect(within(part("Today's PNL")).getByText(/\$/)).toBeVisible()
  held.release()
  await act(answered)
  expect(today()).toBeLessThan(withFee)
  // By this list the chart knows whether its selected day is still there.
  expect(store.ascDates).toBe(ascDates)
  // Leaves no open position behind for the next test.
  margin.close(app.user, id, false)
})

it('judges the margin account only with its positions, also when these hold all of its money', async () => {
  // Puts 2000 into a position and then takes whatever is still free. The wallet balance is
  // therefore zero while the account still has value, which separates an account without free
  // money from an empty one.
  const { id } = openCross(2000)
  const free = app.user.margin.free('USDT')
  app.user.margin.take('USDT', free)
  await signInWithout('scheme/holdings')
  await open(1)
  expect(screen.queryByText(/^≈/)).toBeNull()
  expect(part('Unrealized PNL')).toHaveTextContent(/--.*--$/)
  expect(part('Cross Margin Ratio')).toHaveTextContent(/--$/)

  // Nothing here triggers a reload, so the test waits up to 5000 ms for the app to ask again by
  // itself.
  app.exchange.faults.allow('scheme/holdings')
  expect(await screen.findByText('Low Risk', {}, { timeout: 5000 })).toBeVisible()
  expect(part('Wallet balance')).toHaveTextContent(/\$0\.0000$/)
  expect(screen.getByText(/^≈ \$1\d,/)).toBeVisible()
  // The money taken above goes back before the position is closed, so later tests find the account
  // funded.
  app.user.margin.add('USDT', free)
  app.exchange.margin.close(app.user, id, false)
})

it('has neither a margin profit nor its share before a position has a price', async () => {
  const { faults, margin } = app.exchange
  const { id } = openCross(100)
  // The rows are real ones, read while the position is open. `JSON.stringify` drops a property
  // that is undefined, so the answer below has no `price` at all.
  const rows = margin.rows(margin.positions(app.user, false), 'en-US')
  // Returning no frames drops the pushed messages; otherwise one of them could supply the missing
  // price.
  faults.frames = () => []
  await act(async () => app.session.logout())
  faults.refuse('scheme/holdings', {
    text: JSON.stringify({ code: 200, data: rows.map((row) => ({ ...row, price: undefined })) }),
  })
  await act(app.signIn)
  await open(1)
  // Two dashes are expected, one for the profit and one for its share.
  expect(within(part('Unrealized PNL')).getAllByText('--')).toHaveLength(2)
  faults.allow('scheme/holdings')
  // Passes each frame on unchanged again.
  faults.frames = (text) => [text]
  margin.close(app.user, id, false)
})

it('says nothing of futures positions before they have come', async () => {
  const labels = ['Margin Ratio For Cross', 'Isolated Margin', 'Cross P&L']
  // Returns the labels whose part shows dashes, so one comparison covers both states: all three
  // before the positions have come, and none afterwards.
  const unknown = () => labels.filter((label) => within(part(label)).queryByText('--'))
  await signInWithout('GET /swap/future/position')
  await open(2)
  expect(unknown()).toEqual(labels)
  // The total ends in a digit even now, so the missing positions do not blank the whole account.
  expect(part('Total Value')).toHaveTextContent(/\d$/)
  app.exchange.faults.allow('GET /swap/future/position')
  await waitFor(() => expect(unknown()).toEqual([]), { timeout: 5000 })
})

it('reloads the futures account after the background, and closes each stream that it opened', async () => {
  const { perpetual } = app.exchange
  const account = perpetual.account(app.user)
  const contract = [...perpetual.contracts.values()][0]!
  account.isAccepted = true
  perpetual.setMarginType(account, contract, CROSS)
  perpetual.open(account, contract, { side: LONG, volume: new BigNumber(100), attached: [] })
  // The spies still call the real methods; they just count. They are set before the screen opens
  // so that its first start is included.
  const [start, end] = [
    jest.spyOn(app.launcher.perpetual, 'startInfo'),
    jest.spyOn(app.launcher.perpetual, 'endInfo'),
  ]

  const page = await open(2)
  // Waits for a ratio that does not begin with zero. Without this, the 0% expected later could
  // have been there from the start.
  await waitFor(() => expect(part('Margin Ratio For Cross')).toHaveTextContent(/^[1-9]\d*%/))
  await inBackground(() => perpetual.closeAll(account))
  expect(part('Margin Ratio For Cross')).toHaveTextContent(/^0%/)
  expect(part('Total Value')).toHaveTextContent(
    `Total Value${account.balance.toFormat(4, BigNumber.ROUND_DOWN)}`,
  )

  page.unmount()
  // Two starts must be matched by two ends, the last of which can come as late as the unmount. A
  // missing end would mean a stream left open.
  expect([start.mock.calls.length, end.mock.calls.length]).toEqual([2, 2])
  expect(Storage.getIsInAssetsPerpTab()).toBe(false)
})
