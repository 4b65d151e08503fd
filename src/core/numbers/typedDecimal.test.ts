/*
 * Pins down what a number field keeps of typed text, how the first decimal is found in a longer
 * text, and how a text is held within a range. The table runs one text per row through
 * typedDecimal with its decimals and options; `undefined` means that the input is refused.
 */
import { firstDecimal, getRangeNumStr, typedDecimal } from './typedDecimal'

const lenient = { secondPoint: 'drop', trimZeros: true } as const

it.each([
  ['1,2a3.456', 2, {}, '123.45'],
  ['12.5', 0, {}, '12.'],
  ['123456', 2, {}, '123456'],
  ['007', 2, {}, '007'],
  ['.12345', 2, {}, '.12'],
  ['1.2.3', 2, {}, undefined],
  ['-5', 2, {}, '5'],
  ['1,', 2, {}, '1.'],
  ['1.2.3', 2, lenient, '1.23'],
  ['00.50', 2, lenient, '0.50'],
  ['000', 2, lenient, '0'],
  ['.12345', 2, { leadingPoint: 'uncut' }, '.12345'],
  ['.5', 2, { leadingPoint: 'clear' }, ''],
  ['-5.678', 2, { signed: true }, '-5.67'],
  ['-', 2, { signed: true }, '-'],
  ['5-', 2, { signed: true }, undefined],
  ['-1,5', 2, { signed: true }, '-1.5'],
  ['0,5', 2, {}, '0.5'],
  ['12,5', 2, {}, '12.5'],
  [',5', 2, {}, '.5'],
  ['0,500', 3, {}, '0.500'],
  ['1,000', 3, {}, '1000'],
  ['1234,567', 3, {}, '1234.567'],
  ['1,000.5', 2, {}, '1000.5'],
  ['1.000,5', 2, {}, '1000.5'],
  ['1,2345', 2, { writesCommas: true }, '12345'],
  ['1。5', 2, {}, '1.5'],
  ['12．5', 2, {}, '12.5'],
  ['１２．５', 2, {}, '.'],
] as const)('keeps of %j with %i decimals and %j: %j', (typed, digits, options, kept) => {
  expect(typedDecimal(typed, digits, options)).toBe(kept)
})

it('finds the first decimal of a text', () => {
  expect(['abc', '-5', '12abc', '.5', '1,000', '3.'].map(firstDecimal)).toEqual([
    undefined,
    '5',
    '12',
    '.5',
    '1',
    '3.',
  ])
})

// Plain string conversion would write the lower bound as "1e-7". The empty text counts as below
// that bound, while "100.00" equals the upper one and so keeps its zeros.
it('leaves a text within its range as typed, and writes a bound without exponent', () => {
  const clamp = (text: string) => getRangeNumStr(text, 1e-7, 100)
  expect(['', '5.', '100.00', '100.01'].map(clamp)).toEqual(['0.0000001', '5.', '100.00', '100'])
})
