/*
 * Draws the grid as a single path, then the price labels to the right of the plot and the time
 * labels below it. Coordinates come ready-made from the chart data, so the work left here is
 * wording the prices and times.
 */
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { Path } from 'react-native-svg'
import { TimeZone } from '@/core/time/TimeZone'
import { chartConfig } from './chartConfig'
import type { ChartData } from './chartDataOf'
import { Label } from './Label'

const { areaWidth, areaHeight, yLabelWidth, fontSize, halfFonSize, labelColor, dividerColor } = chartConfig

const TimeLabel = observer(({ x, timestamp }: ChartData['xAxis'][number]) => {
  // Read for the memo's sake: with `timestamp` as the sole dependency, a label already on screen
  // would keep its old text after the offset changes.
  const zone = TimeZone.utcOffset
  // biome-ignore lint/correctness/useExhaustiveDependencies: the zone decides how a time is written.
  const text = useMemo(() => TimeZone.formatTime(timestamp * 1000, 'HH:mm'), [timestamp, zone])
  return (
    <Label x={x} y={areaHeight + fontSize + 3} color={labelColor}>
      {text}
    </Label>
  )
})

/** The grid with its prices and times. */
export function Axes({ yScale, xAxis }: Pick<ChartData, 'yScale' | 'xAxis'>) {
  // Each piece begins with its own `M`, so the joined string still draws separate lines.
  const grid = [
    ...yScale.map(({ y }) => `M0 ${y}H${areaWidth}`),
    ...xAxis.map(({ x }) => `M${x} 0V${areaHeight}`),
  ]
  return (
    <>
      <Path d={grid.join('')} stroke={dividerColor} />
      {yScale.map(({ price, y }) => (
        <Label key={Math.round(y)} x={areaWidth + yLabelWidth / 2} y={y + halfFonSize} color={labelColor}>
          {price.toFixed(2)}
        </Label>
      ))}
      {xAxis.map((tick) => (
        <TimeLabel key={tick.timestamp} {...tick} />
      ))}
    </>
  )
}
