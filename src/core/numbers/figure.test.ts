/*
 * Each row gives a value, its options and the exact text expected. Among them are exponents, signs
 * dropped when a figure is cut to zero, and a missing value shown as a placeholder or as zero.
 */
import { figure } from './figure'

it.each([
  [1234.5, {}, '1,234.5'],
  [1e-7, {}, '0.0000001'],
  [1234.569, { digits: 2, commas: false }, '1234.56'],
  [1234.565, { digits: 2, round: 'ROUND' }, '1,234.57'],
  ['10.00', { digits: 2, trim: true, suffix: 'X' }, '10X'],
  [100, { trim: true }, '100'],
  [12.3, { digits: 2, signed: true, suffix: '%' }, '+12.30%'],
  [0.004, { digits: 2, signed: true }, '0.00'],
  [-0.004, { digits: 2, signed: true }, '0.00'],
  [-1234, { digits: 2, prefix: '$' }, '-$1,234.00'],
  [undefined, { digits: 2, suffix: '%' }, '--'],
  ['', { digits: 2 }, '--'],
  [Number.NaN, { digits: 2, missing: 0, suffix: '%' }, '0.00%'],
] as const)('writes %p with %j as %s', (value, options, text) => {
  expect(figure(value, options)).toBe(text)
})
