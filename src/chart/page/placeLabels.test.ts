/*
 * Runs label placement on a small plot of 300 by 100 and compares the left edge and the height of
 * each label.
 */
import { placeLabels } from './placeLabels'

const plot = { width: 300, height: 100 }
/**
 * At the default width the first label spans 8 to 128 and the second starts at 132. A third would
 * end at 376, past the edge, so it drops 16 pixels to the next row.
 */
const at = (y: number, width = 120) => ({ y, width })

it.each([
  [
    'beside its neighbour while there is room',
    [at(50), at(55)],
    [
      [8, 50],
      [132, 55],
    ],
  ],
  [
    'below, when the row is full',
    [at(50), at(50), at(50)],
    [
      [8, 50],
      [132, 50],
      [8, 66],
    ],
  ],
  ['nowhere, when the rows below are full too', [at(90), at(90), at(90)], [[8, 90], [132, 90], undefined]],
  ['nowhere, when its level lies outside', [at(-5), at(105)], [undefined, undefined]],
  ['nowhere, when it is wider than the plot', [at(50, 400), at(50)], [undefined, [8, 50]]],
])('a label stands %s', (_, labels, places) => {
  const found = placeLabels(labels, plot)
  expect(found.map((place) => place && [place.left, place.y])).toEqual(places)
})
