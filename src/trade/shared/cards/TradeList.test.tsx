/*
 * Checks through the rendered list which rows take a new price, using fake timers and layout and
 * scroll events passed in by hand. A row prints its letter and the price it last read, so "a1 c0"
 * means that `a` has followed the price and `c` has not. The store and the market are shared by
 * the tests, and are set back before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { FlatList, StyleSheet, Text } from 'react-native'
import { useLive } from '@/components/sight/useLive'
import { TradeList } from './TradeList'

const rowHeight = 200
const market = observable({ price: 0 })
const store = observable({ list: [] as string[], isLoaded: true, hasFailed: false, refresh() {} })

const Row = observer(({ item }: { item: string }) => (
  <Text testID="row">{useLive(() => `${item}${market.price}`)}</Text>
))

const layout = (height: number) => ({ nativeEvent: { layout: { x: 0, y: 0, width: 390, height } } })
const list = () => screen.UNSAFE_getByType(FlatList).props
const scrollTo = (y: number) => act(() => list().onScroll({ nativeEvent: { contentOffset: { y } } }))
const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
const quote = (price: number) => act(() => runInAction(() => Object.assign(market, { price })))
const shown = () =>
  screen
    .getAllByTestId('row')
    .map(({ props }) => props.children)
    .join(' ')

beforeEach(() => {
  // This comes before the render, so the timers that the list starts on mounting are fake ones
  // too.
  jest.useFakeTimers()
  runInAction(() => {
    market.price = 0
    store.list = [...'abcdef']
  })
  render(<TradeList store={store} Row={Row} keyOf={String} empty="noPosition" />)
  act(() => list().onLayout(layout(300)))
  // The event is fired on the text and goes up to the `onLayout` of the view around it.
  for (const row of screen.getAllByTestId('row')) fireEvent(row, 'layout', layout(rowHeight))
})
afterEach(() => jest.useRealTimers())

it('keeps the rows in sight live, and the others catch up in turn', () => {
  quote(1)
  // The reach ends at 0 + 300 + 80 = 380: `b` starts at 200 and is live, `c` starts at 400 and
  // rests.
  expect(shown()).toBe('a1 b1 c0 d0 e0 f0')
  wait(11000)
  expect(shown()).toBe('a1 b1 c1 d1 e1 f1')
  quote(2)
  expect(shown()).toBe('a2 b2 c1 d1 e1 f1')
})

it('follows the prices under a slow finger, and at the end of a fling', () => {
  scrollTo(0)
  wait(100)
  scrollTo(30)
  quote(1)
  // 30 points in 100 ms are 300 a second, below the fling speed. The reach now ends at 410, which
  // takes in `c`.
  expect(shown()).toBe('a1 b1 c1 d0 e0 f0')
  wait(100)
  scrollTo(900)
  quote(2)
  expect(shown()).toBe('a1 b1 c1 d0 e0 f0')
  wait(150)
  // The fling is over after 100 ms. At offset 900 the reach is 820 to 1280: `d` ends at 800 and
  // stays old.
  expect(shown()).toBe('a1 b1 c1 d0 e2 f2')
})

it('wakes the rows that move up when others are closed', () => {
  quote(1)
  act(() => runInAction(() => Object.assign(store, { list: [...'cdef'] })))
  // Heights are kept by key, so without new layout events `c` counts from 0 and `d` from 200.
  expect(shown()).toBe('c1 d1 e0 f0')
})

const rests = () => StyleSheet.flatten(list().contentContainerStyle)?.pointerEvents === 'none'

it('rests for a moment when a row grows, for other rows come under the finger', () => {
  wait(1000)
  // A row that is only measured again has not moved any other.
  fireEvent(screen.getAllByTestId('row')[0]!, 'layout', layout(rowHeight))
  const seen = [rests()]
  fireEvent(screen.getAllByTestId('row')[0]!, 'layout', layout(rowHeight + 22))
  seen.push(rests())
  wait(1000)
  expect([...seen, rests()]).toEqual([false, true, false])
})
