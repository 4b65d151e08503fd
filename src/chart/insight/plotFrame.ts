import type { EchartOptions } from '@/components/charts/EchartOptions'
import { appTheme } from '@/core/theme/appTheme'
import { hexToRgb } from '@/core/theme/hexa'
import { getGlobalFontFamily } from '@/core/theme/parseFont'
import { TimeZone } from '@/core/time/TimeZone'
import { CHART_CONSTANTS } from './CHART_CONSTANTS'

const { colors } = appTheme
const { SLIDER_MIN, SLIDER_MAX, STRAT, END, TOP, BOTTOM } = CHART_CONSTANTS
const smallText = { color: colors.grey5, fontSize: 9 }

type Frame = {
  /** Newest first. */
  times: number[]
  /** The names of the two bar series and of the line, as the legend lists them. */
  legend: [string, string, string]
  legendSize: number
  /** The space left and right of the plot. */
  side: number
}

/** What the two statistics charts have in common. */
export const plotFrame = ({ times, legend, legendSize, side }: Frame): EchartOptions => ({
  textStyle: { fontFamily: getGlobalFontFamily(), fontSize: 10 },
  tooltip: {
    trigger: 'axis',
    axisPointer: { type: 'cross', label: { fontSize: 9, padding: 4, backgroundColor: colors.grey6 } },
    position: [42, 12],
    textStyle: smallText,
    borderColor: colors.grey4,
    backgroundColor: hexToRgb(colors.white, 0.9).rgba,
  },
  legend: {
    top: 6,
    left: 15,
    itemWidth: 20,
    itemHeight: 8,
    textStyle: { ...smallText, fontSize: legendSize },
    data: legend.map((name, index) => (index < 2 ? { name, icon: 'rect' } : { name })),
  },
  grid: { top: TOP, bottom: BOTTOM, left: side, right: side },
  xAxis: {
    type: 'category',
    inverse: true,
    data: times.map((time) => TimeZone.formatTime(time, 'MM-DD HH:mm')),
    axisPointer: { type: 'shadow' },
    axisLabel: smallText,
    axisLine: { lineStyle: { color: colors.grey4 } },
  },
  dataZoom: {
    type: 'inside',
    start: STRAT,
    end: END,
    minSpan: SLIDER_MIN,
    maxSpan: SLIDER_MAX,
    // A finger that moves up or down still scrolls the page.
    preventDefaultMouseMove: false,
  },
})

export const valueAxis = (formatter: (value: number) => string, hasLines = true) => ({
  type: 'value' as const,
  axisLabel: { ...smallText, formatter },
  // Where the cross-hair stands, in the axis's own short form: the full figure is wider than the margin.
  axisPointer: {
    label: {
      formatter: ({ value }: { value: unknown }) => formatter(Number(Number(value).toPrecision(4))),
    },
  },
  splitLine: { show: hasLines, lineStyle: { color: colors.grey2 } },
})

export const lineOnSecondAxis = {
  type: 'line',
  yAxisIndex: 1,
  showSymbol: false,
  color: colors.yellow,
} as const
