/*
 * Renders `Input` and checks what a user or a screen reader would find: the hidden password, the
 * value as text, the message and the code countdown. Time is faked, so that a minute's countdown
 * runs at once and the clock can be moved by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { Input } from './Input'

// Texts come out as their keys, with the count behind them, so that the tests don't depend on a
// language.
jest.mock('react-i18next', () => ({
  useTranslation: () => ({
    t: (key: string, values?: { count: number }) => (values?.count ? `${key} ${values.count}` : key),
  }),
}))
beforeEach(() => {
  jest.useFakeTimers()
  // The store is shared between the tests, and the countdown ticks only while the app is active.
  Store.setAppState('active')
})

/**
 * The async variant also lets promises settle, so `wait(0)` is enough for the answer to a press to
 * arrive.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))

it('hides a password until the user wants to see it', () => {
  render(<Input type="password" placeholder="Password" value="secret" />)
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true)
  fireEvent.press(screen.getByRole('switch'))
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(false)
})

it("keeps a caller's own word on editing, hiding and focus", () => {
  render(<Input placeholder="Key" editable={false} secureTextEntry autoFocus />)
  expect(screen.getByLabelText('Key').props).toMatchObject({
    editable: false,
    secureTextEntry: true,
    autoFocus: true,
  })
})

it.each([
  [0, ''],
  ['0', '0'],
  [1.5, '1.5'],
])('shows the value %p as "%s"', (value, text) => {
  render(<Input placeholder="Amount" value={value} />)
  expect(screen.getByLabelText('Amount').props.value).toBe(text)
})

it('shows an error in place of the hint', () => {
  const { rerender } = render(<Input helperMessage="Hint" />)
  screen.getByText('Hint')
  rerender(<Input helperMessage="Hint" errorMessage="Error" />)
  screen.getByText('Error')
  expect(screen.queryByText('Hint')).toBeNull()
})

it('counts down to the next code by the clock, once one was sent', async () => {
  // Not sent, failed, then sent: the first two must leave the button in place, and the third
  // starts the 60 seconds.
  const isSent = jest
    .fn()
    .mockResolvedValueOnce(false)
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue(true)
  render(<Input type="code" onGetCode={isSent} />)
  for (const text of ['app.getCode', 'app.getCode', 'app.secDown 60']) {
    fireEvent.press(screen.getByText('app.getCode'))
    await wait(0)
    screen.getByText(text)
  }
  await wait(10)
  screen.getByText('app.secDown 50')

  // The text stands still in the background, but the 20 seconds count: on return 50 becomes 30 at
  // once.
  act(() => Store.setAppState('background'))
  await wait(20)
  screen.getByText('app.secDown 50')
  act(() => Store.setAppState('active'))
  screen.getByText('app.secDown 30')

  // With the clock set back an hour, the count must stay at 30 and go on from there, not jump to
  // 3630.
  jest.setSystemTime(Date.now() - 3600000)
  await wait(1)
  screen.getByText('app.secDown 30')
  await wait(30)
  screen.getByText('app.getCode')
})
