/*
 * Checks that an indicator which lives through changes of its data gives the same rows as a fresh
 * one that sees the final data at once. This guards the shortcut by which `calc` recomputes only
 * the newest row.
 */
import type { KLineData } from 'klinecharts'
import { defaultIndicators, indicatorKeys } from '../settings/indicators'
import { indicatorOf } from './indicatorOf'

const theme = { riseFallTheme: { rise: '', fall: '' } } as Parameters<typeof indicatorOf>[3]
const barOf = (at: number, close = 100 + 9 * Math.sin(at)): KLineData => ({
  timestamp: at,
  open: 100 + 9 * Math.sin(at - 1),
  high: 112,
  low: 88 - (at % 3),
  close,
  volume: 1 + (at % 7),
})

it.each(indicatorKeys)('follows a quote, a new bar and older bars in %s as if it began anew', (key) => {
  const anIndicator = () => indicatorOf(key, defaultIndicators, 2, theme)
  const lasting = anIndicator()
  // The second argument may be empty because `calc` reads only the bars.
  const calc = (indicator: typeof lasting, data: KLineData[]) => indicator.calc(data, {} as never)
  // The library keeps one list and changes it.
  const data = Array.from({ length: 80 }, (_, at) => barOf(at))
  // The lasting indicator gets the same array each time, changed in place, and so keeps its memory
  // from step to step.
  const isSame = () => expect(calc(lasting, data)).toEqual(calc(anIndicator(), [...data]))
  isSame()
  data[79] = barOf(79, 111)
  isSame()
  data.push(barOf(80))
  isSame()
  data[80] = barOf(80, 90)
  isSame()
  data.unshift(barOf(-1))
  isSame()
})
