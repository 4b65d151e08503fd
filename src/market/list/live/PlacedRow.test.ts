/*
 * Follows the row at place 3 through reorderings while it is off screen, then during and after a
 * scroll that reveals it. `drawn` records each product that an observer would render.
 */
import { autorun } from 'mobx'
import { MarketRow } from '@/market/rows/MarketRow'
import { InView } from './InView'
import { PlacedRow } from './PlacedRow'
import { ShownRows } from './ShownRows'

const rowOf = (code: string) =>
  new MarketRow({ code, price: '5' }, { name: [code, '', ''], chartKey: code } as never)

it('beyond the screen follows in steps, and at once when the user has chosen another order', () => {
  jest.useFakeTimers()
  const shown = new ShownRows()
  const show = (codes: string) => shown.replace([...codes].map(rowOf))
  const inView = new InView()
  // 60 / 60 + 1 makes two places visible, 0 and 1.
  inView.handleLayout({ nativeEvent: { layout: { height: 60 } } } as never)
  show('ABCD')
  const drawn: string[] = []
  const placed = new PlacedRow(shown, 3, inView, shown.at(3)!)
  const end = autorun(() => drawn.push(placed.product.code))

  // Less than 2000 ms after the first catch-up `turn` stays the same, so D remains.
  show('DCBA')
  expect(drawn).toEqual(['D'])
  shown.catchUp()
  expect(drawn).toEqual(['D', 'A'])
  jest.advanceTimersByTime(2000)
  show('CDAB')
  expect(drawn).toEqual(['D', 'A', 'B'])

  // 180 / 60 makes place 3 the first visible one, but it waits for the scroll to rest.
  inView.handleScroll({ nativeEvent: { contentOffset: { y: 180 } } } as never)
  show('ABDC')
  expect(drawn).toHaveLength(3)
  jest.advanceTimersByTime(200)
  expect(drawn.at(-1)).toBe('C')
  end()
})
