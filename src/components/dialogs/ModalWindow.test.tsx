/*
 * Renders real windows inside `Windows` and checks what a user would notice: their stacking order,
 * the React context they keep, when they take taps, and the room left for a keyboard. Order is
 * read from the rendered tree, where a later text lies over an earlier one. Windows are opened and
 * closed by rerendering with other props.
 */
import { render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AboveKeyboard } from '@/platform/screenEdges'
import { inDemoMode } from '@/trade/demo/inDemoMode'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { closedLayers } from '../press/closedLayers'
import { DoubleTapShield } from '../press/DoubleTapShield'
import { ModalWindow } from './ModalWindow'
import { Windows } from './Windows'

/**
 * Declares the captcha before the sheet, and the page's own text last, so an expected order that
 * differs from this one comes from the opening order.
 */
const Pages = ({ open }: { open: string[] }) => (
  <Windows>
    {['captcha', 'sheet'].map((name) => (
      <ModalWindow key={name} isVisible={open.includes(name)}>
        <Text>{name}</Text>
      </ModalWindow>
    ))}
    <Text>page</Text>
  </Windows>
)
/**
 * The pattern matches any text that isn't empty, and the results come in tree order.
 */
const texts = () => screen.getAllByText(/./).map(({ props }) => props.children)

const Mode = () => <Text>{useTradeMode().isDemo ? 'simulated' : 'real'}</Text>
const Trade = () => (
  <ModalWindow isVisible>
    <Mode />
  </ModalWindow>
)
const DemoTrade = inDemoMode(Trade)

it('draws each window over the page and over those opened before it, whichever closes first', () => {
  render(<Pages open={['sheet']} />)
  screen.rerender(<Pages open={['sheet', 'captcha']} />)
  expect(texts()).toEqual(['page', 'sheet', 'captcha'])
  // The lower window closes first here; the upper one has to stay.
  screen.rerender(<Pages open={['captcha']} />)
  expect(texts()).toEqual(['page', 'captcha'])
  // The sheet opens a second time and now belongs above the captcha, which has stayed open.
  screen.rerender(<Pages open={['sheet', 'captcha']} />)
  expect(texts()).toEqual(['page', 'captcha', 'sheet'])
})

it('keeps the windows of the simulated trade in it', () => {
  render(
    <Windows>
      <DemoTrade />
      <Trade />
    </Windows>,
  )
  // The content is drawn at the host, outside `DemoTrade`, yet must still read the mode of the
  // place where it was declared.
  expect(texts()).toEqual(['simulated', 'real'])
})

it.each([
  ['fades out', { isVisible: false }],
  ['slides out', { isVisible: true, isLeaving: true }],
])('takes no tap in its first moment, and uncovers the page as soon as it %s', (_, leaving) => {
  const window = (props: ComponentProps<typeof ModalWindow>) => (
    <Windows>
      <ModalWindow {...props} />
    </Windows>
  )
  render(window({ isVisible: true }))
  expect(screen.UNSAFE_getByType(DoubleTapShield).children).toHaveLength(1)
  const before = closedLayers.count
  // The second pass closes the window fully. The count must stay at one more than before, so a
  // window that slid out first isn't counted twice.
  for (const props of [leaving, { isVisible: false }]) {
    screen.rerender(window(props))
    expect(closedLayers.count).toBe(before + 1)
  }
})

// The bar's height is already part of the keyboard's: 300 - 24 = 276. Without a keyboard the room
// is 0, not -24.
it.each([
  [0, 0],
  [300, 276],
])('on Android, above a bar of 24, gives a keyboard of %d a room of %d', (keyboard, room) => {
  const animation = useReanimatedKeyboardAnimation()
  // The library reports the height of an open keyboard as a negative number.
  animation.height.value = -keyboard
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 0, left: 0, right: 0, bottom: 24 })
  render(
    <AboveKeyboard>
      <Text>page</Text>
    </AboveKeyboard>,
  )
  expect(screen.UNSAFE_getByType(Animated.View).props.style.initial.value).toEqual({ height: room })
})
