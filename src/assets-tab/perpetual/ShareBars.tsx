/*
 * Draws the shares as three groups of two bars each. The colour table defines the part names as
 * well, and the legend reads its dots' colours from it. Shares arrive as whole numbers in separate
 * props, so memo's shallow comparison is enough to skip an unchanged chart.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Echart } from '@/components/charts/Echart'
import type { EchartOptions } from '@/components/charts/EchartOptions'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

export const partColors = {
  total: colors.rise0,
  available: colors.cyan,
  isolateMargin: colors.yellow,
  isolateProfitLoss: colors.fall0,
  crossMargin: colors.green1,
  crossProfitLoss: '#814EE2',
}
export type Part = keyof typeof partColors

/** Each part's share of the equity, in whole percent. */
type Shares = Record<Part, number>

function optionsOf(shares: Shares): EchartOptions {
  // Values meet the categories of the x axis by index, so both lists of parts must keep its order:
  // index 1 is the isolated part in each.
  const series = (name: string, parts: Part[]) => ({
    name,
    type: 'bar' as const,
    silent: true,
    barGap: '16.7%',
    barCategoryGap: '50%',
    data: parts.map((part) => ({ value: shares[part], itemStyle: { color: partColors[part] } })),
  })
  // The grid is fixed to fit the chart's 180 by 330: 44 + 130 = 174 wide and 35 + 280 = 315 high.
  // Change them together.
  return {
    animation: false,
    grid: { top: 35, left: 44, width: 130, height: 280 },
    xAxis: { type: 'category', show: false, data: ['global', 'isolate', 'cross'] },
    yAxis: {
      type: 'value',
      min: -100,
      max: 100,
      interval: 25,
      axisLine: { show: false },
      axisTick: { show: false },
      axisLabel: { formatter: '{value} %', fontSize: 10, color: colors.grey5 },
      splitLine: { lineStyle: { type: 'dashed', color: '#252525' } },
    },
    series: [
      series('main', ['total', 'isolateMargin', 'crossMargin']),
      series('sub', ['available', 'isolateProfitLoss', 'crossProfitLoss']),
    ],
  }
}

/** Re-renders only when a share changes, which few price ticks cause. */
export const ShareBars = memo((shares: Shares) => {
  const { t } = useTranslation()
  return (
    <Echart options={optionsOf(shares)} width={180} height={330} accessibilityLabel={t('assetsTab.shares')} />
  )
})
