/*
 * Turns the app's theme, texts and switches into partial style objects for the charting library.
 * One function covers what follows from theme and texts, the other what follows from the user's
 * switches, and the second touches only the price marks of the candles. Shared text and tag
 * settings at the top keep the axes, legends and price labels alike.
 */
import { type DeepPartial, type KLineData, type Styles, type TooltipLegend, utils } from 'klinecharts'
import type { PageTexts, PageTheme } from '../protocol'
import type { Switches } from '../settings/features'

/**
 * The marks drawn straight onto the canvas use this too, so their letters match those of the axes.
 */
export const fontFamily = 'IBMPlexSans, -apple-system, Roboto, sans-serif'

const text = { family: fontFamily, size: 10, weight: 'normal' }
const tag = { ...text, paddingLeft: 4, paddingRight: 4, paddingTop: 3, paddingBottom: 3, borderRadius: 2 }

/** The figures of the bar under the cross-hair. */
function barFigures(
  { open, close }: KLineData,
  { riseFallTheme }: PageTheme,
  texts: PageTexts,
): TooltipLegend[] {
  // A bar from 100 to 105 gives "+5.00%". A fall brings its own minus sign, and an unchanged bar
  // shows "0.00%" without a sign.
  const change = `${close > open ? '+' : ''}${utils.formatPrecision(((close - open) / open) * 100, 2)}%`
  // Names in braces are placeholders that the library fills with the bar's formatted figures. The
  // change is a finished text, worked out above.
  return [
    ...(['time', 'open', 'high', 'low', 'close'] as const).map((name) => ({
      title: `${texts[name]}  `,
      value: `{${name}}`,
    })),
    {
      title: texts.change,
      value: { text: change, color: close < open ? riseFallTheme.fall : riseFallTheme.rise },
    },
    { title: texts.volume, value: '{volume}' },
  ]
}

/** The look of the chart. A bar that closes where it opened counts as rising. */
export function chartStyles(theme: PageTheme, texts: PageTexts): DeepPartial<Styles> {
  const { colors } = theme
  const { rise, fall } = theme.riseFallTheme
  // Spread into both the bars and the mark of the last price, so the two agree on the colour of an
  // unchanged bar.
  const sides = { upColor: rise, downColor: fall, noChangeColor: rise }
  const gridLine = { style: 'solid', color: '#1D1D1D' } as const
  const axis = {
    axisLine: { color: colors.grey3 },
    tickLine: { show: false },
    tickText: { ...text, color: colors.grey5 },
  }
  const crosshairLine = {
    line: { color: colors.grey5 },
    text: { ...tag, backgroundColor: colors.grey6, borderColor: colors.grey6 },
  }
  const extreme = { color: colors.black, textFamily: fontFamily, textSize: text.size }
  // The two hex digits added to a colour are its opacity: 00 is clear, 40 about a quarter, F2
  // about 95 per cent. This works only while the theme gives those colours as six-digit hex.
  return {
    grid: { horizontal: gridLine, vertical: gridLine },
    xAxis: axis,
    yAxis: axis,
    separator: { color: colors.grey3 },
    crosshair: { horizontal: crosshairLine, vertical: crosshairLine },
    candle: {
      bar: {
        ...sides,
        upBorderColor: rise,
        downBorderColor: fall,
        noChangeBorderColor: rise,
        upWickColor: rise,
        downWickColor: fall,
        noChangeWickColor: rise,
      },
      area: {
        lineSize: 1.5,
        lineColor: colors.primary,
        backgroundColor: [
          { offset: 0, color: `${colors.primary}00` },
          { offset: 1, color: `${colors.primary}40` },
        ],
        // A pulse would redraw the chart at every frame.
        point: { color: colors.primary, radius: 3, animation: false, rippleRadius: 0 },
      },
      priceMark: { high: extreme, low: extreme, last: { ...sides, text: tag } },
      tooltip: {
        showRule: 'follow_cross',
        showType: 'rect',
        title: { show: false },
        legend: {
          ...text,
          color: colors.black,
          marginTop: 3,
          marginBottom: 3,
          // Without a bar under the cross-hair the legend stays empty.
          template: ({ current }: { current: KLineData | null }) =>
            current ? barFigures(current, theme, texts) : [],
        },
        rect: {
          color: `${colors.grey2}F2`,
          borderColor: colors.grey4,
          offsetTop: 56,
          offsetLeft: 8,
          offsetRight: 8,
        },
      },
    },
    indicator: {
      tooltip: {
        offsetLeft: 4,
        offsetTop: 2,
        title: { show: false },
        legend: { ...text, defaultValue: '--', marginLeft: 4, marginRight: 2, marginTop: 3, marginBottom: 1 },
      },
    },
  }
}

/** The styles that depend on the user's switches. */
export function switchedStyles(
  { highLowPrice, countdown }: Switches,
  { colors }: PageTheme,
): DeepPartial<Styles> {
  // The interval is in milliseconds, so the countdown is renewed each second.
  const clock = {
    ...tag,
    show: true,
    style: 'fill',
    position: 'below_price',
    color: colors.lightText,
    updateInterval: 1000,
  } as const
  // The switches are written out even when they are off, so that a false replaces an earlier true.
  // The countdown's own `show` must follow the spread, or the true in `clock` would win.
  return {
    candle: {
      priceMark: {
        high: { show: highLowPrice },
        low: { show: highLowPrice },
        last: { extendTexts: [{ ...clock, show: countdown }] },
      },
    },
  }
}
