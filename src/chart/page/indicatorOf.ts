import type { IndicatorFigure, IndicatorTemplate } from 'klinecharts'
import type { PageTheme } from '../protocol'
import type { IndicatorKey, Indicators } from '../settings/indicators'
import { type Plot, plotsOf } from './studies'

/** The values of one bar by the index of their plot, and which way its column points. */
type Row = Record<string, number | undefined>

const oscillators: IndicatorKey[] = ['KDJ', 'RSI', 'WR', 'StochRSI']

function figureOf({ title, shape, color }: Plot, index: number, theme: PageTheme): IndicatorFigure<Row> {
  const { rise, fall } = theme.riseFallTheme
  return {
    key: String(index),
    title: `${title}: `,
    type: shape ?? 'line',
    baseValue: shape === 'bar' ? 0 : undefined,
    attrs:
      shape === 'circle'
        ? ({ coordinate: { current } }) => ({ x: current.x, y: current[index], r: 1.5 })
        : undefined,
    styles: ({ data }) => ({ color: color ?? `${(data.current?.direction ?? 0) < 0 ? fall : rise}B3` }),
  }
}

/** An indicator as the charting library wants it. */
export function indicatorOf(
  key: IndicatorKey,
  settings: Indicators,
  priceDigits: number,
  theme: PageTheme,
): IndicatorTemplate<Row> {
  const isVolume = key === 'VOL' || key === 'OBV'
  const digits = key === 'MACD' ? priceDigits + 1 : priceDigits
  return {
    name: key,
    precision: isVolume || oscillators.includes(key) ? 2 : digits,
    shouldFormatBigNumber: isVolume,
    minValue: key === 'VOL' ? 0 : null,
    figures: plotsOf(key, [], settings).map((plot, index) => figureOf(plot, index, theme)),
    calc(data) {
      const bars = data.map((bar) => ({ ...bar, volume: bar.volume ?? 0 }))
      const plots = plotsOf(key, bars, settings)
      const columns = plots.find(({ shape }) => shape === 'bar')
      return bars.map(({ open, close }, at) => {
        const row: Row = { direction: isVolume ? close - open : columns?.values[at] }
        for (const [index, { values }] of plots.entries())
          if (Number.isFinite(values[at])) row[index] = values[at]
        return row
      })
    },
  }
}
