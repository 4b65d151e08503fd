// One by one, each registering itself: the library's index files would bring every other chart along.
import 'echarts/lib/chart/bar'
import 'echarts/lib/chart/line'
import 'echarts/lib/component/dataZoomInside'
import 'echarts/lib/component/grid'
import 'echarts/lib/component/legendPlain'
import 'echarts/lib/component/tooltip'
import { type ECharts, init, use as register } from 'echarts/core'
import { useEffect, useRef } from 'react'
import { getGlobalFontFamily } from '@/core/theme/parseFont'
import { PlotSurface, plotRenderer } from '@/platform/plotSurface'
import { useLatest } from '../useLatest'
import type { EchartOptions } from './EchartOptions'

// Must run before `init` below asks for the 'svg' renderer.
register(plotRenderer)

type OnCategory = (category?: string) => void
type Props = { options: EchartOptions; width: number; height: number; onCategory?: OnCategory }

/**
 * Makes a pointer handler that turns a position into a category of the first x axis. With Mon, Tue
 * and Wed, index 2 reports 'Wed'; a position without a category reports undefined.
 */
function chartMouseHandlerWithCallBack(chart: ECharts, { xAxis }: EchartOptions, report: OnCategory) {
  // `xAxis` may be a single axis or an array; `flat` makes both a list.
  const [axis] = [xAxis].flat()
  const categories = (axis && 'data' in axis && axis.data) || []
  return ({ offsetX, offsetY }: { offsetX: number; offsetY: number }) => {
    // When nothing can be converted the index becomes -1, which finds no category.
    const [index = -1] = chart.convertFromPixel({ gridIndex: 0 }, [offsetX, offsetY]) ?? []
    const category = categories[index]
    report(typeof category === 'object' ? String(category.value) : category?.toString())
  }
}

/** The part of `Echart` that imports the library. */
export function Plot(props: Props) {
  const { options } = props
  const surface = useRef<HTMLDivElement>(null)
  const latest = useLatest(props)

  useEffect(() => {
    if (!surface.current) return
    // Read through the ref, so a new callback or size doesn't rerun the effect and rebuild the
    // chart. The callback present at that time stays in use.
    const { width, height, onCategory } = latest.current
    const chart = init(surface.current, 'dark', { renderer: 'svg', width, height })
    // The dark theme would paint its own background.
    const ownLook = { backgroundColor: 'transparent', textStyle: { fontFamily: getGlobalFontFamily() } }
    // `options` comes last, so a `textStyle` in it replaces the whole default, font included.
    chart.setOption({ ...ownLook, ...options })
    if (onCategory) {
      const handlePointer = chartMouseHandlerWithCallBack(chart, options, onCategory)
      // Events of the drawing layer also fire over empty space, where those of the chart's own
      // elements would not.
      for (const event of ['click', 'mouseup', 'mousemove'] as const) chart.getZr().on(event, handlePointer)
    }
    // Frees the surface before new options start another chart on it.
    return () => chart.dispose()
  }, [options, latest])

  return <PlotSurface ref={surface} width={props.width} height={props.height} />
}
