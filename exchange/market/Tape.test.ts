/*
 * Checks that a tape's bars agree with one another at every tested resolution and with the
 * instrument's daily figures, and that live trading resembles the generated past. One seeded
 * market, ticked through five simulated minutes, serves the first two tests. The later ones build
 * their own, because they compare figures from before and after their own ticks.
 */
import { Market } from './Market'
import type { Bar, Period } from './Tape'

const day = 86_400_000
/**
 * Merges minute bars, oldest first, into the one bar they should add up to. The list must not be
 * empty, as the first and last bar are read unchecked.
 */
const summed = (bars: Bar[]) => ({
  open: bars[0]!.open,
  high: Math.max(...bars.map(({ high }) => high)),
  low: Math.min(...bars.map(({ low }) => low)),
  close: bars.at(-1)!.close,
  volume: expect.closeTo(
    bars.reduce((sum, { volume }) => sum + volume, 0),
    2,
  ),
})

const market = new Market(1)
const instrument = market.instrument('BTCUSDT')!
/**
 * Lies five minutes ahead of the clock, so the loop below makes 15 ticks, 20 seconds apart, and
 * the tape holds live minutes as well as generated ones.
 */
const now = Date.now() + 5 * 60_000
for (let time = Date.now(); time < now; time += 20_000) market.tick(time)

it.each<Period>([5, 240, 1440, 'W', 'M'])('makes a bar of %s from its minutes', (period) => {
  // Seventy days contain at least two starts of a month, so even 'M' yields a finished bar and the
  // running one after it.
  const [before, last] = instrument.tape.bars(period, now - 70 * day, now, now).slice(-2)
  expect(before).toMatchObject(summed(instrument.tape.bars(1, before!.time, last!.time - 1, now)))
  expect(last).toMatchObject({ open: before!.close, close: Number(instrument.price) })
})

it('agrees with the figures of the day', () => {
  const { max, min, volume } = instrument.card(now)
  // The market started five minutes before `now`, so this window covers the whole generated day
  // plus the live minutes.
  const bars = instrument.tape.bars(1, now - day - 5 * 60_000, now, now)
  const { high, low } = summed(bars)
  expect([high, low]).toEqual([expect.closeTo(max, 0), expect.closeTo(min, 0)])
  expect(bars.reduce((sum, bar) => sum + bar.volume, 0) / volume).toBeCloseTo(1, 2)
})

it.each(['BTCUSDT', 'BTC-USDT', 'DOG-USDT'])('trades %s at the pace of its past', (code) => {
  const live = new Market(1)
  const start = Date.now()
  const traded = live.instrument(code)!
  const perMinute = traded.card(start).volume / 1440
  for (let time = start; time < start + 60_000; time += 250) live.tick(time)
  // Volume gained in the simulated minute, measured in average minutes of the past day: 1 means
  // the same pace, 5 five times as much.
  const pace = (traded.card(start).volume - perMinute * 1440) / perMinute
  expect(pace).toBeGreaterThan(0.2)
  expect(pace).toBeLessThan(5)
})

it('moves as much after the start as in the day before', () => {
  const pace = 30_000
  // The loop below must step by this same pace, since the market scales each move to the time a
  // tick stands for.
  const live = new Market(1, undefined, pace)
  const start = Date.now()
  for (let time = start; time < start + day; time += pace) live.tick(time)
  const { tape } = live.instrument('BTCUSDT')!
  // The mean relative change between open and close of the five-minute bars in one day.
  const wildness = (from: number) => {
    const moves = tape
      .bars(5, from, from + day, start + day)
      .map(({ open, close }) => Math.abs(close / open - 1))
    return moves.reduce((sum, move) => sum + move, 0) / moves.length
  }
  const change = wildness(start) / wildness(start - day)
  expect(change).toBeGreaterThan(0.7)
  expect(change).toBeLessThan(1.4)
})
