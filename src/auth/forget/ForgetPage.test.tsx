/*
 * Walks through the page while the country list is refused, to show that a phone number can't go
 * on without its dialling code, neither from the first step nor from the password step.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { reconnect, settled } from '@/testing/formActs'
import { renderScreen } from '@/testing/renderScreen'
import { endApp, startApp } from '@/testing/startApp'
import { ForgetPage } from './ForgetPage'

it('asks for a dialling code that has not come, and goes on when it has', async () => {
  const app = await startApp()
  app.exchange.faults.refuse('country/list')
  const page = renderScreen(<ForgetPage />, { route: 'forgetPage' })
  await settled()
  fireEvent.changeText(screen.getByPlaceholderText('Enter phone number'), '11987654321')
  const next = () => fireEvent.press(screen.getByRole('button', { name: 'Next' }))
  // Pairs the number of toasts with the new password field, which is null while the first step
  // shows.
  const isAsked = () => [page.toasts().length, screen.queryByPlaceholderText('Enter new password')]
  next()
  expect([page.toasts(), isAsked()]).toEqual([['Select Country Code'], [1, null]])

  // The number is used after all, when the new password has been typed.
  fireEvent.press(screen.getByRole('tab', { name: 'Email' }))
  fireEvent.changeText(screen.getByPlaceholderText('Enter email address'), 'trader@yavro.test')
  next()
  for (const hint of ['Enter new password', 'Enter new password again'])
    fireEvent.changeText(screen.getByPlaceholderText(hint), 'Trade-2027')
  fireEvent.press(screen.getByRole('tab', { name: 'Phone number' }))
  next()
  // The switch back to the phone is caught at submitting: a second toast, and the first step
  // again.
  expect(isAsked()).toEqual([2, null])
  app.exchange.faults.allow('country/list')
  // Now the countries load, and the picker reports the initial one to the store.
  await reconnect()
  next()
  screen.getByPlaceholderText('Enter new password')
  await act(() => endApp(app))
})
