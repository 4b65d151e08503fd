export const COLOR_PALETTE = [
  '#5A3DA7',
  '#F8EC76',
  '#C54664',
  '#599482',
  '#425EED',
  '#E4A04D',
  '#E24E53',
  '#8436A4',
  '#55AF72',
  '#707070',
  '#00A5FF',
  '#EEEEEE',
  '#121212',
] as const

export const MA_LENGTH = [5, 10, 20, 30]

/** The indicators by their place in the layout: first over the price bars, then in the chart below them. */
export const LAYOUT_GROUPS = [
  ['MA', 'EMA', 'BOLL', 'SAR'],
  ['VOL', 'MACD', 'KDJ', 'RSI', 'OBV', 'WR', 'StochRSI'],
] as const

export type AverageLine = { checked: boolean; number: number; color: string }

const color = (index: number): string => COLOR_PALETTE[index]!
const averageLines = (): AverageLine[] =>
  MA_LENGTH.map((number, index) => ({ checked: true, number, color: color(index) }))

export const defaultIndicators = {
  MA: averageLines(),
  EMA: averageLines(),
  BOLL: { median: color(1), upper: color(0), lower: color(0), length: 20, mult: 2 },
  SAR: { start: 0.02, increment: 0.02, maximum: 0.2, color: color(6) },
  VOL: { color: color(5), length: 20 },
  MACD: { macd: color(0), signal: color(1), fastLength: 12, slowLength: 26, signalLength: 9 },
  KDJ: { k: 9, d: 3, smooth: 3, kColor: color(6), dColor: color(7) },
  RSI: { lengthRSI: 14, lengthSmooth: 14, color: color(6) },
  OBV: { length: 9, color: color(6) },
  WR: { length: 14, color: color(6) },
  StochRSI: { lengthRSI: 14, lengthStoch: 14, smoothK: 5, smoothD: 5, k: color(6), d: color(7) },
}

export type Indicators = typeof defaultIndicators
export type IndicatorKey = keyof Indicators

export const indicatorKeys: IndicatorKey[] = LAYOUT_GROUPS.flat()

/** The layout with an indicator in its place. An empty text keeps a place that shows nothing. */
export function layoutWith(layout: string[], key: string): string[] {
  const place = LAYOUT_GROUPS.findIndex((group) => group.some((member) => member === key))
  return LAYOUT_GROUPS.map((_, at) => (at === place ? key : (layout[at] ?? '')))
}
