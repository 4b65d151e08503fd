/*
 * Puts the page together: the drawing inside the touch handler, then the market hours badge and
 * the loading spinner on top. The store decides which points and window are shown, `chartDataOf`
 * turns them into coordinates, and the layers draw those. Each drawing is also handed back to the
 * store, where it serves as the picture during loading and as the positions against which touches
 * on bets are tested.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import Svg from 'react-native-svg'
import { MarketClosedBadge } from '@/chart/MarketClosedBadge'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import type { Issues } from '@/models/margin/binary/Issues'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { Axes } from './Axes'
import { BetMarks } from './BetMarks'
import { chartConfig } from './chartConfig'
import { chartDataOf } from './chartDataOf'
import { DragChart } from './DragChart'
import { PriceLine } from './PriceLine'
import { RoundMarks } from './RoundMarks'
import { TimeChart } from './TimeChart'

/** The live drawing, or the last one shown while a newly chosen product loads. */
function useChartData(tracker: Issues) {
  // On the first load there is no stored drawing yet, so a live one is computed, even from an
  // empty line.
  const frozen = TimeChart.isChangeDataBuf ? undefined : TimeChart.chartDataBuf
  const chartData =
    frozen ??
    chartDataOf({
      data: TimeChart.line.data,
      sTimestamp: TimeChart.sTimestamp,
      pointSize: TimeChart.getPointSize(),
      marketOpen: TimeChart.marketOpen,
      code: tracker.detail.code,
      interval: tracker.interval,
      rounds: tracker.record,
      position: Core.Launcher.game.position,
    })
  // Saved after the commit, so the store holds what was really rendered. `chartDataBuf` isn't
  // observable, so saving it causes no further render.
  useEffect(() => TimeChart.setChartDataBuf(chartData), [chartData])
  return chartData
}

const LineChart = observer(({ tracker }: { tracker: Issues }) => {
  const chartData = useChartData(tracker)
  // Mounting restarts the product's data. A change of `tracker` alone doesn't run this again; the
  // store itself then starts over.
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

/**
 * Kept as an observer of its own, so a change in loading needn't render the whole view. The cover
 * ignores pointer events, so touches reach the chart beneath.
 */
const LoadingChart = observer(() =>
  TimeChart.isLoading ? (
    <ActivityIndicator size={60} color={appTheme.colors.grey5} style={styles.cover} />
  ) : null,
)

/** The live price line of the page's product, with its rounds and the user's bets. */
export const TimeChartView = observer(() => {
  const tracker = trackerOf(BinaryPanel.chart)
  const card = Core.Launcher.cfd.trade.chart[tracker?.detail.contractCode ?? '']
  return (
    <View style={styles.box}>
      <DragChart>{tracker && <LineChart tracker={tracker} />}</DragChart>
      <MarketClosedBadge hours={card?.config} />
      <LoadingChart />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { height: chartConfig.height, overflow: 'hidden' },
  cover: { position: 'absolute', inset: 0, pointerEvents: 'none' },
})
