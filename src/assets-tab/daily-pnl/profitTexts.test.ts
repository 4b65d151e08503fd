/*
 * Pins down how results are written as text and how the bar chart picks its scale and colours.
 */
import { dailyBars } from './dailyBars'
import { amountText, cellText, ratioText } from './profitTexts'

// The third decimal is cut and not rounded, so -2345.678 ends in .67. Only the calendar shows a
// plain zero as "0.00".
it.each([
  [12.345, '$12.34', '12.34%', '+12.34'],
  [-2345.678, '-$2,345.67', '-2,345.67%', '-2345.67'],
  [-0.004, '-$0.00', '-0.00%', '-0.00'],
  [0, '--', '--', '0.00'],
  [undefined, '--', '--', '--'],
  [99999.99, '$99,999.99', '99,999.99%', '+99999.9...'],
  [1234567, '$1,234,567.00', '1,234,567.00%', '+123456...'],
])('%p reads %s as an amount, %s as a ratio and %s in the calendar', (value, ...texts) => {
  expect([amountText(value), ratioText(value), cellText(value)]).toEqual(texts)
})

it('draws the bars on a round scale around zero, and none without a result', () => {
  const bars = (...incomes: (number | undefined)[]) =>
    dailyBars(
      incomes.map((netIncome, at) => ({ date: `2026-12-0${at + 1}`, netIncome })),
      { rise: 'green', fall: 'red' },
    )
  // The largest size is 16, and 16 / 15 rounds up to 2, so the axis ends at 30 with steps of 10.
  expect(bars(12.5, -16, undefined)).toMatchObject({
    yAxis: { min: -30, max: 30, interval: 10 },
    series: [
      {
        data: [
          { value: 12.5, itemStyle: { color: 'green' } },
          { value: -16, itemStyle: { color: 'red' } },
          { value: '--' },
        ],
      },
    ],
  })
  expect(bars(0, undefined)).toBeUndefined()
})
