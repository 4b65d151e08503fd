/*
 * Drives the mounted dialog as a user would, with typing, a correction by backspace and a double
 * press, against a started test app whose exchange knows the digits of the picture.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import { startApp } from '@/testing/startApp'
import { ImageVerify } from './ImageVerify'
import { ImgVerify } from './ImgVerify'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  await initI18n('en-US')
  app = await startApp()
})
afterEach(() => app.exchange.stop())

it('sends what was typed once, however often it is pressed', async () => {
  const email = 'new@yavro.test'
  const report = jest.fn()
  const send = jest.spyOn(app.session, 'sendEmail')
  render(<ImageVerify />)
  act(() => ImgVerify.initialAndVisible(app.session.register, { email }, report))

  // The digits are looked up by the picture's id, which exists only once the captcha has been
  // opened.
  const digits = app.exchange.users.codes.picture(ImgVerify.vHash)
  const box = (place: number) => screen.getByLabelText(`Digit ${place}`)
  fireEvent.changeText(box(1), digits[0])
  fireEvent.changeText(box(2), '?')
  // Box 3 is still empty, so the backspace there clears box 2.
  fireEvent(box(3), 'keyPress', { nativeEvent: { key: 'Backspace' } })
  expect(box(2).props.value).toBe('')
  for (const place of [2, 3, 4]) fireEvent.changeText(box(place), digits[place - 1])

  const button = screen.getByRole('button', { name: 'Send' })
  fireEvent.press(button)
  fireEvent.press(button)
  // 'quit' follows 'success' because the store reports first and then closes, while it still holds
  // the callback.
  await waitFor(() => expect(report.mock.calls.map(([outcome]) => outcome)).toEqual(['success', 'quit']))
  expect(send).toHaveBeenCalledTimes(1)
  expect(app.exchange.users.codes.last(email)).toMatch(/^\d{6}$/)
  expect(screen.queryByLabelText('Digit 1')).toBeNull()
})
