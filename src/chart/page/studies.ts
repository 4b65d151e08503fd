/*
 * Turns bars and the user's settings into the plots that an indicator draws. One table maps each
 * indicator key to a function that takes closes, volumes or whole bars, runs them through the
 * calculations of './series' and gives the results their titles and colours. Those calculations
 * are chained: an average may run over the output of another one, and lines are combined index by
 * index, so a series has to stay aligned with its bars. A second, partial table tells how many
 * bars a value depends on. Nothing is kept between calls.
 */
import type { AverageLine, IndicatorKey, Indicators } from '../settings/indicators'
import type { Bar } from './readBars'
import {
  deviation,
  ema,
  minus,
  onBalanceVolume,
  rsi,
  type Series,
  sar,
  sma,
  stochastic,
  wilder,
} from './series'

/** One line of an indicator, or its dots or columns. Columns have the colours of rise and fall. */
export type Plot = { title: string; values: Series; color?: string; shape?: 'circle' | 'bar' }
type Study<Settings> = (bars: Bar[], settings: Settings) => Plot[]

/** For the lines that the settings give no colour. */
const neutral = '#999999'

const closesOf = (bars: Bar[]) => bars.map(({ close }) => close)
const rangeShare = (bars: Bar[], length: number) =>
  stochastic(
    closesOf(bars),
    length,
    bars.map(({ high }) => high),
    bars.map(({ low }) => low),
  )

/**
 * MA and EMA differ only in the averaging function passed in. A line that is unchecked or has the
 * number 0 gives no plot, so the result can be empty; a checked line of 5 under MA is titled
 * "MA5".
 */
const averages =
  (name: string, average: typeof sma): Study<AverageLine[]> =>
  (bars, lines) =>
    lines
      .filter(({ checked, number }) => checked && number > 0)
      .map(({ number, color }) => ({ title: name + number, color, values: average(closesOf(bars), number) }))

const studies: { [Key in IndicatorKey]: Study<Indicators[Key]> } = {
  MA: averages('MA', sma),
  EMA: averages('EMA', ema),
  BOLL(bars, { length, mult, median, upper, lower }) {
    const [middle, spread] = [sma(closesOf(bars), length), deviation(closesOf(bars), length)]
    // The side is 1 for the upper band and -1 for the lower: with a middle of 100, a spread of 3
    // and a mult of 2 they lie at 106 and 94.
    const band = (side: number) => middle.map((value, at) => value + side * mult * spread[at]!)
    return [
      { title: `BOLL(${length},${mult})`, color: median, values: middle },
      { title: 'UP', color: upper, values: band(1) },
      { title: 'DN', color: lower, values: band(-1) },
    ]
  },
  SAR: (bars, settings) => [
    { title: 'SAR', shape: 'circle', color: settings.color, values: sar(bars, settings) },
  ],
  VOL(bars, { length, color }) {
    const volumes = bars.map(({ volume }) => volume)
    return [
      { title: 'VOL', shape: 'bar', values: volumes },
      { title: `MA${length}`, color, values: sma(volumes, length) },
    ]
  },
  MACD(bars, { fastLength, slowLength, signalLength, macd, signal }) {
    const difference = minus(ema(closesOf(bars), fastLength), ema(closesOf(bars), slowLength))
    // The signal averages the difference, not the closes, so the difference must come first. With
    // a difference of 3 and an average of 2, the column is 1.
    const average = ema(difference, signalLength)
    return [
      { title: `MACD(${fastLength},${slowLength},${signalLength})`, color: macd, values: difference },
      { title: 'Signal', color: signal, values: average },
      { title: 'Hist', shape: 'bar', values: minus(difference, average) },
    ]
  },
  KDJ(bars, { k, d, smooth, kColor, dColor }) {
    // K smooths the range share and D smooths K again. J stretches their gap and may leave the
    // range of both: K 90 and D 60 give 3 * 90 - 2 * 60 = 150.
    const fast = wilder(rangeShare(bars, k), smooth)
    const slow = wilder(fast, d)
    return [
      { title: 'K', color: kColor, values: fast },
      { title: 'D', color: dColor, values: slow },
      { title: 'J', color: neutral, values: fast.map((value, at) => 3 * value - 2 * slow[at]!) },
    ]
  },
  RSI(bars, { lengthRSI, lengthSmooth, color }) {
    const strength = rsi(closesOf(bars), lengthRSI)
    return [
      { title: `RSI${lengthRSI}`, color, values: strength },
      { title: `MA${lengthSmooth}`, color: neutral, values: sma(strength, lengthSmooth) },
    ]
  },
  OBV(bars, { length, color }) {
    const balance = onBalanceVolume(bars)
    return [
      { title: 'OBV', color, values: balance },
      { title: `MA${length}`, color: neutral, values: sma(balance, length) },
    ]
  },
  WR: (bars, { length, color }) => [
    { title: `WR${length}`, color, values: rangeShare(bars, length).map((share) => share - 100) },
  ],
  StochRSI(bars, { lengthRSI, lengthStoch, smoothK, smoothD, k, d }) {
    // Here the stochastic runs over the RSI instead of prices, so it gets no highs and lows of the
    // bars.
    const fast = sma(stochastic(rsi(closesOf(bars), lengthRSI), lengthStoch), smoothK)
    return [
      { title: 'StochRSI K', color: k, values: fast },
      { title: 'D', color: d, values: sma(fast, smoothD) },
    ]
  },
}

/** What an indicator draws over some bars with the user's parameters and colours. */
export const plotsOf = <Key extends IndicatorKey>(key: Key, bars: Bar[], indicators: Indicators) =>
  studies[key](bars, indicators[key])

/** How many bars a value is worked out from, where that isn't all the bars before it. */
const spans: { [Key in IndicatorKey]?: (settings: Indicators[Key]) => number } = {
  MA: (lines) => Math.max(...lines.map(({ number }) => number)),
  BOLL: ({ length }) => length,
  VOL: ({ length }) => length,
  WR: ({ length }) => length,
}

/**
 * Gives undefined for an indicator without an entry, such as EMA, where each value carries on from
 * the one before. Callers must handle that case.
 */
export const spanOf = <Key extends IndicatorKey>(key: Key, indicators: Indicators) =>
  spans[key]?.(indicators[key])
