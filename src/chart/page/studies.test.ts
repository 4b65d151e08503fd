/*
 * Runs every listed indicator over five bars with short lengths and compares the last value of
 * each plot with known results. The lengths differ from plot to plot where it matters, so a
 * mixed-up setting would show.
 */
import { defaultIndicators, type IndicatorKey, type Indicators } from '../settings/indicators'
import { plotsOf } from './studies'

const bars = [10, 12, 11, 15, 13].map((close, at) => ({
  timestamp: at,
  open: close,
  high: close + 1,
  low: close - 1,
  close,
  volume: at + 1,
}))
const line = (number: number, checked = true) => ({ checked, number, color: '' })
const { BOLL, SAR, VOL, MACD, KDJ, RSI, OBV, WR, StochRSI } = defaultIndicators

/**
 * Of the four MA lines only those of 3 and 5 are expected: one has a length of 0 and one is
 * unchecked. Their last values are 39 / 3 = 13 and 61 / 5 = 12.2.
 */
const settings: Indicators = {
  MA: [line(3), line(0), line(2, false), line(5)],
  EMA: [line(3)],
  BOLL: { ...BOLL, length: 2, mult: 3 },
  SAR: { ...SAR, start: 0.02, increment: 0.03, maximum: 0.07 },
  VOL: { ...VOL, length: 0 },
  MACD: { ...MACD, fastLength: 1, slowLength: 3, signalLength: 2 },
  KDJ: { ...KDJ, k: 3, smooth: 2, d: 2 },
  RSI: { ...RSI, lengthRSI: 2, lengthSmooth: 2 },
  OBV: { ...OBV, length: 2 },
  WR: { ...WR, length: 3 },
  StochRSI: { ...StochRSI, lengthRSI: 2, lengthStoch: 2, smoothK: 1, smoothD: 2 },
}

// Worked out by hand.
it.each<[IndicatorKey, number[]]>([
  ['MA', [13, 12.2]],
  ['EMA', [13]],
  ['BOLL', [14, 17, 11]],
  ['SAR', [9.676]],
  ['VOL', [5, Number.NaN]],
  ['MACD', [0, 1 / 3, -1 / 3]],
  ['KDJ', [58.33, 62.5, 50]],
  ['RSI', [52.63, 71.77]],
  ['OBV', [-2, 0.5]],
  ['WR', [-50]],
  ['StochRSI', [0, 50]],
])('works out %s with the parameters of the user', (key, last) => {
  // Rounded texts hide floating-point noise, and NaN becomes "NaN" on both sides, so the missing
  // VOL average can be compared as well.
  const values = plotsOf(key, bars, settings).map((plot) => plot.values.at(-1)?.toFixed(2))
  expect(values).toEqual(last.map((value) => value.toFixed(2)))
})
