/*
 * Checks what is drawn for number and string children, and that the device's font scaling stays
 * off.
 */
import { render, screen } from '@testing-library/react-native'
import { Text } from './Text'

// Only children of type number are grouped, so the string in the last row keeps its digits as
// given.
it.each([
  [123456, '123,456'],
  [-123456.75, '-123,456.75'],
  [999, '999'],
  ['123456', '123456'],
])('draws %p as %s', (given, drawn) => {
  render(<Text>{given}</Text>)
  screen.getByText(drawn)
})

it('does not group the digits of ids, and ignores the text size of the device', () => {
  render(<Text noCommasForNumber>{123456}</Text>)
  expect(screen.getByText('123456').props.allowFontScaling).toBe(false)
})
