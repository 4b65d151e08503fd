/*
 * Checks how many rows the list hands to the platform list, at rest and after scrolling.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { FlatList } from './FlatList'

const data = Array.from({ length: 40 }, (_, at) => `row ${at}`)
/**
 * Only the offset varies; the sizes are there because the platform list reads them on each scroll
 * event.
 */
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('list'), {
    nativeEvent: { contentOffset: { y }, contentSize: { height: 4000 }, layoutMeasurement: { height: 300 } },
  })
const rows = () => screen.getByTestId('list').props.data.length

// Zero falls back to 15 rows, and without a number all 40 are drawn from the start.
it.each([
  [5, 5],
  [0, 15],
  [undefined, 40],
])('with %p first rows draws %i until it is scrolled away from the top', (defRenderRows, first) => {
  render(
    <FlatList
      testID="list"
      data={data}
      defRenderRows={defRenderRows}
      renderItem={({ item }) => <Text>{item}</Text>}
    />,
  )
  expect(rows()).toBe(first)
  scrollTo(1)
  expect(rows()).toBe(40)
  // A negative offset, as in a bounce at the top, counts as the top.
  scrollTo(-3)
  expect(rows()).toBe(first)
})
