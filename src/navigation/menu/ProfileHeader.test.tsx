/*
 * Runs the profile header against a started test app with a signed-in trader, and reads the
 * results from the exchange's user record, the toasts and the screen. The cases cover saving a
 * name and the state before the user's record has arrived.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { button, press, settled } from '@/testing/formActs'
import { renderScreen } from '@/testing/renderScreen'
import { endApp, startApp, trader } from '@/testing/startApp'
import { ProfileHeader } from './ProfileHeader'

// The header stops editing whenever the drawer is closed, so the status must be "open" here or the
// dialog could not stay up.
jest.mock('@react-navigation/drawer', () => ({
  ...jest.requireActual('@react-navigation/drawer'),
  useDrawerStatus: () => 'open',
}))

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
})
afterEach(() => act(() => endApp(app)))

it('sends a new name once for a double press', async () => {
  const page = renderScreen(<ProfileHeader onClose={() => {}} />, { route: 'homeTab' })
  await settled()
  press('Edit profile')
  // The blank at the end checks the trimming: "Ana " must arrive as "Ana".
  fireEvent.changeText(screen.getByDisplayValue('Trader'), 'Ana ')
  const save = button('Save')
  fireEvent.press(save)
  // Nothing is awaited between the presses, so the second one comes while the first save is still
  // under way.
  fireEvent.press(save)
  await settled()
  expect(app.exchange.users.all[0]?.nickname).toBe('Ana')
  expect(page.toasts()).toEqual(['Action completed successfully'])
})

it('has no id to copy and no name to edit before the user’s record has come', async () => {
  app.exchange.faults.refuse('user/detail')
  // A second login with the request refused leaves a user whose record isn't known.
  await act(() => app.session.login(trader))
  renderScreen(<ProfileHeader onClose={() => {}} />, { route: 'homeTab' })
  await settled()
  screen.getByText('UID: --')
  expect([
    screen.queryByLabelText('Copy'),
    button('Edit profile').props.accessibilityState?.disabled,
  ]).toEqual([null, true])
  app.exchange.faults.allow('user/detail')
  await act(() => app.session.user!.keepUpdate())
  screen.getByLabelText('Copy')
  expect(button('Edit profile')).toBeEnabled()
})
