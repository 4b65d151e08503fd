import type { Point } from './TimeChart'

/** The unit of each product's scale, in hundredths. */
const yScaleTicks: Record<string, number> = { BTCUSDT: 1000, ETHUSDT: 100, NQ: 500 }
const usualTick = 5
/** Steps between the top and the bottom label, and the minimum span in units. */
const [yScaleNumber, yScaleMult] = [3, 3]

const numFix = (value: number) => Math.round(value * 100) / 100

/** The price scale that covers some points: its top, its span and its labels from the top down. */
export function getYLabel(points: Point[], code: string) {
  if (!points.length) return undefined
  const prices = points.map(({ price }) => price)
  const [low, high] = [Math.min(...prices), Math.max(...prices)]
  const unit = numFix((yScaleTicks[code] ?? usualTick) * 0.01)
  const span = Math.max(high - low, unit * yScaleMult)
  const step = numFix(unit * Math.ceil(span / yScaleNumber / unit))
  const max = numFix(unit * Math.ceil(((high + low) / 2 + numFix(step * yScaleNumber) / 2) / unit))
  const steps = max - step * yScaleNumber > low ? yScaleNumber + 1 : yScaleNumber
  const yLabel = Array.from({ length: steps + 1 }, (_, at) => numFix(max - at * step))
  return { max, diff: numFix(step * steps), yLabel }
}
