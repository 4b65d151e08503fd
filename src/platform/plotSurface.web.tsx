import { SVGRenderer } from 'echarts/renderers'
import type { PlotSurfaceProps } from './plotSurface'

export const plotRenderer = SVGRenderer

export const PlotSurface = ({ width, height, ref }: PlotSurfaceProps) => (
  <div ref={ref} style={{ width, height }} />
)
