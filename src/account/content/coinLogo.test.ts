/*
 * Checks what `readLogo` takes from a logo file, and which texts it answers with undefined and
 * which with an error.
 */
import { readLogo } from './coinLogo'

const svg = (inside: string, size = 'width="32px" height="32"') =>
  `<?xml version="1.0"?><svg xmlns="http://www.w3.org/2000/svg" ${size}>${inside}</svg>`
const bitmap = '<image width="24" height="24" xlink:href="data:image/png;base64,AA=="/>'

it('reads what the drawing needs to know', () => {
  // The rate is the bitmap's 24 over the drawing's 32, with the "px" stripped first.
  expect(readLogo(svg(`<defs><mask id="a"><circle r="1"/></mask></defs>${bitmap}`))).toMatchObject({
    type: 'NONE',
    img: 'data:image/png;base64,AA==',
    imgRate: 0.75,
    hasCircle: true,
    hasMask: true,
  })
  // Without width and height the size is 0, which stands in for the quotient.
  expect(readLogo(svg(bitmap, 'viewBox="0 0 32 32"'))).toMatchObject({ imgRate: 0, hasMask: false })
})

it('rejects a document that is not a logo', () => {
  expect(readLogo('<?xml version="1.0"?><Error><Code>NoSuchKey</Code></Error>')).toBeUndefined()
  expect(readLogo('<!doctype html><html><body><svg width="1"/></body></html>')).toBeUndefined()
  for (const text of ['', 'Bad gateway', '<svg><g></svg>']) expect(() => readLogo(text)).toThrow()
})
