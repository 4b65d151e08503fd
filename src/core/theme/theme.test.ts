/*
 * Checks the font names made from weight and italic, and the texts of colours with an opacity.
 */
import { hexa, hexToRgb } from './hexa'
import { getGlobalFontFamily, parseFont, type Style } from './parseFont'

// In a list the later weight wins. The bare family name still gets a face, while a foreign family
// keeps its weight untouched.
it.each<[Style | Style[], object]>([
  [
    { fontWeight: '600', fontSize: 12 },
    { fontFamily: 'IBMPlexSans-SemiBold', fontSize: 12 },
  ],
  [
    { fontFamily: 'IBMPlexSans', fontWeight: 'bold', fontStyle: 'italic' },
    { fontFamily: 'IBMPlexSans-BoldItalic' },
  ],
  [
    { fontFamily: 'Courier', fontWeight: 'bold' },
    { fontFamily: 'Courier', fontWeight: 'bold' },
  ],
  [[{ fontWeight: '300' }, undefined, { fontWeight: 'bold' }], { fontFamily: 'IBMPlexSans-Bold' }],
  [undefined, { fontFamily: 'IBMPlexSans-Regular' }],
])('draws %j in the app’s typeface', (style, expected) => {
  expect(parseFont(style)).toEqual(expected)
})

it('uses the correct font name for regular italic', () => {
  expect(getGlobalFontFamily(400, 'italic')).toBe('IBMPlexSans-Italic')
})

it('gives colours an opacity', () => {
  // 255 * 0.5 is 127.5, floored to 127 or 7F; 0.15 gives 38, or 26; zero is padded to 00.
  expect([hexa('#abc', 0.5), hexa('#2A2A2A', 0.15), hexa('#121212', 0)]).toEqual([
    '#AABBCC7F',
    '#2A2A2A26',
    '#12121200',
  ])
  expect(hexToRgb('#FF8000', 0.9).rgba).toBe('rgba(255,128,0,0.9)')
})
