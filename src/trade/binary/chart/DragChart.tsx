import { type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { chartConfig } from './chartConfig'
import { TimeChart } from './TimeChart'

/** A bet's dot is far smaller than a fingertip. */
const touchRadius = 16
/**
 * A finger that moves this far sideways drags the chart; one that moves up or down first scrolls the page.
 */
const dragThreshold = 8

function holdBet(touch: { x: number; y: number }) {
  const distance = ({ x, y }: typeof touch) => Math.hypot(x - touch.x, y - touch.y)
  const near = TimeChart.chartDataBuf?.betPoint.filter((mark) => distance(mark) <= touchRadius) ?? []
  const [nearest] = near.sort((a, b) => distance(a) - distance(b))
  if (nearest) trackerOf(BinaryPanel.chart)?.addShowRecord(nearest)
}

function endTouch() {
  TimeChart.setIsDragging(false)
  trackerOf(BinaryPanel.chart)?.clearShowRecord()
}

const dragGesture = () =>
  Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-dragThreshold, dragThreshold])
    .failOffsetY([-2 * dragThreshold, 2 * dragThreshold])
    .onBegin(holdBet)
    .onStart(() => TimeChart.setIsDragging(true))
    .onChange(({ changeX }) => TimeChart.horizontalDrag(changeX, chartConfig.areaWidth))
    .onFinalize(endTouch)

/** Handles touches on the chart: a drag moves its window, a finger on a bet shows that bet. */
export function DragChart({ children }: { children: ReactNode }) {
  const [gesture] = useState(dragGesture)
  useEffect(() => endTouch, [])
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View testID="time-chart" collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  )
}
