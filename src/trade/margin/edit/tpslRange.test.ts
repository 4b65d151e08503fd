/*
 * Checks the range of single trigger fields for cross and isolated positions, each case overriding
 * a few figures of one shared position.
 */
import { tpslRange } from './tpslRange'

const digits = { price: 2, rate: 2, total: 2 }
const position = {
  ...{ isBuy: true, marginType: 1, opPrice: '100.00', mgOR: 100, leverOR: 10, income: 0 },
  ...{ stopProfitMin: 0.05, stopProfitMax: 9, stopLossMin: 0.05, stopLossMax: 0.9 },
}

// In the last case 5% of the margin of 100 is 5, or 0.5% of the 1000 value, so a sell's nearest
// take-profit price is 99.50.
it.each([
  [{ marginType: 3, income: 12.34 }, 'profit', '12.35', '1000000.00'],
  [{ marginType: 3, income: 12.34 }, 'loss', '-1000000.00', '-0.01'],
  [{ marginType: 3, income: -5 }, 'loss', '-1000000.00', '-5.01'],
  [{ marginType: 3, income: -5, opPrice: '0.5123', leverOR: 7 }, 'profit', '0.01', '1000000.00'],
  [{ income: 30 }, 'profitRate', '30.00', '900.00'],
  [{ income: 2 }, 'profitRate', '5.00', '900.00'],
  [{ income: -20, mgOR: 33.33 }, 'loss', '-29.99', '-20.00'],
  [{ isBuy: false }, 'tpPrice', '10.00', '99.50'],
] as const)('with %j the %s lies from %s to %s', (changes, entry, min, max) => {
  expect(tpslRange({ ...position, ...changes }, digits)[entry]).toEqual({ min, max })
})
