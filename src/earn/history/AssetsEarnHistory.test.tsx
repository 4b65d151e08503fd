/*
 * Runs the whole history screen against a started app and its exchange, whose answers a test can
 * hold back, refuse or add to. Before each test a user logs in; the test then opens the screen on
 * a page and mostly reads the rows from the list's data.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import type { HistoryPage } from '../Assets'
import { AssetsEarnHistory } from './AssetsEarnHistory'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
  await answered()
})
// One test leaves fake timers on, so the real ones return before the app is closed.
afterEach(() => {
  jest.useRealTimers()
  return endApp(app)
})

const route = 'assetsEarnHistoryPage'
const open = (type?: HistoryPage) =>
  renderScreen(<AssetsEarnHistory {...routeProps(route, { type })} />, { route })
/**
 * Throws unless exactly one list is mounted.
 */
const list = () => screen.UNSAFE_getByType(FlatList)
/**
 * Reads the data handed to the list, which includes rows that it has not rendered yet.
 */
const shown = (name: string) => list().props.data.map((row: Record<string, unknown>) => row[name])
async function press(text: string) {
  fireEvent.press(screen.getByText(text))
  await answered()
}

it('drops the answer to a former filter', async () => {
  const held = app.exchange.faults.hold('/order/history/page')
  const page = open('HISTORY')
  // The unfiltered request must be under way before the filter changes, or there would be no
  // outdated answer to drop.
  await held.arrived
  fireEvent.press(screen.getByText('Redemption'))
  await screen.findAllByText('Redeemed')
  held.release()
  await answered()
  // The late answer must neither replace the redeemed orders nor raise a toast.
  expect([new Set(shown('status')), page.toasts()]).toEqual([new Set([3]), []])
})

it('loads the next page for an end that is reported straight after a load', async () => {
  open()
  await answered()
  expect(shown('id')).toHaveLength(10)
  // The second page is added to the first: 10 rows become 20.
  fireEvent(list(), 'endReached')
  await waitFor(() => expect(shown('id')).toHaveLength(20))
})

it('filters the orders by kind, coin and days', async () => {
  open('HISTORY')
  await press('Fixed')
  expect(shown('purchasedAmount')).toEqual([1000, 0.75, 3000])
  await press('Coin')
  await press('SOL')
  expect(shown('purchasedAmount')).toEqual([])
  // A second press on the coin takes it out of the filter; otherwise the list would stay empty for
  // the steps below.
  await press('SOL')
  await press('Coin')
  fireEvent.press(screen.getByRole('button', { name: 'Select date' }))
  await press('Last 30 Days')
  await press('Confirm')
  await press('Amt.')
  // The order of 3000 falls outside the 30 days, and the sort by amount turns the other two round.
  expect(shown('purchasedAmount')).toEqual([0.75, 1000])
})

it('has what was done at this moment, though the servers are a day ahead', async () => {
  // Half past midnight at UTC+8 is still 1 May in UTC, so the two calendars disagree on the
  // current day.
  jest.useFakeTimers({ now: Date.parse('2031-05-02T00:30:00+08:00'), advanceTimers: true })
  const { earn, users } = app.exchange
  earn.transfer(users.all[0]!, 'USDT', '2000', true)
  earn.purchase(users.all[0]!, '1', '1234')
  open()
  await answered()
  expect(shown('money')).toEqual([2000])
  // The first screen has to go, as `list` accepts only one list.
  screen.unmount()
  open('HISTORY')
  await answered()
  expect(shown('purchasedAmount')).toEqual([1234])
})

it('hides the movements of frozen money', async () => {
  open()
  await press('Transactions')
  // Frozen money has the `assetType` 5, which `isFrozenEarnFund` recognises.
  expect(new Set(shown('assetType'))).toEqual(new Set([1]))
})

it.each([
  ['HISTORY', '/order/history/page', 'invalid orderHistoryList.'],
  ['TRANSACTION', '/fundDetail/page', 'invalid fundList.'],
] as const)('%s tells of an answer without a list', async (type, path, complaint) => {
  // The answer has a code but no list. It must lead to one toast with the complaint, not pass for
  // an empty history.
  app.exchange.faults.refuse(path, { text: '{"code":200}' })
  const page = open(type)
  await answered()
  expect(page.toasts()).toEqual([complaint])
})
