/*
 * Composes the chart's layers from one shared drawing, in paint order, so later layers cover
 * earlier ones.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import Svg from 'react-native-svg'
import type { Issues } from '@/models/margin/binary/Issues'
import { Axes } from './Axes'
import { BetMarks } from './BetMarks'
import { chartConfig } from './chartConfig'
import { PriceLine } from './PriceLine'
import { RoundMarks } from './RoundMarks'
import { TimeChart } from './TimeChart'
import { useChartData } from './useChartData'

export const LineChart = observer(({ tracker }: { tracker: Issues }) => {
  const chartData = useChartData(tracker)
  // Runs once per mount, after the effect in `useChartData` has stored the first drawing. The
  // reload makes the store take its points afresh from the tick list.
  useEffect(() => TimeChart.reload(), [])
  return (
    <Svg width={chartConfig.width} height={chartConfig.height}>
      <Axes {...chartData} />
      <PriceLine {...chartData} />
      <BetMarks {...chartData} />
      <RoundMarks {...chartData} />
    </Svg>
  )
})
