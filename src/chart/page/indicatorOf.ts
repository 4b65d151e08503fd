/*
 * Wraps the studies in the template that the charting library expects: figures that say how to
 * draw each plot, and a `calc` that gives one row of values per bar. Figures and rows meet through
 * the plot names, which follow the order of the plots. Each template remembers its last rows and
 * two of the bars, so that a mere quote costs one short calculation.
 */
import type { IndicatorFigure, IndicatorTemplate, KLineData } from 'klinecharts'
import type { PageTheme } from '../protocol'
import type { IndicatorKey, Indicators } from '../settings/indicators'
import { type Plot, plotsOf, spanOf } from './studies'

/** The values of one bar by the name of their plot, and which way its column points. */
type Row = Record<string, number | undefined>

const oscillators: IndicatorKey[] = ['KDJ', 'RSI', 'WR', 'StochRSI']

const isVolume = (key: IndicatorKey) => key === 'VOL' || key === 'OBV'
const plotName = (index: number) => `plot${index}`

function figureOf({ title, shape, color }: Plot, index: number, theme: PageTheme): IndicatorFigure<Row> {
  const { rise, fall } = theme.riseFallTheme
  return {
    key: plotName(index),
    title: `${title}: `,
    type: shape ?? 'line',
    baseValue: shape === 'bar' ? 0 : undefined,
    attrs:
      shape === 'circle'
        ? ({ coordinate: { current } }) => ({ x: current.x, y: current[plotName(index)], r: 1.5 })
        : undefined,
    // B3 makes the colour about 70 per cent opaque. A missing or zero direction counts as rising.
    styles: ({ data }) => ({ color: color ?? `${(data.current?.direction ?? 0) < 0 ? fall : rise}B3` }),
  }
}

/** An indicator's values for each bar. */
function rowsOf(key: IndicatorKey, settings: Indicators, data: KLineData[]) {
  const bars = data.map(({ timestamp, open, high, low, close, volume = 0 }) => ({
    timestamp,
    open,
    high,
    low,
    close,
    volume,
  }))
  const plots = plotsOf(key, bars, settings)
  const columns = plots.find(({ shape }) => shape === 'bar')
  // Volume plots take their direction from the bar itself, other indicators from the sign of their
  // column's value. Without columns it stays undefined.
  const rows: Row[] = bars.map(({ open, close }, at) => ({
    direction: isVolume(key) ? close - open : columns?.values[at],
  }))
  plots.forEach(({ values }, index) => {
    const name = plotName(index)
    values.forEach((value, at) => {
      // NaN marks a bar without a value yet; the row holds undefined instead.
      rows[at]![name] = Number.isFinite(value) ? value : undefined
    })
  })
  return rows
}

/** An indicator as the charting library wants it. */
export function indicatorOf(
  key: IndicatorKey,
  settings: Indicators,
  priceDigits: number,
  theme: PageTheme,
): IndicatorTemplate<Row> {
  // MACD shows one decimal more than the price: 3 where the price has 2.
  const digits = key === 'MACD' ? priceDigits + 1 : priceDigits
  const span = spanOf(key, settings)
  let rows: Row[] = []
  let [first, closed]: (KLineData | undefined)[] = []
  return {
    name: key,
    precision: isVolume(key) || oscillators.includes(key) ? 2 : digits,
    shouldFormatBigNumber: isVolume(key),
    minValue: key === 'VOL' ? 0 : null,
    figures: plotsOf(key, [], settings).map((plot, index) => figureOf(plot, index, theme)),
    // The library asks for all bars at every quote, but a quote changes only the newest.
    calc(data) {
      // Bars are compared by identity. A new bar or older ones change the length, and a different
      // first or last but one bar also forces a full calculation. The newest bar is left out of
      // the test because a quote may replace it.
      const isQuote = data.length === rows.length && data[0] === first && data.at(-2) === closed
      first = data[0]
      closed = data.at(-2)
      rows =
        span && isQuote
          ? [...rows.slice(0, -1), ...rowsOf(key, settings, data.slice(-span)).slice(-1)]
          : rowsOf(key, settings, data)
      // These rows are also the base for the next quote, which keeps all but the last.
      return rows
    },
  }
}
