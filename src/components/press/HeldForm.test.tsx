/*
 * Renders both kinds of button in a held form, releases it and reads the accessibility state that
 * they end up with.
 */
import { render, screen } from '@testing-library/react-native'
import { HeldForm } from './HeldForm'
import { Pressable } from './Pressable'
import { TouchableOpacity } from './TouchableOpacity'

const press = jest.fn()
const form = (isHeld: boolean) => (
  <HeldForm isHeld={isHeld}>
    <Pressable onPress={press} />
    <TouchableOpacity onPress={press} />
  </HeldForm>
)

it('enables its buttons again in the one way that Android understands', () => {
  render(form(true))
  screen.rerender(form(false))
  const states = screen.getAllByRole('button').map(({ props }) => props.accessibilityState)
  // An undefined `disabled` wouldn't equal false here, so the test tells the two apart.
  expect(states).toEqual([{ disabled: false }, { disabled: false }])
})
