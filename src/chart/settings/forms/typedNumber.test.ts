/*
 * Runs both parsers on the same texts, so that their differences show.
 */
import { typedInteger, typedNumber } from './typedNumber'

// The floor comes before the absolute value, so "-2.5" gives 3; the cap of 999 limits only the
// upper side, so "-1000" stays -1000 as a decimal.
it.each([
  ['12', 12, 12],
  ['', 0, 0],
  ['0.', 0, 0],
  ['2.9', 2, 2.9],
  ['-2.5', 3, -2.5],
  ['1e3', 999, 999],
  ['-1000', 1000, -1000],
  ['.', 1, 1],
  ['1,5', 1, 1],
  ['0x10', 1, 1],
])('reads "%s" as the whole number %d and the decimal %d', (text, whole, decimal) => {
  expect([typedInteger(text), typedNumber(text)]).toEqual([whole, decimal])
})
