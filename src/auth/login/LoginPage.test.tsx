/*
 * Runs the whole login page with the test exchange: signing in by hand, and leaving by itself when
 * an earlier session returns. Toast.show is replaced by a spy, so lastToast can read messages that
 * are not drawn. The app variable is shared with afterEach, which ends whatever it holds by then.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import Toast from 'react-native-toast-message'
import { initI18n } from '@/core/language/initI18n'
import { endApp, restartApp, startApp, trader } from '@/testing/startApp'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { LoginPage } from './LoginPage'
import { loginNavigation } from './loginNavigation'

// The test runner has no sensor, and the module queries one on import.
jest.mock('@/platform/biometrics', () => ({
  biometrics: { sensor: async () => ({ available: false, kind: 'None' }) },
}))

let app: Awaited<ReturnType<typeof startApp>>
let toast: jest.SpyInstance
beforeEach(async () => {
  toast = jest.spyOn(Toast, 'show').mockImplementation(() => {})
  await initI18n('en-US')
  app = await startApp()
  yiDunImageVerify.setIsNedun(false)
})
afterEach(async () => {
  await endApp(app)
})

const field = (hint: string) => screen.getByPlaceholderText(hint)
const lastToast = () => toast.mock.lastCall?.[0].text1

it('signs in with the chosen kind of account, once for two presses, and forgets the password', async () => {
  const login = jest.spyOn(app.session, 'login')
  const page = render(<LoginPage />)
  await screen.findByText('+55')
  // The button's label ends with the code, as in 'Select Country Code +55'.
  fireEvent.press(screen.getByRole('button', { name: /\+55$/ }))
  fireEvent.changeText(await screen.findByPlaceholderText('Search'), 'new z')
  fireEvent.press(screen.getByText('New Zealand'))
  fireEvent.changeText(field('Enter phone number'), '0211111')

  fireEvent.press(screen.getByRole('tab', { name: 'Email' }))
  // A phone's keyboard puts a blank after an address that it suggests.
  fireEvent.changeText(field('Enter email address'), `${trader.account} `)
  // One character over the limit of 50. The change is refused and the earlier address stays, as
  // the login call below proves.
  fireEvent.changeText(field('Enter email address'), 'x'.repeat(51))
  expect(lastToast()).toBe('Character Limit: 50 Characters')
  fireEvent.changeText(field('Enter password'), trader.password)

  const button = screen.getByRole('button', { name: 'Login' })
  fireEvent.press(button)
  // Comes before the first sign-in is answered and must not start a second.
  fireEvent.press(button)
  await waitFor(() => expect(lastToast()).toBe('Login successful'))
  // The account has lost its trailing blank, and no country code goes with an e-mail address.
  expect(login.mock.calls).toEqual([[trader]])

  fireEvent.press(screen.getByRole('tab', { name: 'Phone number' }))
  expect(screen.getByText('+64')).toBeVisible()
  page.unmount()
  render(<LoginPage />)
  fireEvent.press(screen.getByRole('tab', { name: 'Email' }))
  // The address is remembered from the sign-in; the password is not.
  await waitFor(() => expect(field('Enter email address').props.value).toBe(trader.account))
  expect(field('Enter password').props.value).toBe('')
})

it("leaves when the last run's session comes back while it is open", async () => {
  await app.session.login(trader)
  // Written into the same object, so that afterEach ends the restarted app.
  Object.assign(app, restartApp())
  await app.session.recallSession()
  jest.spyOn(loginNavigation, 'canGoBack').mockReturnValue(true)
  const goBack = jest.spyOn(loginNavigation, 'goBack').mockImplementation(() => {})
  render(<LoginPage />)
  // The first start loses its answer about the session, so the page must stay; the second gets
  // one, and the page leaves once.
  app.exchange.faults.loseAnswer('isLogin', 1)
  await act(() => app.session.start())
  expect(goBack).not.toHaveBeenCalled()
  await act(() => app.session.start())
  expect(goBack).toHaveBeenCalledTimes(1)
})
