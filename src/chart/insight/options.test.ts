/*
 * Checks the labels and series of both statistics charts as plain data, without drawing a chart.
 */
import { liquidationOptions, priceLabel, volumeLabel } from './liquidationOptions'
import { ratioOptions } from './ratioOptions'

it('labels the axes of the liquidation chart', () => {
  expect([20e3, -20e3, 250e3, -250e3, 999_999, 1.5e6].map(volumeLabel)).toEqual([
    '20.00K',
    '-20.0K',
    '250.0K',
    '-250.K',
    '1000.K',
    '1.50M',
  ])
  expect([65e3, 62.5e3, 950, 7.1e-7].map(priceLabel)).toEqual(['$65K', '$62.5K', '$950', '$0.00000071'])
})

it('draws short liquidations below zero, and the whole price', () => {
  // The volume 1.239 has a third decimal to show the rounding, and the second record's tiny price
  // shows that prices aren't rounded.
  const record = { dtime: 0, longVolUsd: 1.239, shortVolUsd: 150, price: 3, contract: 'BTC' }
  const { series } = liquidationOptions([record, { ...record, price: 7.1e-7 }])
  expect(series).toMatchObject([
    { data: ['1.24', '1.24'] },
    { data: ['-150.00', '-150.00'] },
    { data: ['3.00', '0.00000071'] },
  ])
})

it('keeps every fourth ratio for four hours, with times in the display zone', () => {
  // Each hourly record has its own index as its ratio, so the expected data tells which records
  // were kept.
  const records = Array.from({ length: 10 }, (_, at) => ({
    dtime: at * 3_600_000,
    longRate: 50,
    shortRate: 50,
    ratio: at,
    contract: 'BTC',
  }))
  // Time zero reads 08:00, so these texts hold for a display zone eight hours ahead of UTC.
  expect(ratioOptions(records, 4)).toMatchObject({
    xAxis: { data: ['01-01 08:00', '01-01 12:00', '01-01 16:00'] },
    series: [{}, {}, { data: [0, 4, 8] }],
  })
})
