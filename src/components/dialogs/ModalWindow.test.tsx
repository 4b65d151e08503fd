import { render, screen, within } from '@testing-library/react-native'
import { Platform, Text } from 'react-native'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ModalWindow } from './ModalWindow'

const Siblings = ({ open }: { open: string[] }) =>
  ['captcha', 'sheet'].map((name) => (
    <ModalWindow key={name} testID={name} isVisible={open.includes(name)}>
      <Text>{name}</Text>
    </ModalWindow>
  ))

it('on iOS opens a window inside the one below it, and keeps it when that one closes', () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios')
  render(<Siblings open={['sheet']} />)
  screen.rerender(<Siblings open={['sheet', 'captcha']} />)
  expect(within(screen.getByTestId('sheet')).getByText('captcha')).toBeOnTheScreen()

  screen.rerender(<Siblings open={['sheet']} />)
  expect(screen.queryByText('captcha')).toBeNull()

  screen.rerender(<Siblings open={['sheet', 'captcha']} />)
  screen.rerender(<Siblings open={['captcha']} />)
  expect(screen.getByText('captcha')).toBeOnTheScreen()
  expect(screen.queryByText('sheet')).toBeNull()
  system.restore()
})

it.each([
  [0, 0],
  [300, 276],
])('on Android, above a bar of 24, gives a keyboard of %d a room of %d', (keyboard, room) => {
  const animation = useReanimatedKeyboardAnimation()
  animation.height.value = -keyboard
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 0, left: 0, right: 0, bottom: 24 })
  render(<Siblings open={['sheet']} />)
  expect(screen.UNSAFE_getByType(Animated.View).props.style.initial.value).toEqual({ height: room })
})
