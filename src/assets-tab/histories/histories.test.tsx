/*
 * Runs the spot, margin and perpetual histories in one opened app and checks their paging,
 * retries, row texts and detail screen. Faults set on the app's exchange hold, refuse or replace
 * answers, while a spy on Core.Req.connect records what was asked for, so that tests can compare
 * the requests with the rows in the FlatList. The app and the spy serve the whole suite; recorded
 * calls and timers are reset around each test.
 */
import { MONEY_IN, note } from '@exchange/ledger'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import i18next from 'i18next'
import { FlatList } from 'react-native'
import type { Movement } from '@/account/wallet/answers'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { TimeZone } from '@/core/time/TimeZone'
import { navigator } from '@/navigation/route/navigator'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered, stopClock } from '@/testing/soon'
import { HistoryDetail } from './detail/HistoryDetail'
import { MarginHistory } from './MarginHistory'
import { PerpetualHistory } from './PerpetualHistory'
import { SpotHistory } from './SpotHistory'
import { spotBooks } from './spotBooks'

let app: OpenApp
let connect: jest.SpyInstance
beforeAll(async () => {
  app = await openApp()
  // Without a mock implementation the spy only records, and each call still reaches the real
  // connect.
  connect = jest.spyOn(Core.Req, 'connect')
})
beforeEach(() => connect.mockClear())
afterEach(() => jest.useRealTimers())
afterAll(() => app.end())

const asked = (path: string) =>
  connect.mock.calls.map(([call]) => call).filter(({ url }) => url.includes(path))
/**
 * Reads the props afresh at each call, since a render replaces them; a stored copy would keep old
 * rows and an old onEndReached.
 */
const list = () => screen.UNSAFE_getByType(FlatList).props
const spotHistory = (type?: number) => <SpotHistory {...routeProps('spotHistoryNew', { type })} />
/**
 * Advancing needs fake timers, so a test that passes a time calls stopClock first. The second act
 * lets the answers to any requests that the timers started reach the screen.
 */
const wait = async (time = 0) => {
  if (time) act(() => jest.advanceTimersByTime(time))
  await act(answered)
}

it("asks for each tab's own next page, whatever another tab's late answer brings", async () => {
  renderScreen(spotHistory())
  await wait()
  // The hold must be set before the end of the list is reached, or the wallet's second page could
  // arrive before the switch to the Spot tab.
  const late = app.exchange.faults.hold('funds/deposit')
  act(() => list().onEndReached())
  await late.arrived
  fireEvent.press(screen.getByRole('tab', { name: 'Spot' }))
  await waitFor(() => expect(list().data).toHaveLength(20))
  late.release()
  await wait()
  act(() => list().onEndReached())
  await wait()
  // The late wallet page must neither add rows here nor move this tab's page count: pages 1 and 2
  // bring 20 + 20 = 40 rows.
  expect(asked('fundDetail/spot').map(({ data }) => data.page)).toEqual([1, 2])
  expect(list().data).toHaveLength(40)
})

// The margin list still asks for page 2, while the spot list takes a first page under 20 rows as
// the whole list. Index 3 opens the EXCHANGE tab.
it.each([
  ['margin', <MarginHistory key="margin" />, 'contractFundDetail/transfer', [1, 2]],
  ['spot', spotHistory(3), 'deposit-withdraw', [1]],
])('the %s history after a short first page', async (_, history, path, pages) => {
  renderScreen(history)
  await wait()
  expect(list().data.length).toBeLessThan(20)
  act(() => list().onEndReached())
  await wait()
  expect(asked(path).map(({ data }) => data.page)).toEqual(pages)
})

it.each([
  ['ownMargin', <MarginHistory key="margin" />],
  ['ownSpot', spotHistory(4)],
] as const)(
  'has a transfer of this moment, though the servers are a day ahead: %s',
  async (book, history) => {
    stopClock()
    // This is 13:30 on 1 May in UTC-3, the display zone set below, but already 2 May in UTC+8. A
    // range ending on the display zone's own date would leave the transfer out.
    jest.setSystemTime(Date.parse('2031-05-02T00:30:00+08:00'))
    note(app.user, [book], { type: MONEY_IN, currency: 'USDT', money: 77.5, explain: 'Transfer' })
    TimeZone.setTimeZone('UTC-3')
    renderScreen(history)
    await wait()
    // Set before the expectation, so that a failed one does not leave UTC-3 to the tests that
    // follow.
    TimeZone.setTimeZone('UTC+8')
    expect(list().data).toMatchObject([{ money: 77.5 }])
  },
)

