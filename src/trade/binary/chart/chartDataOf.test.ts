/*
 * Checks the pure calculations behind the chart: label steps, coordinates, round marks, bets and
 * price text. Most cases go through `drawn`, which builds an input around a newest time, and
 * `timeAt`, which turns an x back into seconds relative to `ten`. Expected marks thus read as
 * times and don't depend on the screen's width.
 */
import { chartConfig } from './chartConfig'
import { type ChartInput, chartDataOf } from './chartDataOf'
import { getYLabel } from './getYLabel'
import { keepTwoDecimal } from './keepTwoDecimal'

/** A whole even minute. */
const ten = 36_000
const point = (timestamp: number, price = 820) => ({ timestamp, price })

/** The chart as it follows a newest point. */
function drawn(newest: number, more: Partial<ChartInput> = {}) {
  const interval = more.interval ?? 1
  // The newest point sits three quarters into the window by default, leaving 40 seconds per minute
  // of round to its right.
  const sTimestamp = more.sTimestamp ?? newest - 120 * interval
  const pointSize = 160 * interval
  // `more` is spread before the window's values, so the ones computed above win.
  const chart = chartDataOf({
    data: [point(newest)],
    marketOpen: true,
    code: 'ETHUSDT',
    rounds: [],
    position: [],
    ...more,
    sTimestamp,
    pointSize,
    interval,
  })
  const timeAt = (mark?: { x: number }) =>
    mark && Math.round(sTimestamp + (mark.x * pointSize) / chartConfig.areaWidth) - ten
  return { ...chart, timeAt }
}

// In the first row the span of 12.65 gives steps of 5 and a top of 828, and three steps reach 813,
// below the low. In the second, 813 would lie above 812.3, so a fourth step is added.
it.each([
  ['ETHUSDT', 814.1, 826.75, [828, 823, 818, 813]],
  ['ETHUSDT', 812.3, 826.75, [828, 823, 818, 813, 808]],
  ['ETHUSDT', 815.2, 815.9, [818, 817, 816, 815]],
  ['BTCUSDT', 87250.5, 87250.5, [87270, 87260, 87250, 87240]],
  ['CL', 58.44, 58.45, [58.6, 58.5, 58.4, 58.3]],
])('labels %s from %f to %f', (code, low, high, labels) => {
  expect(getYLabel([point(0, high), point(1, low)], code)?.yLabel).toEqual(labels)
})

// The window runs from -110 to 50 seconds around `ten`, so it holds two whole minutes.
it('spreads the labels over the price band and marks each whole minute', () => {
  const chart = drawn(ten + 10, { data: [point(ten, 814.1), point(ten + 10, 826.75)] })
  expect(chart.yScale.map(({ y }) => Math.round(y))).toEqual([20, 127, 233, 340])
  expect(chart.xAxis.map(chart.timeAt)).toEqual([-60, 0])
})

// The window ends 40 seconds after the newest point, or 80 for two-minute rounds. At second 10 it
// ends at 50, so the settlement at 60 is undefined; at second 50 a cut-off at 90 falls exactly on
// the end and still counts.
it.each([
  [1, 25, 30, 5, 60],
  [1, 10, 30, 20, undefined],
  [1, 30, undefined, undefined, 60],
  [1, 50, 90, 40, 60],
  [2, 10, 90, 80, undefined],
  [2, 89, 90, 1, 120],
  [2, 90, undefined, undefined, 120],
])('in a round of %i min at second %i: cut-off %s, count %s, settlement %s', (interval, second, ...marks) => {
  const { buyLimitPoint, deliveryPoint, timeAt } = drawn(ten + second, { interval })
  expect([timeAt(buyLimitPoint), buyLimitPoint?.count, timeAt(deliveryPoint)]).toEqual(marks)
})

it('draws no round marks without a running round', () => {
  expect(drawn(ten + 25, { marketOpen: false })).toMatchObject({
    buyLimitPoint: undefined,
    deliveryPoint: undefined,
  })
})

// The round at 30 has no point after it yet and the one at -110 has none before it, so both are
// dropped. The round at 0 has a point of its own, and -60 takes the one at -61.
it('puts a past round at the last price before its end', () => {
  const data = [point(ten - 100, 1), point(ten - 61, 2), point(ten - 59, 3), point(ten, 4), point(ten + 5, 5)]
  const rounds = [30, 0, -60, -110].map((second) => ({ endTime: (ten + second) * 1000 }))
  expect(drawn(ten + 5, { data, rounds }).periodPoint.map(({ price }) => price)).toEqual([4, 2])
})

it('marks only the bets on this product and round length inside the window', () => {
  const bet = {
    createTime: ten * 1000 - 500,
    livePrice: 820,
    commodityCode: 'ETHUSDT',
    interval: 1,
    buy: true,
  }
  // The last bet lies exactly on the window's start, which is excluded.
  const others = [{ interval: 2 }, { commodityCode: 'CL' }, { createTime: (ten - 120) * 1000 }]
  const list = [{}, ...others].map((change, id) => ({ ...bet, ...change, id }))
  const { betPoint } = drawn(ten, { position: [{ endTime: (ten + 60) * 1000, list }] })
  expect(betPoint.map(({ id }) => id)).toEqual([0])
})

// Without points in the window there is no price scale, so the newest price falls back to the
// smallest y.
it('keeps the newest price in sight when the window holds no point', () => {
  expect(drawn(ten, { sTimestamp: ten - 500 })).toMatchObject({
    yScale: [],
    pointXY: [],
    lastPoint: { y: 12, price: 820, isInWindow: false },
  })
})

it('cuts prices to two decimals', () => {
  expect([826.759, 64.1, 0].map(keepTwoDecimal)).toEqual(['826.75', '64.10', ''])
})
