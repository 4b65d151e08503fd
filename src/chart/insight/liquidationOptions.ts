/*
 * Turns liquidation records into chart options: two bar series on a volume axis and the price as a
 * line on a second axis. The volumes are rounded to two decimals, while the price keeps all of its
 * own.
 */
import i18next from 'i18next'
import type { Liquidation } from '@/account/content/answers'
import { ColorTheme } from '@/components/ColorTheme'
import type { EchartOptions } from '@/components/charts/EchartOptions'
import { fullText } from '@/core/numbers/decimalText'
import { decimalOf } from '@/core/numbers/math'
import { lineOnSecondAxis, plotFrame, valueAxis } from './plotFrame'

/**
 * At most five characters stand before the unit, sign included. -250000 gives "-250.00", cut to
 * "-250.K". The unit is chosen before rounding, so 999999 becomes "1000.K".
 */
export function volumeLabel(value: number) {
  const [unit, size] = Math.abs(value) < 1e6 ? ['K', 1e3] : ['M', 1e6]
  return (value / size).toFixed(2).slice(0, 5) + unit
}

/** Twelve significant digits remove floating-point noise. */
export const priceLabel = (value: number) =>
  value >= 1000 ? `$${Number((value / 1000).toPrecision(12))}K` : `$${fullText(value)}`

/** At least two decimals, and all that a cheap coin's price has. */
function priceText(price: number) {
  // 3 has no decimals and becomes "3.00"; 7.1e-7 has eight and is written out in full, without an
  // exponent.
  const exact = decimalOf(price)
  return exact.toFixed(Math.max(2, exact.dp() ?? 0))
}

/** Long liquidations above zero, short ones below, and the coin's price. */
export function liquidationOptions(records: Liquidation[]): EchartOptions {
  const text = (name: string) => i18next.t(`coinGlass.exchange.${name}`)
  // Without records the coin is empty, and the price is named without one.
  const coin = records.find(({ contract }) => contract)?.contract ?? ''
  const [long, short, price] = [text('long'), text('short'), `${coin} ${text('price')}`]
  const column = (figureOf: (record: Liquidation) => number) =>
    records.map((record) => figureOf(record).toFixed(2))
  // The short volumes are negated, and a bar gap of -100% puts them in the same column as the long
  // ones.
  return {
    ...plotFrame({
      times: records.map(({ dtime }) => dtime),
      legend: [short, long, price],
      legendSize: 9,
      side: 50,
    }),
    yAxis: [valueAxis(volumeLabel), { ...valueAxis(priceLabel, false), scale: true }],
    series: [
      {
        type: 'bar',
        name: long,
        color: ColorTheme.getUpColor(),
        data: column((record) => record.longVolUsd),
      },
      {
        type: 'bar',
        name: short,
        barGap: '-100%',
        color: ColorTheme.getDownColor(),
        data: column((record) => -record.shortVolUsd),
      },
      { ...lineOnSecondAxis, name: price, data: records.map((record) => priceText(record.price)) },
    ],
  }
}
