/*
 * Tests the weekend rest of the markets at its exact edges, then runs a whole market through it. A
 * closed product must stay unchanged while an open one keeps moving, and its bars must go on after
 * the opening.
 */
import { Hours } from './Hours'
import { Market } from './Market'
import { productByCode } from './products'

const minute = 60_000
/** Saturday, 00:00 on the servers' clock. */
const closing = Date.parse('2027-01-15T16:00:00Z')
/**
 * Two days of 1440 minutes later, so Monday 00:00 on the same clock.
 */
const opening = closing + 2 * 1440 * minute

afterEach(() => jest.useRealTimers())

// The pairs one millisecond apart show that the closing moment is already closed and the opening
// moment already open.
it.each([
  ['GC2703', closing - 1, false],
  ['GC2703', closing, true],
  ['EURUSD', opening - 1, true],
  ['EURUSD', opening, false],
  ['BTCUSDT', closing, false],
])('%s at %d is closed: %s', (code, time, isClosed) => {
  expect(new Hours(true).isClosed(productByCode.get(code)!, time)).toBe(isClosed)
})

it('keeps the quote, day line and bars of a closed market still, until it opens again', () => {
  const now = closing + 600 * minute
  jest.useFakeTimers({ now })
  const market = new Market(1, new Hours(true))
  const gold = market.instrument('GC2703')!
  const bars = (to: number) => gold.tape.bars(1, closing - 60 * minute, to, to)
  // Gathers what must stand still, so that one comparison covers it all.
  const sight = (time: number) => [gold.row(), gold.card(time), market.day('GC', 48), bars(time)]
  const before = sight(now)

  const moved = Array.from({ length: 50 }, (_, step) => market.tick(now + step * minute)).flat()
  expect(moved).toContain(market.instrument('BTCUSDT'))
  expect(moved).not.toContain(gold)
  expect(sight(now + 50 * minute)).toEqual(before)
  expect(bars(now).at(-1)).toMatchObject({ time: closing - minute, close: Number(gold.price) })

  // These ticks are a millisecond apart and fall into one minute, so they add a single bar, right
  // after the last one from before the weekend.
  for (let step = 0; step < 50; step += 1) market.tick(opening + step)
  expect(gold.row()).not.toBe(before[0])
  expect(
    bars(opening + 50)
      .map(({ time }) => time)
      .slice(-2),
  ).toEqual([closing - minute, opening])
})
