/*
 * Drives a BarFeed with the calls that the charting library makes, and checks the bars and states
 * that come out. The history is mocked and the clock is fake, so each test decides what a load
 * answers and when time passes. Bars from the history and from quotes land in one list, in the
 * order in which they arrive.
 */
import type { KLineData } from 'klinecharts'
import { month } from '../resolutions'
import { BarFeed, type FeedState } from './BarFeed'
import { fetchBars } from './fetchBars'

jest.mock('./fetchBars')

const start = Date.UTC(2026, 1, 1)
const bar = { timestamp: start, open: 10, high: 12, low: 9, close: 11, volume: 5 }
const history = jest.mocked(fetchBars)

/** A feed, driven as the charting library drives it. */
function openFeed() {
  const states: FeedState[] = []
  const drawn: KLineData[] = []
  const onGap = jest.fn()
  const feed = new BarFeed({ onState: (state) => states.push(state), onGap })
  const show = (symbol: string, minutes = 1) => {
    feed.unsubscribeBar()
    feed.select({ symbol, priceDigits: 2, historyUrl: '' }, minutes)
    return feed.getBars({
      type: 'init',
      timestamp: null,
      symbol: { ticker: symbol, pricePrecision: 2, volumePrecision: 2 },
      period: { type: 'minute', span: minutes },
      callback(bars) {
        drawn.push(...bars)
        // The feed can push bars only from here on, so a quote that comes before the history draws
        // nothing by itself.
        feed.subscribeBar({ callback: (newest) => drawn.push(newest) })
      },
    })
  }
  // The quote's time is in seconds, which the feed turns into milliseconds.
  const quote = (price: number, volume: number) => feed.takeQuote({ price, volume, now: Date.now() / 1000 })
  return { states, drawn, onGap, show, quote }
}

beforeEach(() => {
  // Half a minute into the first bar, so that a quote for one-minute bars still falls within it.
  jest.useFakeTimers({ now: start + 30_000 })
  history.mockReset().mockResolvedValue([bar])
})
afterEach(() => jest.useRealTimers())

it('moves the last bar with the quotes and opens one new bar on time', async () => {
  const { show, quote, drawn, onGap } = openFeed()
  await show('BTC')
  // The first quote moves the price but adds no volume. The second adds 1002 - 1000 = 2 to the
  // bar's 5.
  quote(11.5, 1000)
  quote(13, 1002)
  expect(drawn.at(-1)).toEqual({ ...bar, high: 13, close: 13, volume: 7 })

  // Many minutes pass, but only one bar opens, since the timer is set by a trade and not by the
  // bar it opens.
  jest.advanceTimersByTime(10 * 60_000)
  expect(drawn.at(-1)).toEqual({
    timestamp: start + 60_000,
    open: 13,
    high: 13,
    low: 13,
    close: 13,
    volume: 0,
  })
  expect(onGap).not.toHaveBeenCalled()
  // Ten minutes since the last trade are more than two bars, which makes a gap. The new bar opens
  // at its own price, as the last close is too old.
  quote(14, 1003)
  expect(drawn.at(-1)).toMatchObject({ timestamp: start + 10 * 60_000, open: 14 })
  expect(onGap).toHaveBeenCalled()
})

it('ends a month on its last day', async () => {
  const { show, quote, drawn } = openFeed()
  jest.setSystemTime(Date.UTC(2026, 1, 28, 23, 59))
  await show('BTC', month)
  // Two quotes are needed, as the first one doesn't start the timer for the next bar.
  quote(11, 1)
  quote(12, 2)
  jest.advanceTimersByTime(60_000)
  expect(drawn.slice(-2).map(({ timestamp }) => timestamp)).toEqual([start, Date.UTC(2026, 2, 1)])
})

it('opens no bar for the repeated last quote of a closed market', async () => {
  const { show, quote, drawn } = openFeed()
  jest.advanceTimersByTime(86_400_000)
  await show('GC')
  quote(11, 1000)
  quote(11, 1000)
  expect(drawn).toEqual([bar])
})

it('draws neither the late history nor the quote of the product before', async () => {
  const { show, quote, drawn } = openFeed()
  history.mockResolvedValueOnce([{ ...bar, close: 90_000 }])
  const overtaken = show('BTC')
  // This quote is only remembered, and selecting ETH drops it. Otherwise it would move the last
  // bar of ETH to 90001.
  quote(90_001, 1)
  await Promise.all([overtaken, show('ETH')])
  expect(drawn).toEqual([bar])
})

it('says that the history failed, and asks again by itself, less and less often', async () => {
  const { show, states, drawn } = openFeed()
  for (const failure of ['No network', 'Still none']) history.mockRejectedValueOnce(new Error(failure))
  await show('BTC')
  // The first retry falls within these three seconds and fails too. The second isn't due after 5.9
  // more, only after 6. Retries don't report 'loading' again.
  await jest.advanceTimersByTimeAsync(3000)
  await jest.advanceTimersByTimeAsync(5900)
  expect([states, drawn]).toEqual([['loading', 'failed', 'failed'], []])
  await jest.advanceTimersByTimeAsync(100)
  expect([states.at(-1), drawn]).toEqual(['ready', [bar]])
})
