/*
 * Holds the arithmetic of the indicators, as functions from a list of values or bars to a list of
 * the same length. Most of them run on one rolling window, which yields NaN until enough values
 * have come. NaN also passes through the sums, so a series built on another one starts later by
 * itself.
 */
import type { Bar } from './readBars'

/** One value for each bar; NaN where there is none yet. A length of 0 gives none at all. */
export type Series = number[]

/** Computes each value from a window of the last `length` values. */
function rolling(values: Series, length: number, of: (from: number, to: number) => number): Series {
  // With a length of 3, indexes 0 and 1 give NaN and index 2 is worked out from values 0 to 2,
  // both ends included.
  return values.map((_, at) => (length < 1 || at < length - 1 ? Number.NaN : of(at - length + 1, at)))
}

function folded(values: Series, length: number, fold: (result: number, value: number) => number): Series {
  return rolling(values, length, (from, to) => {
    let result = values[from]!
    for (let at = from + 1; at <= to; at += 1) result = fold(result, values[at]!)
    return result
  })
}

export const sma = (values: Series, length: number) =>
  rolling(values, length, (from, to) => {
    let sum = 0
    for (let at = from; at <= to; at += 1) sum += values[at]!
    return sum / length
  })

/** Starts at the simple average, then gives each new value a weight. */
function smoothed(values: Series, length: number, weight: number): Series {
  // Carried from one window to the next, so this relies on `rolling` going through the values from
  // oldest to newest.
  let average = Number.NaN
  return rolling(values, length, (from, to) => {
    // While the window still holds a NaN the sum is NaN too, and the next value tries again. The
    // average thus starts at the first full window of real numbers.
    if (Number.isNaN(average))
      average = values.slice(from, to + 1).reduce((sum, value) => sum + value) / length
    else average += weight * (values[to]! - average)
    return average
  })
}

/**
 * A length of 3 gives each new value a weight of 1/2 here, and of 1/3 in `wilder`.
 */
export const ema = (values: Series, length: number) => smoothed(values, length, 2 / (length + 1))
export const wilder = (values: Series, length: number) => smoothed(values, length, 1 / length)
export const minus = (values: Series, others: Series) => values.map((value, at) => value - others[at]!)

export function deviation(values: Series, length: number): Series {
  const means = sma(values, length)
  return rolling(values, length, (from, to) => {
    let squares = 0
    // Each value is measured against the mean of the window's end, not against the mean of its own
    // bar.
    for (let at = from; at <= to; at += 1) squares += (values[at]! - means[to]!) ** 2
    return Math.sqrt(squares / length)
  })
}

/** Each value's position between the lowest low and the highest high, from 0 to 100. */
export function stochastic(values: Series, length: number, highs = values, lows = values): Series {
  const [tops, bottoms] = [folded(highs, length, Math.max), folded(lows, length, Math.min)]
  return values.map((value, at) => {
    const range = tops[at]! - bottoms[at]!
    // A flat window has no range to divide by, so the value counts as being in the middle.
    return range === 0 ? 50 : (100 * (value - bottoms[at]!)) / range
  })
}

export function rsi(closes: Series, length: number): Series {
  // The first close has no change, so the averages below start one bar later.
  const changes = closes.map((close, at) => close - (closes[at - 1] ?? Number.NaN))
  const gains = wilder(
    changes.map((change) => Math.max(change, 0)),
    length,
  )
  const moves = wilder(changes.map(Math.abs), length)
  // Moves hold gains and losses together, so this is the gains' share of all movement. For closes
  // 10, 12, 11, 15, 13 and a length of 2 the last averages are 1.25 and 2.375, which gives 52.63.
  return gains.map((gain, at) => (moves[at] === 0 ? 50 : (100 * gain) / moves[at]!))
}

export function onBalanceVolume(bars: Bar[]): Series {
  let balance = 0
  return bars.map(({ close, volume }, at) => {
    // A higher close adds the bar's volume, a lower one takes it away, and an equal one changes
    // nothing. The first bar is compared with itself and gives 0.
    balance += Math.sign(close - (bars[at - 1]?.close ?? close)) * volume
    return balance
  })
}

type Acceleration = { start: number; increment: number; maximum: number }

/** The parabolic stop and reverse. */
export function sar(bars: Bar[], { start, increment, maximum }: Acceleration): Series {
  const [first, second] = bars
  if (!first || !second) return bars.map(() => Number.NaN)
  // The first two closes decide the starting direction; the stop then starts at the far side of
  // the first bar.
  let isRising = second.close >= first.close
  let [stop, extreme] = isRising ? [first.low, first.high] : [first.high, first.low]
  let factor = start
  return bars.map(({ high, low }, at) => {
    if (!at) return Number.NaN
    const [before, earlier] = [bars[at - 1]!, bars[at - 2] ?? first]
    stop += factor * (extreme - stop)
    // The stop may not move past the lows of the two bars before while rising, nor past their
    // highs while falling.
    stop = isRising ? Math.min(stop, before.low, earlier.low) : Math.max(stop, before.high, earlier.high)
    if (isRising ? low < stop : high > stop) {
      isRising = !isRising
      // On a turn the stop jumps to the extreme of the run that just ended, or to this bar's own
      // if that lies further out.
      stop = isRising ? Math.min(extreme, low) : Math.max(extreme, high)
      extreme = isRising ? high : low
      factor = start
    } else if (isRising ? high > extreme : low < extreme) {
      extreme = isRising ? high : low
      // The factor grows only when a bar sets a new extreme, and the stop feels it from the next
      // bar on.
      factor = Math.min(factor + increment, maximum)
    }
    return stop
  })
}
