/*
 * Runs `arranged` on four small rows to check the order by each column, the search and the
 * favourites filter, and that the input array keeps its order.
 */
import { MarketRow } from '@/market/rows/MarketRow'
import { arranged } from './arranged'
import { SORT_BY } from './SORT_BY'

const row = (id: string, name: string, price: string, prev: string, total: string) =>
  new MarketRow({ id, code: id, price, prev, total }, {
    name: [name, '', ''],
    isFavor: id.endsWith('1'),
  } as never)
/**
 * The traded values are 10, 900, 200 and 0, the last because an empty total counts as zero. The
 * changes are 1, -0.1, 0 and 0, since C1 and D2 have no usable reference price.
 */
const rows = [
  row('A1', 'beta', '10', '5', '1'),
  row('B2', 'Alpha', '9', '10', '100'),
  row('C1', '', '100', '', '2'),
  row('D2', 'gamma', '10', '0', ''),
]
const all = { searchVal: '', isFavor: false, sortBy: 0, ascDesc: 2 }

// Ties keep the order of `rows` in both directions, as C1 before D2 by change. The unknown column
// 9 sorts nothing.
it.each([
  [{ sortBy: SORT_BY.VOLUME }, 'B2 C1 A1 D2'],
  [{ sortBy: SORT_BY.VOLUME, ascDesc: 1 }, 'D2 A1 C1 B2'],
  [{ sortBy: SORT_BY.PRICE }, 'C1 A1 D2 B2'],
  [{ sortBy: SORT_BY.CHANGE }, 'A1 C1 D2 B2'],
  [{ sortBy: SORT_BY.CHANGE, ascDesc: 1 }, 'B2 C1 D2 A1'],
  [{ sortBy: 9 }, 'A1 B2 C1 D2'],
  [{ searchVal: 'aLP' }, 'B2'],
  [{ searchVal: 'c1' }, 'C1'],
  [{ isFavor: true }, 'A1 C1'],
])('%j shows %s', (choice, expected) => {
  const before = [...rows]
  expect(
    arranged(rows, { ...all, ...choice })
      .map(({ id }) => id)
      .join(' '),
  ).toBe(expected)
  expect(rows).toEqual(before)
})

it('sorts names as the device’s language does', () => {
  // C1 has an empty name and is left out.
  const named = rows.filter(({ extra }) => extra.name[0])
  expect(arranged(named, { ...all, sortBy: SORT_BY.NAME, ascDesc: 1 }).map(({ id }) => id)).toEqual([
    'B2',
    'A1',
    'D2',
  ])
})
