/*
 * Counts real renders with a mock called in the row's body, and tells the handlers of successive
 * renders apart by a mock for each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { steady } from './steady'

it('renders again only for a new value, and calls the newest handler', () => {
  const rendered = jest.fn()
  const Row = steady(({ text, onPress }: { text: string; onPress?: () => void }) => {
    rendered(text)
    return <Text onPress={onPress}>{text}</Text>
  })
  const [first, newest] = [jest.fn(), jest.fn()]
  const { rerender } = render(<Row text="1" onPress={() => first()} />)
  // The arrow is new but the text is not, so the memoised row is skipped, yet its lasting handler
  // looks up this newest arrow when pressed.
  rerender(<Row text="1" onPress={() => newest()} />)
  expect(rendered).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('1'))
  expect(first).not.toHaveBeenCalled()
  expect(newest).toHaveBeenCalledTimes(1)

  // Without `onPress` the row gets no handler, so the press below leaves the count at 1.
  rerender(<Row text="2" />)
  expect(rendered).toHaveBeenCalledTimes(2)
  fireEvent.press(screen.getByText('2'))
  expect(newest).toHaveBeenCalledTimes(1)
})
