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
  next()
  expect([page.toasts(), screen.queryByPlaceholderText('Enter new password')]).toEqual([
    ['Select Country Code'],
    null,
  ])
  app.exchange.faults.allow('country/list')
  await reconnect()
  next()
  screen.getByPlaceholderText('Enter new password')
  await act(() => endApp(app))
})
