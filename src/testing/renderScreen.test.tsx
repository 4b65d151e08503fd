/*
 * Logs in through the real login page against a running exchange and then navigates on, to check
 * that `renderScreen` gives a screen its texts, toasts and routes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { LoginPage } from '@/auth/login/LoginPage'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { type OpenApp, openApp } from './openApp'
import { renderScreen } from './renderScreen'
import { trader } from './startApp'

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ isSignedIn: false })
})
afterAll(() => app.end())

it('runs a screen in the whole app: texts, toasts, the exchange and the way back', async () => {
  const page = renderScreen(<LoginPage />, { route: 'loginPage' })
  // The route lies on top of the home tab, which leaves a screen to go back to.
  expect(navigator.stack()).toEqual(['homeTab', 'loginPage'])
  await screen.findByText('+55')
  fireEvent.press(screen.getByRole('tab', { name: 'Email' }))
  fireEvent.changeText(screen.getByPlaceholderText('Enter email address'), trader.account)
  fireEvent.changeText(screen.getByPlaceholderText('Enter password'), trader.password)
  fireEvent.press(screen.getByRole('button', { name: 'Login' }))
  await screen.findByText('Login successful')
  // Comparing the whole list also proves that no other toast appeared on the way.
  expect([Store.login, page.toasts()]).toEqual([true, ['Login successful']])

  act(() => navigator.navigate('depositPage', { coin: 'BTC' }))
  expect(page.currentRoute()).toMatchObject({ name: 'depositPage', params: { coin: 'BTC' } })
})
