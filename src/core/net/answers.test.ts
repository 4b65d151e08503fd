/*
 * Feeds raw values to shapes through `read` and compares what comes out. As `read` turns a refused
 * value into undefined, a row that ends in undefined expects a refusal. A row holds its title, the
 * shape, the input and the result.
 */
import * as is from './answers'

it.each<[string, is.Shape, unknown, unknown]>([
  ['a figure keeps its digits', is.figure, '0.100000000000000001', '0.100000000000000001'],
  ['a number may come as a text', is.number, '-1.5e-7', -1.5e-7],
  ['an empty text is no number', is.number, '', undefined],
  ['nor is what overflows', is.number, '1e999', undefined],
  ['digits are few', is.digits, 1e9, undefined],
  ['a time in a text', is.time, '1700000000000', 1700000000000],
  ['a written no', is.flag, 'false', false],
  ['a list is no record', is.record({}), [], undefined],
  ['unknown fields pass', is.record({ a: is.text }), { a: 1, b: 2 }, { a: '1', b: 2 }],
  [
    'bad rows are left out',
    is.rows(is.record({ a: is.number })),
    [null, 'x', { a: 'x' }, { a: 1 }],
    [{ a: 1 }],
  ],
  ['an empty list of money is empty', is.legible(is.rows(is.number)), [], []],
  ['one that cannot be read is not', is.legible(is.rows(is.number)), ['x', null], undefined],
  ['a missing list may be empty', is.data(is.list(is.text)), {}, { data: [] }],
  ['but a text is no empty list', is.data(is.list(is.text)), { data: 'x' }, undefined],
  ['a bad field overwrites nothing', is.some({ a: is.number, b: is.flag }), { a: {} }, {}],
  [
    'inherited names are no codes',
    is.byKey(is.number),
    JSON.parse('{"__proto__":1,"A":2,"B":null}'),
    { A: 2 },
  ],
  [
    'an odd reply is still a success',
    is.reply,
    { code: 200, message: {} },
    { code: 200, message: undefined },
  ],
])('%s', (_, shape, value, expected) => {
  // Strict, because `toEqual` would take a key set to undefined for a missing one. The odd reply
  // must keep `message: undefined`, since `record` writes a field that the input has, while `some`
  // must drop the key altogether.
  expect(is.read(shape, value)).toStrictEqual(expected)
})