// The last entry of each case is a different way to leave: another tab of the same history,
// unmounting, and another screen of the app.
it.each<[string, string, () => void]>([
  ['spot', 'funds/deposit', () => fireEvent.press(screen.getByRole('tab', { name: 'Fiat' }))],
  ['margin', 'contractFundDetail/transfer', () => screen.unmount()],
  ['perpetual', 'ledger/transaction', () => act(() => navigator.navigate('marketTab'))],
])(
  'the %s history repeats a failed page without the overlay, until it is left',
  async (name, path, leave) => {
    app.exchange.faults.refuse(path)
    // Narrower than asked alone, which also accepts URLs that merely contain the path.
    const tries = () => asked(path).filter(({ url }) => url.endsWith(path))
    stopClock()
    renderScreen({ spot: spotHistory(), margin: <MarginHistory /> }[name] ?? <PerpetualHistory />)
    await wait()
    // The first try has failed by now, and these three seconds bring exactly one repeat, so two
    // calls are expected.
    await wait(3000)
    expect(tries().map(({ animate }) => animate)).toEqual([false, false])
    expect(screen.getByText('Try again')).toBeVisible()
    // Lifted before leaving, so the minute below shows that leaving stops the repeats even when
    // the path would answer again.
    app.exchange.faults.allow(path)
    leave()
    await wait(60_000)
    expect(tries()).toHaveLength(2)
    expect(Store.loading).toBe(false)
  },
)

it('shows the funding of two contracts that fell due at once, also without ids', async () => {
  // The two rows share type, amount, currency and time, so only the symbol tells them apart.
  const funding = { type: 'Funding', amount: '-0.125', currency: 'USDT', time: Date.now() }
  const pageData = ['btc-usdt', 'eth-usdt'].map((symbol) => ({ ...funding, symbol }))
  const text = JSON.stringify({ code: 200, data: { pageData, totalCount: 2 } })
  // With a text, the fault puts this prepared body in place of the exchange's own answer.
  app.exchange.faults.refuse('ledger/transaction', { text })
  renderScreen(<PerpetualHistory />)
  await wait()
  app.exchange.faults.allow('ledger/transaction')
  expect(list().data).toHaveLength(2)
})

// Amounts are cut, not rounded: 1234.56789 USDT reads 1,234.5678. BTC is filled up to eight
// decimals, so 0.5 reads 0.50000000. Type 7 is neither in nor out, so its direction is 0 and the
// amount keeps its own sign.
it.each<[keyof typeof spotBooks, Movement, object]>([
  [
    'TRANSFER',
    { type: 200, bizType: 45, money: 1234.56789, currency: 'USDT' },
    { title: 'Margin Account', subtitle: 'Spot Account', amount: '-1,234.5678', direction: -1 },
  ],
  [
    'TRANSFER',
    { type: 100 },
    { title: 'Spot Account', subtitle: 'Perpetual Account', amount: '+0', direction: 1 },
  ],
  ['TRANSFER', { type: 200, explain: 'Earn Account' }, { title: 'Earn Account', subtitle: 'Spot Account' }],
  ['TRANSFER', { type: 100, explain: 'Commission' }, { subtitle: 'Commission Account' }],
  ['TRANSFER', { type: 7, money: -2 }, { title: 'Account Transfer', amount: '-2', direction: 0 }],
  [
    'FIAT',
    { type: 100, money: 99.12345, currency: 'USDT', srcCurrency: 'CNY' },
    { amount: '+99.1234', coin: 'USDT' },
  ],
  ['EXCHANGE', { type: 200, srcMoney: 0.5, srcCurrency: 'BTC' }, { amount: '-0.50000000', coin: 'BTC' }],
  ['SPOT', { explain: 'Gift', createTime: 1, finishTime: 3 }, { title: 'Gift', subtitle: '', time: 3 }],
  ['BINARY', { explain: 'Binárias e Binary' }, { title: 'Flarion e Binary' }],
])('a row of %s: %j', (book, row, line) => {
  // toMatchObject compares only the fields that a case lists, so each case names just what it is
  // about.
  expect(spotBooks[book].lineOf(row, i18next.t)).toMatchObject(line)
})

it('shows a record with all its decimals, and the title alone without one', () => {
  const data = { id: 881407, srcMoney: 1234.123456789, srcCurrency: 'USDT', status: -1, txid: 'ab12' }
  renderScreen(<HistoryDetail {...routeProps('historyDetail', { data, type: 'wallet' })} />)
  for (const text of ['1,234.123456789 USDT', 'Pending', 'ab12', '881407'])
    expect(screen.getByText(text)).toBeVisible()
  // The record has no handleTime, so the value after the label is "--".
  expect(screen.getByLabelText('Time')).toHaveTextContent('Time--')

  screen.rerender(<HistoryDetail {...routeProps('historyDetail')} />)
  expect(screen.getByText('History detail')).toBeVisible()
  expect(screen.queryByText('Currency')).toBeNull()
})
