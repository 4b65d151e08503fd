/*
 * Drives the registration page through its visible controls against an app started for each test.
 * The cases cover a wrong code, an expired code, a double press and a change of address after the
 * code was sent. They share fill, which takes a valid phone form up to an enabled button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { sendCode } from '@/testing/sendCode'
import { answered } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { Register } from './Register'
import { RegisterPage } from './RegisterPage'

let app: Awaited<ReturnType<typeof startApp>>
let page: ReturnType<typeof renderScreen>
beforeEach(async () => {
  app = await startApp()
  yiDunImageVerify.setIsNedun(false)
  // Register is a module-wide object that outlives a test, and one case below ends on the e-mail
  // tab.
  Register.setTabIndex(0)
  page = renderScreen(<RegisterPage />, { route: 'registerPage' })
  // The accounts expected below begin with 55, so typing has to wait for this dialling code.
  await screen.findByText('+55')
})
afterEach(() => act(() => endApp(app)))

const type = (hint: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(hint), text)
const button = () => screen.getByRole('button', { name: 'Register' })

async function fill(account: string) {
  fireEvent.press(screen.getByText('Get code'))
  await act(() => sendCode(app.exchange))
  // Looked up after the sending, since the code does not exist earlier. An unknown account yields
  // an empty text, and the button would then stay disabled.
  type(/^Enter (SMS|email) code/, app.exchange.users.codes.last(account) ?? '')
  type('Enter password', 'Mine-2026')
  // Everything else is filled in by now, so the unticked terms alone hold the button back.
  expect(button()).toBeDisabled()
  fireEvent.press(screen.getByRole('checkbox'))
  expect(button()).toBeEnabled()
}

it('names a wrong code, keeps the form, and registers once for two presses', async () => {
  type('Enter phone number', '0')
  expect(page.toasts()).toEqual(['Phone number can not start with 0'])
  type('Enter phone number', '(11) 95555-0000')
  await fill('5511955550000')
  const { code } = Register
  // Picks a code that surely differs from the real one: 000000, or 111111 if the real one happens
  // to be 000000.
  type('Enter SMS code', code === '000000' ? '111111' : '000000')
  fireEvent.press(button())
  await act(answered)
  expect(page.toasts().at(-1)).toBe('The code is incorrect, please try again')

  type('Enter SMS code', code)
  const register = jest.spyOn(app.session.register, 'req')
  const pressed = button()
  // Both presses share one act, so no render comes between them and a button redrawn as loading
  // cannot be what stops the second.
  act(() => {
    fireEvent.press(pressed)
    fireEvent.press(pressed)
  })
  await act(answered)
  expect(register).toHaveBeenCalledTimes(1)
  expect(app.exchange.users.named('5511955550000')?.countryCode).toBe('55')
  expect(page.currentRoute()).toMatchObject({ name: 'fundPage', params: { edit: false, initial: true } })
})

it('makes no account with an expired code, and keeps the form', async () => {
  type('Enter phone number', '11955550000')
  await fill('5511955550000')
  app.exchange.users.codes.expire()
  fireEvent.press(button())
  await act(answered)
  expect(page.toasts().at(-1)).toBe('The code is incorrect, please try again')
  expect(app.exchange.users.named('5511955550000')).toBeUndefined()
  expect(button()).toBeEnabled()
})

it.each<[string, () => void]>([
  ['number', () => type('Enter phone number', '11955550001')],
  ['dialling code', () => act(() => Register.changeCountryCode('64'))],
  ['kind', () => fireEvent.press(screen.getByRole('tab', { name: 'Email' }))],
])('wants a new code for another %s', async (_, change) => {
  // Gives the "kind" case a filled e-mail to switch to; with an empty one, "Get code" would be
  // disabled.
  act(() => Register.changeEmail('other@yavro.test'))
  type('Enter phone number', '11955550000')
  await fill('5511955550000')
  change()
  expect(button()).toBeDisabled()
  expect(screen.getByRole('button', { name: 'Get code' })).toBeEnabled()
})
