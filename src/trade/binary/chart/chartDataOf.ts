/*
 * Turns the price line, a time window, the rounds and the user's bets into the coordinates that
 * the layers draw. The points are first cut to the window, the price scale is derived from that
 * cut, and everything else is then placed with the same two conversions for time and price. It
 * keeps no state, so equal input gives an equal drawing.
 */
import type { Bet } from '@/models/margin/binary/BetRounds'
import { pauseSeconds } from '../rounds/roundState'
import { chartConfig } from './chartConfig'
import { getAreaData } from './getAreaData'
import { getYLabel } from './getYLabel'
import type { Point } from './TimeChart'

const { areaWidth, polyHeight, yTopHeight, height } = chartConfig
/** The smallest y of the latest price's box. */
const topY = 12

export type ChartInput = {
  /**
   * Must be in ascending time order, because the window is cut out by binary search.
   */
  data: Point[]
  sTimestamp: number
  pointSize: number
  marketOpen: boolean
  code: string
  /** The round length in minutes. */
  interval: number
  /**
   * Ends of rounds and creation times of bets are in milliseconds, unlike the window and the
   * points.
   */
  rounds: { endTime: number }[]
  /** The user's bets on all products. */
  position: {
    endTime: number
    list: Pick<Bet, 'id' | 'createTime' | 'livePrice' | 'commodityCode' | 'interval' | 'buy'>[]
  }[]
}

/**
 * Both ends are included: from 35890 to 36050 this gives 35940 and 36000.
 */
function wholeMinutes(start: number, end: number) {
  const first = Math.ceil(start / 60)
  return Array.from({ length: Math.floor(end / 60) - first + 1 }, (_, at) => (first + at) * 60)
}

function betsIn({ position, code, interval }: ChartInput, start: number, end: number) {
  // Rounds that ended by the window's start are dropped before their bets are looked at.
  return position
    .filter(({ endTime }) => endTime / 1000 > start)
    .flatMap(({ list }) => list)
    .filter((bet) => bet.commodityCode === code && bet.interval === interval)
    .map(({ id, createTime, livePrice, buy }) => ({
      id,
      timestamp: createTime / 1000,
      price: livePrice,
      buy,
    }))
    .filter(({ timestamp }) => start < timestamp && timestamp < end)
}

/** When the current round settles, and when betting closes for the open round. */
function roundTimes(now: number, interval: number) {
  // A time already on a multiple moves on to the next one: 120 with a length of 60 gives 180.
  const nextMultiple = (time: number, length: number) => time - (time % length) + length
  // The pause is added before rounding and taken off afterwards. With a pause of 30, second 25
  // becomes 55, rounds to 60 and closes at 30; at second 30 the next close is already 90.
  return {
    delivery: nextMultiple(now, interval * 60),
    buyLimit: nextMultiple(now + pauseSeconds, interval === 2 ? 120 : 60) - pauseSeconds,
  }
}

/** Everything that the line chart draws, with its coordinates. */
export function chartDataOf(input: ChartInput) {
  // Higher prices get a smaller y: the scale's top lies at `yTopHeight` and its bottom at the foot
  // of the band. With a top of 828 and a span of 15, 813 lands at 340.
  const { data, sTimestamp: start, pointSize } = input
  const end = start + pointSize
  const secondWidth = areaWidth / pointSize
  const { areaData, periodData } = getAreaData(data, input.rounds, start, end)
  const scale = getYLabel(areaData, input.code)
  const x = (time: number) => (time - start) * secondWidth
  const y = (price: number) => (scale ? (polyHeight * (scale.max - price)) / scale.diff + yTopHeight : topY)
  const placed = <Mark extends Point>(mark: Mark) => ({ ...mark, x: x(mark.timestamp), y: y(mark.price) })

  const newest = data.at(-1)
  // Without a point or with the market closed there are no times, which removes both round marks.
  const times = newest && input.marketOpen ? roundTimes(newest.timestamp, input.interval) : undefined
  // The newest price can lie outside the scale after a drag, so its y is clamped to keep the tag
  // in view. Bets need a scale and are left out without one.
  return {
    secondWidth,
    yScale: scale?.yLabel.map((price) => ({ price, y: y(price) })) ?? [],
    xAxis: newest ? wholeMinutes(start, end).map((timestamp) => ({ timestamp, x: x(timestamp) })) : [],
    pointXY: areaData.map(({ timestamp, price }) => ({ x: x(timestamp), y: y(price) })),
    periodPoint: periodData.map(placed),
    betPoint: scale ? betsIn(input, start, end).map(placed) : [],
    lastPoint: newest && {
      ...placed(newest),
      y: Math.min(height, Math.max(topY, y(newest.price))),
      isInWindow: newest.timestamp < end,
    },
    deliveryPoint: times && times.delivery <= end ? { x: x(times.delivery) } : undefined,
    buyLimitPoint:
      newest && times && times.buyLimit <= end
        ? { x: x(times.buyLimit), count: times.buyLimit - newest.timestamp }
        : undefined,
  }
}

/**
 * Derived from the result, so a new field reaches the layers without a second declaration.
 */
export type ChartData = ReturnType<typeof chartDataOf>
