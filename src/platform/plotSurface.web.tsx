import { SVGRenderer } from 'echarts/renderers'
import type { WheelEvent } from 'react'
import type { PlotSurfaceProps } from './plotSurface'

export const plotRenderer = SVGRenderer

// The chart library would keep the page below the pointer from scrolling.
const keepScrolling = (event: WheelEvent) => {
  if (!event.ctrlKey) event.stopPropagation()
}

export const PlotSurface = ({ width, height, ref }: PlotSurfaceProps) => (
  <div ref={ref} style={{ width, height }} onWheelCapture={keepScrolling} />
)
