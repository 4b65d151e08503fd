import type { EchartOptions } from '@/components/charts/EchartOptions'
import { appTheme } from '@/core/theme/appTheme'
import { dateConvertWithFormat } from '@/core/time/dateHelpers'

type Day = { date: string; netIncome?: number | null }
type Colors = { rise: string; fall: string }

const { colors } = appTheme

/** The end of the axis: a multiple of 15, so that each of its thirds is a round figure. */
const scaleOf = (days: Day[]) =>
  Math.ceil(Math.max(0, ...days.map(({ netIncome }) => Math.abs(netIncome ?? 0))) / 15) * 15

/** One bar a day around a middle line; nothing when no day has a profit or a loss. */
export function dailyBars(days: Day[], { rise, fall }: Colors): EchartOptions | undefined {
  const max = scaleOf(days)
  if (!max) return undefined
  const label = { fontSize: 10, color: colors.grey5 }
  const colorOf = (netIncome: number) => (netIncome > 0 && rise) || (netIncome < 0 && fall) || colors.grey5
  return {
    animation: false,
    grid: {
      top: 8,
      left: 0,
      right: 12,
      height: 208,
      outerBoundsMode: 'same',
      outerBoundsContain: 'axisLabel',
    },
    // The line above the chart shows the day's figure.
    tooltip: { trigger: 'axis', showContent: false, axisPointer: { type: 'line' } },
    xAxis: {
      type: 'category',
      data: days.map(({ date }) => date),
      axisLine: { show: false },
      axisTick: { show: false },
      axisLabel: { ...label, formatter: (date) => dateConvertWithFormat(date, 'MM-DD') ?? date },
    },
    yAxis: {
      type: 'value',
      min: -max,
      max,
      interval: max / 3,
      axisLabel: {
        ...label,
        showMinLabel: false,
        showMaxLabel: false,
        formatter: (value) => value.toFixed(2),
      },
      splitLine: { lineStyle: { color: colors.grey3 } },
    },
    series: [
      {
        name: 'ratio',
        type: 'bar',
        barCategoryGap: '50%',
        data: days.map(({ netIncome }) => ({
          value: netIncome ?? '--',
          itemStyle: { color: colorOf(netIncome ?? 0) },
        })),
      },
    ],
  }
}
