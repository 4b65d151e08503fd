/*
 * Sends both sliders the actions that a screen reader fires and checks how far each one moves.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StepSlider } from '../StepSlider/StepSlider'
import { Slider } from './Slider'

it("a screen reader's swipes move both sliders, the one with marks from mark to mark", async () => {
  const [setPlain, setShare] = [jest.fn(), jest.fn()]
  await render(
    <>
      <Slider accessibilityLabel="Plain" value={50} onValueChange={setPlain} />
      <StepSlider
        accessibilityLabel="Share"
        range={{ min: 0, max: 1000 }}
        step={4}
        value={250}
        setValue={setShare}
      />
    </>,
  )
  const swipe = (name: string, actionName: string) =>
    fireEvent(screen.getByLabelText(name), 'accessibilityAction', { nativeEvent: { actionName } })
  // A twentieth of the range from 0 to 100 is 5, so 50 goes down to 45.
  await swipe('Plain', 'decrement')
  expect(setPlain).toHaveBeenCalledWith(45)
  // Four steps over 1000 put a mark at every 250, so the next one after 250 is 500.
  await swipe('Share', 'increment')
  expect(Number(setShare.mock.lastCall[0])).toBe(500)
})
