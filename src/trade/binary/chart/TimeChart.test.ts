/*
 * Runs the chart store against an opened app whose exchange sends no frames of its own, so the
 * tests decide each quote. The tests share the app, the tracker and the window's position, and
 * therefore depend on their order.
 */
import type { Issues } from '@/models/margin/binary/Issues'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, soon } from '@/testing/soon'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { TimeChart } from './TimeChart'

const plotWidth = 354

let app: OpenApp
let tracker: Issues
beforeAll(async () => {
  app = await openApp({ isSignedIn: false, page: 'optionsPage' })
  // The product list must have arrived before a tracker can be taken from it.
  await soon(() => app.launcher.game.list.length)
  // Only the test's own quotes reach the chart.
  app.exchange.faults.frames = () => []
  tracker = app.launcher.game.history.BTCUSDT_1!
  BinaryPanel.setChart('BTCUSDT_1')
  await soon(() => TimeChart.isChangeData)
})
afterAll(() => app.end())

const newest = () => TimeChart.line.data.at(-1)!
const behind = () => newest().timestamp - TimeChart.sTimestamp
/**
 * Times count from the newest point, so 0 replaces it, a negative value is too old and a positive
 * one appends.
 */
const quote = (later: number, price: number) =>
  tracker.quote({
    ...tracker.q,
    symbol: 'BTCUSDT',
    price,
    prev: 1,
    volume: 1,
    now: newest().timestamp + later,
  })

it('takes one point a second and follows the newest', () => {
  const { length } = TimeChart.line.data
  quote(0, 101)
  quote(-5, 102)
  quote(1, 0)
  // Of the three quotes just the first counts: the second is older and the third has no price. The
  // distance of 120 is 0.75 of a 160-second window.
  expect([TimeChart.line.data.length, newest().price, behind()]).toEqual([length, 101, 120])
  quote(3, 103)
  expect([TimeChart.line.data.length, newest().price, behind()]).toEqual([length + 1, 103, 120])
})

it('stays where a drag leaves it, and follows again from the live end', () => {
  // One second is 354 / 160 = 2.2125 wide, so 100 becomes 45 seconds: 120 + 45, plus 1 for the
  // quote that the window no longer follows.
  TimeChart.horizontalDrag(100, plotWidth)
  quote(1, 104)
  expect(behind()).toBe(166)
  TimeChart.horizontalDrag(-2000, plotWidth)
  expect(behind()).toBe(20)
  // 221 is 100 seconds, which brings the distance from 20 back to exactly 120, where following
  // resumes.
  TimeChart.horizontalDrag(221, plotWidth)
  quote(2, 105)
  expect(behind()).toBe(120)
})

it("drops a product's points for the next one's, and stops asking for its rounds", async () => {
  const ended = jest.spyOn(tracker, 'inactive')
  BinaryPanel.setChart('ETHUSDT_2')
  expect([TimeChart.isLoading, TimeChart.line.data, ended.mock.calls.length]).toEqual([true, [], 1])
  await answered()
  // A two-minute round doubles the window to 320 seconds, and 0.75 of that is 240.
  expect([TimeChart.isLoading, TimeChart.getPointSize(), behind()]).toEqual([false, 320, 240])
  expect(newest().price).toBe(app.exchange.binary.ticksOf('ETHUSDT').at(-1)?.price)
})
