/*
 * Checks the texts and colours of the quote figures, and that a title rounds what a quote cuts:
 * 1123.456 with two digits is 1,123.45 in the block and 1,123.46 in the title.
 */
import { ColorTheme } from '@/components/ColorTheme'
import { titleText } from '../title/titlePrice'
import { funding, percentChange, priceLimit, tradedValue } from './quoteFigures'

const [up, down] = [ColorTheme.getUpColor(), ColorTheme.getDownColor()]

// 2 times 617283.9 is 1234567.8, cut to 1.2345 M. A countdown of -1000 ms lies one second before
// the epoch, hence 23:59:59.
it.each([
  [percentChange(2.5), '+2.50%', up],
  [percentChange(-0.004), '-0.00%', down],
  [percentChange(0), '0.00%', undefined],
  [percentChange(undefined), '-', undefined],
  [priceLimit('1123.456', 2), '1,123.45', undefined],
  [priceLimit(undefined, 2), '-', undefined],
  [tradedValue('2', '617283.9'), '1.2345 M', undefined],
  [tradedValue('0.07', '100'), '7.0000', undefined],
  [tradedValue(undefined, undefined), '-', undefined],
  [funding(0.000125, (3 * 3600 + 5 * 60 + 9) * 1000), '0.0125%/03:05:09', undefined],
  [funding('0', -1000), '0.0000%/23:59:59', undefined],
  [funding(undefined, 1000), '-/00:00:01', undefined],
  [funding('0', 0), '0.0000%/-', undefined],
])('writes a figure of the quote block (%#)', (reading, text, color) => {
  // toEqual ignores undefined properties, so a reading without a colour matches too.
  expect(reading).toEqual({ text, color })
})

it('rounds the price of a title', () => {
  expect([titleText('1123.456', 2), titleText(0, 2), titleText('', 2)]).toEqual(['1,123.46', '--', ''])
})
