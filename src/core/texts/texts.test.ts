/*
 * Pins the text and number helpers to exact results, mostly at their edges: rounding, input that
 * isn't a number, and texts near the limit of a rule.
 */
import { parseRemoteLang } from '../language/parseRemoteLang'
import { customFixed, parseScientificNotation, plusSign, readableVolume, safeToFixed } from '../numbers/fixed'
import { numericCheckCompare } from '../numbers/numericCheckCompare'
import { isUserRegisterPassword } from './isUserRegisterPassword'
import { starString } from './starString'

it('writes figures as the screens want them', () => {
  expect([7.500000000000001, 12.5, 'x', null].map((value) => safeToFixed({ value, suffix: '%' }))).toEqual([
    '8%',
    '13%',
    '--',
    '--',
  ])
  expect([customFixed({ value: '1.50', digit: 4 }), customFixed({ value: 10 }), customFixed()]).toEqual([
    '1.5',
    '10',
    undefined,
  ])
  // The text forms have eight decimals, so 1e-9 shrinks to zeros, while 0.5 and words come back
  // unchanged.
  expect([1.5e-7, 1e-9, 0.5, 'see'].map(parseScientificNotation)).toEqual([
    '0.00000015',
    '0.00000000',
    0.5,
    'see',
  ])
  expect([1.5, '-2', 0].map(plusSign)).toEqual(['+1.5', '-2', undefined])
  expect([readableVolume(12345678), readableVolume(0)]).toEqual(['12.3457M', 0])
  // Array sort moves undefined to the end without calling the comparator, so numericCheckCompare
  // orders just the other four.
  expect(['b', '10', 9, 'a', undefined].sort((a, b) => numericCheckCompare(a, b))).toEqual([
    9,
    '10',
    'a',
    'b',
    undefined,
  ])
})

it('reads and hides texts', () => {
  expect(['en;中;pt', 'all;of it'].map((text) => parseRemoteLang(text, 'pt-BR'))).toEqual(['pt', 'all;of it'])
  expect(starString('trader@yavro.test')).toBe('tra***est')
  // The accented text passes because its accented characters count as signs beside plain letters
  // and a digit.
  const passwords = ['abc123', 'abc!!!', 'ünïcöd3', 'abcdef', '123456', '!!!!!!', 'abc12', 'abc(12']
  expect(passwords.map(isUserRegisterPassword)).toEqual([true, true, true, false, false, false, false, false])
})
