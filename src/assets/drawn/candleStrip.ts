import { short, svg } from './line'

// Closing heights of a market that climbs, falls back and climbs again.
const closes = [
  44, 40, 42, 36, 38, 33, 28, 31, 26, 20, 23, 17, 12, 15, 21, 18, 25, 30, 27, 34, 40, 37, 43, 48, 45, 50, 46,
  41, 44, 37, 33, 36, 29, 24, 27, 20, 14, 17, 11,
]

/** A strip of candles, 340 × 65.308, in the two colours of a rise/fall scheme. */
export function candleStrip(rise: string, fall: string) {
  const step = 340 / (closes.length - 1)
  const candles = closes.slice(1).map((close, at) => {
    const open = closes[at]!
    const [top, bottom] = [Math.min(open, close), Math.max(open, close)]
    const left = short(at * step + step / 2)
    const wick = 3 + ((at * 7) % 5)
    return {
      rises: close < open,
      path: `M${left - 2.75} ${top + 2}h5.5v${bottom - top + 2}h-5.5zM${left - 0.5} ${top + 2 - wick}h1v${bottom - top + 2 + 2 * wick}h-1z`,
    }
  })
  const side = (rises: boolean) =>
    candles
      .filter((candle) => candle.rises === rises)
      .map((candle) => candle.path)
      .join('')
  return svg(340, 65.308, `<path fill="${rise}" d="${side(true)}"/><path fill="${fall}" d="${side(false)}"/>`)
}
