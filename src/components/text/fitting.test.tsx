/*
 * Fires layout events with chosen widths, since no real layout happens in a test, and reads the
 * font size or greatest width that results.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet, View } from 'react-native'
import { FittedInput } from '../inputs/FittedInput'
import { EvenText } from './EvenText'
import { FittedText } from './FittedText'

/**
 * The first View is the outer one, whose `onLayout` stores the column width. Until it fires, the
 * column counts as infinitely wide.
 */
const give = (width: number) =>
  fireEvent(screen.UNSAFE_getAllByType(View)[0]!, 'layout', { nativeEvent: { layout: { width } } })
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style)

it('a figure gets smaller only where its column is too narrow', () => {
  const figure = '1,234,567.89'
  render(<FittedText style={{ fontSize: 20 }}>{figure}</FittedText>)
  give(200)
  expect(styleOf(figure).fontSize).toBe(20)
  // Nine digits at 0.61 and three signs at 0.31 make 6.42 em, or 128.4 at size 20. That fits 200,
  // but 64 gives 20 * 64 / 128.4, about 9.97.
  give(64)
  // Nine digits and three signs, each about as wide as in the typeface.
  expect(styleOf(figure).fontSize).toBeCloseTo(10, 0)
})

it('an amount that is typed keeps all its digits in sight', () => {
  render(<FittedInput value="24234.12345678" style={{ fontSize: 25 }} />)
  const field = () => screen.getByDisplayValue('24234.12345678')
  const sizeIn = (width: number) => {
    fireEvent(field(), 'layout', { nativeEvent: { layout: { width } } })
    return StyleSheet.flatten(field().props.style).fontSize
  }
  // At size 25 the estimate below is 25 * 8.1 = 202.5, so a width of 187 forces a smaller size.
  expect(sizeIn(260)).toBe(25)
  // Thirteen digits and a point.
  expect(sizeIn(187) * (13 * 0.6 + 0.3)).toBeLessThanOrEqual(187)
})

it('an address that needs two lines fills both equally', () => {
  const address = 'Txa58EhcJ9LvkBXEudPLHiZxVacQvtmum1'
  render(<EvenText>{address}</EvenText>)
  give(400)
  expect(styleOf(address).maxWidth).toBeUndefined()
  // The 34 characters measure about 290, which takes two lines of 262. The greatest width becomes
  // 290 / 2 + 14, about 159, so some 18 characters go on the first line and 16 on the second.
  give(262)
  const { maxWidth } = styleOf(address)
  const firstLine = Math.floor(Number(maxWidth) / (14 * 0.6))
  expect(address.length - firstLine).toBeGreaterThan(address.length / 3)
})
