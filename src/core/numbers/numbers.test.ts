/*
 * Checks the methods called directly on numbers, texts and lists, which exist only after the
 * side-effect import of builtinExtensions, together with the plain formatting and step functions.
 * Most cases are rows of a result and its expected value.
 */
import './builtinExtensions'
import { getRiseFallCommasRoundText, numberWithCommas, numRoundToStr } from './format'
import { RESTRICT } from './RESTRICT'
import { getValue, toSignedNum } from './signedNumber'
import { getMaxPrecisionRange, getPricePrecisionRange } from './steps'

// The results are computed while the table is built, so a call that throws breaks the loading of
// this file instead of failing one row. The row for 3.3 and step 1.1 needs decimal division: in
// binary the quotient falls just below 3 and would be cut to 2, giving 2.2.
it.each<[string, unknown, unknown]>([
  ['add', (0.1).add(0.2), 0.30000000000000004],
  ['add nothing', (5).add('x'), 5],
  ['mul', (0.1).mul(3), 0.3],
  ['mul of texts', '0.1'.mul(3), 0.30000000000000004],
  ['div by zero', (5).div(0), 5],
  ['div of a text by zero', '5'.div(0), Number.POSITIVE_INFINITY],
  ['round', (1.005).round(2), 1.01],
  ['round down', (-2.5).round(0), -2],
  ['ceil of little', (1e-7).ceil(2), 0.01],
  ['full text', (-1.5e-7).toFullNum(), '-0.00000015'],
  ['full text of much', (1.5e25).toFullNum(), `15${'0'.repeat(24)}`],
  ['full text with decimals', (123.4).toFullNum(2), '123.40'],
  ['top digit', [(123.4).parseTopDigit(), (0.05).parseTopDigit(), (5).parseTopDigit()], [-2, 2, 0]],
  ['digit', [(2).toDigit(), (-3).toDigit(), (2.7).toDigit()], ['0.01', '1000', '0.01']],
  [
    'step',
    [(123.456).parseStep(0.05), (123.456).parseStep(0.05, 'ceil'), (1234).parseStep(50)],
    [123.45, 123.5, 1200],
  ],
  ['step of a hair', (3.3).parseStep(1.1), 3.3],
  ['no step', (7).parseStep(0), 0],
  ['digits', [8, 5].generateDigitList(), [8, 7, 6, 5]],
  ['digits of one', [8].generateDigitList(), []],
  ['scales', [3, 1].generateDigitScaleList(), ['0.001', '0.01', '0.1']],
  ['unique', [1, 2, 1].unique(), [1, 2]],
  ['max of texts', ['9', '10'].max(), '10'],
  ['parsed', ['12a.3.4'.parseNumStr(), '007'.parseNumStr(), ''.parseNumStr()], ['12.34', '7', '0']],
  [
    'ellipsis',
    ['123.45678'.ellipsize(), '12345678'.ellipsize(), '123.4'.ellipsize()],
    ['123.456...', '123456...', '123.4'],
  ],
  ['float', RESTRICT.float('1.999', 2), 1.99],
])('%s', (_, result, expected) => expect(result).toEqual(expected))

it('removes in place', () => {
  const list = [1, 2, 1, 1]
  list.remove(1, true)
  expect(list).toEqual([2, 1, 1])
  // Two equal neighbours are left at this point, so a search that skipped an index after removing
  // would leave one behind.
  list.remove(1)
  expect(list).toEqual([2])
})

// 0.29 * 100 is slightly below 29 in binary, so cutting shows 28. The 18-digit text exceeds what a
// double holds and survives only because the text itself is cut. In the last two rows, 'x' as
// digits falls through to the fallback digits, whereas undefined takes the parameter's default of
// 0 and never reaches them.
it.each<[Parameters<typeof numRoundToStr>, string]>([
  [[123.4567, '0', 2], '123.45'],
  [[123.4567, '0', 2, false, false, 'ROUND'], '123.46'],
  [['123.4', '0', 2, true], '123.4'],
  [['10.50', '0', 2, true], '10.5'],
  [[-0.001, '0', 2], '0.00'],
  [[1.5e-7, '0', 8], '0.00000015'],
  [['x', '0', 2], '0.00'],
  [[undefined, '--', 2], '--'],
  [['', '0', 1], '0.0'],
  [[0.29 * 100, '0', 0], '28'],
  [['1234567890.12345678', '0', 8], '1234567890.12345678'],
  [['100', '0', 'x', true, false, 'TRUNC', 3], '100'],
  [[5, '0', undefined, false, false, 'TRUNC', 3], '5'],
])('shows %j as %s', (given, shown) => expect(numRoundToStr(...given)).toBe(shown))

// The unit is chosen before cutting: 999999 is below a million and stays whole, while a forced "M"
// turns 500 into 0.0005, shown as 0.00.
it.each<[string, string]>([
  ['12345678'.toCommaUint(2), '12.34 M'],
  ['999999'.toCommaUint(2), '999,999.00'],
  [(1e24).toCommaUint(2), '1.00 Y'],
  ['-5000000'.toCommaUint(4), '-5.0000 M'],
  ['1234567.891'.toCommaUint(0, 'NONE'), '1,234,567.891'],
  ['500'.toCommaUint(2, 'M'), '0.00 M'],
  [numberWithCommas(-1234), '-1,234'],
  [numberWithCommas('123'), '123'],
  [numberWithCommas('+123'), '+123'],
  [numberWithCommas(1e-7), '1e-7'],
  [numberWithCommas('.12345'), '.12345'],
  [toSignedNum(2771.45), '+2,771.45'],
  [toSignedNum(getValue(Number.NaN)), '--'],
])('%s reads %s', (text, expected) => expect(text).toBe(expected))

it('offers a coarse and a fine step', () => {
  expect(getMaxPrecisionRange(125, 0)).toEqual(['10', '1'])
  // 75 leads with a 7, so it counts as 100 and gets the same steps as 125.
  expect(getMaxPrecisionRange(75, 0)).toEqual(['10', '1'])
  expect(getMaxPrecisionRange(20, 0)).toEqual(['1', '0.1'])
  // 0.5 counts as 1, whose place 0 reaches the threshold 0, so the fine step equals the coarse
  // one.
  expect(getMaxPrecisionRange(0.5, 0)).toEqual(['0.1', '0.1'])
  // The width of 12000 has the unit 10000; a tenth and a hundredth of it are the steps.
  expect(getPricePrecisionRange(54000, 66000, 2)).toEqual(['1000', '100'])
  expect(getPricePrecisionRange(0.45, 0.55, 4)).toEqual(['0.01', '0.001'])
  expect(getPricePrecisionRange(1.08, 1.32, 1)).toEqual(['0.01', '0.01'])
  // A range without width is treated like a unit of 1.
  expect(getPricePrecisionRange(5, 5, 1)).toEqual(['0.1', '0.01'])
})

it('tells rise from fall', () => {
  // Both texts are cut, not rounded, so .45 becomes .4 on either side of zero.
  expect(getRiseFallCommasRoundText(-2771.45, '0', 1)).toMatchObject({
    isFall: true,
    valueText: '-2,771.4',
    absValueText: '2,771.4',
  })
  expect(getRiseFallCommasRoundText(undefined).valueText).toBe('--')
})
