/*
 * Turns long and short shares into chart options, with stacked bars on a percentage axis and the
 * ratio as a line on a second axis. The times and all three series come from the same sampled
 * list, so they stay aligned by index.
 */
import i18next from 'i18next'
import type { LongShortRatio } from '@/account/content/answers'
import { ColorTheme } from '@/components/ColorTheme'
import type { EchartOptions } from '@/components/charts/EchartOptions'
import { lineOnSecondAxis, plotFrame, valueAxis } from './plotFrame'

const percent = (value: unknown) => `${value}%`
/**
 * Two series with the same stack name stand on each other: shares of 60 and 40 fill the axis to
 * 100.
 */
const share = { type: 'bar', stack: 'share', tooltip: { valueFormatter: percent } } as const

/** The long and short shares and their ratio, sampled from every nth record. */
export function ratioOptions(all: LongShortRatio[], interval: number): EchartOptions {
  // Index 0 always stays, so the sample starts at the first record. The step counts records, so it
  // equals hours only if the records are an hour apart.
  const records = all.filter((_, index) => index % interval === 0)
  const text = (name: string) => i18next.t(`coinGlass.ratio.${name}`)
  const [long, short, ratio] = [text('long'), text('short'), text('ratio')]
  return {
    ...plotFrame({
      times: records.map(({ dtime }) => dtime),
      legend: [long, short, ratio],
      legendSize: 10,
      side: 46,
    }),
    yAxis: [
      { ...valueAxis(percent), position: 'right', min: 0, max: 100, interval: 50 },
      { ...valueAxis((value) => value.toFixed(2), false), position: 'left', min: 0, max: 2, interval: 1 },
    ],
    series: [
      {
        ...share,
        name: long,
        color: ColorTheme.getUpColor(),
        data: records.map((record) => record.longRate),
      },
      {
        ...share,
        name: short,
        color: ColorTheme.getDownColor(),
        data: records.map((record) => record.shortRate),
      },
      { ...lineOnSecondAxis, name: ratio, data: records.map((record) => record.ratio) },
    ],
  }
}
