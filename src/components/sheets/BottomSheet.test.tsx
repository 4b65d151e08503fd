/*
 * Drives a bottom sheet through an owner that hides it in `close`, as the sheet expects of its
 * parent. Fake timers step through the slide-out, to show when the owner is called and when the
 * closed layer is counted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { closedLayers } from '../press/closedLayers'
import { BottomSheet } from './BottomSheet'
import { handleBottomSheetClose } from './handleBottomSheetClose'

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))
beforeEach(() => jest.useFakeTimers())

const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
/**
 * The owner passes no `onClose`: the sheet clones its content and puts its own close in, so a
 * press here slides the sheet out.
 */
const Choice = ({ onClose }: { onClose?: () => void }) => <Text onPress={onClose}>Choose</Text>

function Owner({ getStopClose, closed }: { getStopClose?: () => unknown; closed: jest.Mock }) {
  const [isVisible, setIsVisible] = useState(true)
  const close = () => {
    closed()
    setIsVisible(false)
  }
  return (
    <>
      <Text onPress={() => setIsVisible(true)}>Open</Text>
      <BottomSheet title="Sheet" isVisible={isVisible} close={close} getStopClose={getStopClose}>
        <Choice />
      </BottomSheet>
    </>
  )
}

// The four ways must behave alike: the layer counts at once, while the owner hears of it only
// after the slide.
it.each([
  ['the mask', () => fireEvent.press(screen.getByTestId('sheet-mask'))],
  ['the cross', () => fireEvent.press(screen.getByLabelText('kit.close'))],
  ['its content', () => fireEvent.press(screen.getByText('Choose'))],
  ['anybody', () => act(handleBottomSheetClose)],
])('slides out before its owner hides it, closed by %s', (_, close) => {
  const closed = jest.fn()
  render(<Owner closed={closed} />)
  wait(1000)
  // The count belongs to the module and keeps growing from test to test, so only the difference
  // says something.
  const before = closedLayers.count
  close()
  // The page under it is in reach from now on.
  expect(closedLayers.count).toBe(before + 1)
  // The slide-out takes 300 ms: after 200 the owner must not have been called, after 400 it must
  // have been, once.
  wait(200)
  expect(closed).not.toHaveBeenCalled()
  wait(200)
  expect(closed).toHaveBeenCalledTimes(1)
  // Hiding the sheet adds no second count, because the layer already counted when the slide-out
  // began.
  expect([screen.queryByText('Sheet'), closedLayers.count]).toEqual([null, before + 1])
})

it('stays open while its owner says so, but its cross closes it', () => {
  const closed = jest.fn()
  // With a stop of true, pressing the mask sends the sheet back to its open place. The cross
  // closes without asking.
  render(<Owner closed={closed} getStopClose={() => true} />)
  wait(1000)
  fireEvent.press(screen.getByTestId('sheet-mask'))
  wait(1000)
  expect(closed).not.toHaveBeenCalled()
  fireEvent.press(screen.getByLabelText('kit.close'))
  wait(400)
  expect(closed).toHaveBeenCalledTimes(1)
})
