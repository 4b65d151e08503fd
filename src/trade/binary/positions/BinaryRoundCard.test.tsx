/*
 * Tests the card of a user's round against a stopped clock, so that each countdown text is exact.
 * The app is started once for all tests; each test renders a card at a chosen distance from the
 * end time and compares the texts on it in their drawn order.
 */
import { act, screen, within } from '@testing-library/react-native'
import type { Bet, BetRound } from '@/models/margin/binary/BetRounds'
import { renderScreen } from '@/testing/renderScreen'
import { stopClock } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'
import { BinaryRoundCard } from './BinaryRoundCard'

/**
 * This instant is 08:00 in UTC and the first test expects 16:00, so the tests rely on a time zone
 * eight hours ahead.
 */
const endTime = 1_800_000_000_000

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
})
afterAll(() => endApp(app))
afterEach(() => jest.useRealTimers())

/**
 * Takes the time left in milliseconds; a negative value means that the round is over. Fields in
 * "change" are spread last, so they replace the defaults of the bet.
 */
function show(left: number, change: Partial<Bet> = {}, endPrice?: number) {
  const facts = { id: 1, commodityCode: 'GC', interval: 1, endTime, endPrice }
  const bet = {
    amount: 10.5,
    odds: 1.8,
    livePrice: 8166.695,
    buy: true,
    result: -1,
    lastNo: '',
    income: null,
  }
  const list = [{ ...facts, ...bet, bettingOrderStatus: '', createTime: 0, createTimeStr: '', ...change }]
  const round: BetRound = { ...facts, commodityName: 'Gold;黄金', period: 60, list, listID: new Set([1]) }
  // The clock is set before rendering, because the first drawing already reads it.
  stopClock().setSystemTime(endTime - left)
  renderScreen(<BinaryRoundCard data={round} />)
}
/**
 * The pattern needs at least one character, so empty texts, such as a missing end price, are not
 * in the result.
 */
const texts = () =>
  within(screen.getByTestId('bet-round'))
    .getAllByText(/./)
    .map((text) => text.props.children)
const wait = (time: number) => act(() => jest.advanceTimersByTime(time))

it('counts down from its own end time, from the first drawing on and for any product', () => {
  // 45.5 seconds are cut to 45, and 45 - 30 + 1 gives 16. Another 15.5 seconds leave exactly 30,
  // where the pause begins.
  show(45_500)
  expect(texts().slice(0, 4)).toEqual(['16s', 'Buying', 'Gold - 1m', '01-15 16:00'])
  wait(15_500)
  expect(texts().slice(0, 2)).toEqual(['30s', 'Pending'])
  wait(25_000)
  expect(texts().slice(0, 2)).toEqual(['5s', 'Pending'])
  wait(5000)
  expect(texts()[0]).toBe('Closed')
})

// The first case has an income but is not closed, so it shows a dash. The second has no income and
// so ends at "All", without a payout. The third shows that an income of 0 is a result and is
// written out.
it.each([
  [5000, { income: 18 }, ['8,166.70', '1.8', '11', 'All', ' - ']],
  [0, { lastNo: '1,2,3,4,5,6,7,8,9,0' }, ['8,166.70', '1.8', '11', 'All']],
  [0, { lastNo: '2,4', odds: 9, income: 0 }, ['8,166.70', '9', '11', '24', '0']],
])('with %i ms left shows the bet %j', (left, bet, cells) => {
  show(left, bet)
  expect(texts().slice(-cells.length)).toEqual(cells)
})

it('cuts the end price', () => {
  // One millisecond past the end is enough to close the round. The price 8166.699 must not be
  // rounded up to 8,166.70.
  show(-1, {}, 8166.699)
  expect(texts().slice(0, 2)).toEqual(['8,166.69', 'Closed'])
})
