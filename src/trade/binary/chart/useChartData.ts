/*
 * Chooses between computing a drawing from the store and reusing the stored one, and saves
 * whichever was rendered.
 */
import { useEffect } from 'react'
import { Core } from '@/core/Core'
import type { Issues } from '@/models/margin/binary/Issues'
import { chartDataOf } from './chartDataOf'
import { TimeChart } from './TimeChart'

/** The live drawing, or the last one shown while a newly chosen product loads. */
export function useChartData(tracker: Issues) {
  // The flag turns false when the store starts over with another tracker and true again once ticks
  // are in or a reload is made.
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
  // A reused drawing is the same object, so the effect runs again just for newly computed ones.
  useEffect(() => TimeChart.setChartDataBuf(chartData), [chartData])
  return chartData
}
