/*
 * Feeds the parser the same two one-minute bars in each accepted form and expects one result, then
 * checks plain prices and the difference between an empty history and a failed answer.
 */
import { readBars } from './readBars'

const start = Date.UTC(2026, 0, 1)
const [first, second] = [start / 1000, start / 1000 + 60]
/**
 * The query ends 90 seconds after the start, halfway through the second bar. A bar that begins at
 * 120 seconds is therefore in the future and must go.
 */
const read = (answer: unknown) => readBars(answer, { symbol: 'BTC', minutes: 1, until: start + 90_000 })
const columns = { s: 'ok', t: [first, second], o: [10, 11], h: [12, 13], l: [9, 8], c: [11, 9], v: [5, 6] }

it.each([
  ['columns', columns],
  ['columns under the code', { code: 200, data: { BTC: columns } }],
  [
    'rows of texts, newest first',
    {
      data: [
        [second, '11', '13', '8', '9', '6'],
        [first, '10', '12', '9', '11', '5'],
      ],
    },
  ],
  [
    'records, among them two broken ones and one from the future',
    [
      { time: start, open: 10, high: 12, low: 9, close: 11, volume: 5 },
      { t: second, o: 11, h: 13, l: 8, c: 9, v: 6 },
      { t: first - 60, c: null },
      { t: -1e30, c: 7 },
      { t: second + 60, c: 7 },
    ],
  ],
])('reads %s', (_, answer) => {
  expect(read(answer)).toEqual([
    { timestamp: start, open: 10, high: 12, low: 9, close: 11, volume: 5 },
    { timestamp: start + 60_000, open: 11, high: 13, low: 8, close: 9, volume: 6 },
  ])
})

// The last price belongs to the minute that holds the query's end. The first has no price before
// it and opens at its own 11; the second opens at 11 and closes at 9, which gives its high and
// low.
it('makes bars of plain prices, the last of them the present one', () => {
  expect(read({ code: 200, data: { BTC: [11, 9] } })).toEqual([
    { timestamp: start, open: 11, high: 11, low: 11, close: 11, volume: 0 },
    { timestamp: start + 60_000, open: 11, high: 11, low: 9, close: 9, volume: 0 },
  ])
})

it('tells the end of the history from a failure', () => {
  // An empty list means that there is nothing older, so a failure has to throw to be told apart
  // from it.
  for (const end of [{ s: 'no_data' }, { code: 200, data: {} }]) expect(read(end)).toEqual([])
  for (const failure of [undefined, 'Bad gateway', { s: 'error' }, { code: 500, data: [] }])
    expect(() => read(failure)).toThrow()
})
