/*
 * Checks fundAmount against a table: type 100 rises, type 200 falls, and a missing amount has no
 * trend.
 */
import { fundAmount } from './fundAmount'

it.each([
  [2.567, 100, false, '+2.56', 'rise'],
  [1234.567, 200, false, '-1,234.56', 'fall'],
  [-2.567, 200, false, '-2.56', 'fall'],
  [undefined, 100, false, '--', undefined],
  [0.0000001, 100, true, '+0.00000010', 'rise'],
  [1234.567, 200, true, '-1234.567', 'fall'],
  [undefined, 100, true, '', undefined],
])('%s of type %i (a transaction: %s) reads "%s"', (money, type, isTransaction, text, trend) => {
  // toEqual ignores undefined properties, so a result without a trend matches.
  expect(fundAmount({ money, type }, isTransaction)).toEqual({ text, trend })
})
