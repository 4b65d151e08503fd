/*
 * Checks that an amount is cut, not rounded, and that the exact minimum and maximum survive the
 * double position.
 */
import { amountText } from './amountText'

it.each([
  [5.067, { min: 0, max: '10.123456' }, 2, '5.06'],
  [1.5, { min: 1.5, max: 20 }, 0, '1.5'],
  [Number('123456789012.12345678'), { min: 0, max: '123456789012.12345678' }, 8, '123456789012.12345678'],
])('at %p of %j with %i decimals hands back %s', (place, range, digit, amount) => {
  expect(amountText(place, range, digit)).toBe(amount)
})
