import SvgChart, { SVGRenderer } from '@wuba/react-native-echarts/svgChart'
import type { Ref } from 'react'

export type PlotSurfaceProps = { width: number; height: number; ref: Ref<HTMLDivElement> }

export const plotRenderer = SVGRenderer

/** What echarts draws on. Its `ref` stands in for an element of a web page. */
export const PlotSurface = ({ width, height, ref }: PlotSurfaceProps) => (
  <SvgChart ref={ref} style={{ width, height }} />
)
