/*
 * Checks which tabs can be pressed while the app loads, and where the assets tab leads as a saved
 * session is recalled, fails to be confirmed and recovers. Each test gets an app of its own.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { renderScreen } from '@/testing/renderScreen'
import { answered, stopClock } from '@/testing/soon'
import { endApp, restartApp, startApp, trader } from '@/testing/startApp'
import { BottomTabBar } from './BottomTabBar'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
afterEach(async () => {
  jest.useRealTimers()
  await act(() => endApp(app))
})

const cell = (name: string) => screen.getByRole('tab', { name })

it('shows which cells take no press while the app starts', () => {
  renderScreen(<BottomTabBar />, { route: 'homeTab' })
  // The state is negated, so a cell that reports none counts as enabled.
  const isEnabled = () =>
    ['Yavro', 'Market', 'Trade', 'Assets'].map((name) => !cell(name).props.accessibilityState?.disabled)
  act(() => Store.setLoading(true))
  expect(isEnabled()).toEqual([true, false, false, false])
  act(() => Store.setLoading(false))
  expect(isEnabled()).toEqual([true, true, true, true])
})

it('leads to the sign-in after a failed confirmation of the last session, and to the assets once it is back', async () => {
  await app.session.login(trader)
  // Copies the restarted parts into the same object, so that afterEach ends the running app.
  Object.assign(app, restartApp())
  await app.session.recallSession()
  // Mounts a new bar at home for each question and unmounts it, so that two bars never offer the
  // same tab.
  const leadsTo = () => {
    const page = renderScreen(<BottomTabBar />, { route: 'homeTab' })
    fireEvent.press(cell('Assets'))
    const route = page.currentRoute()?.name
    page.unmount()
    return route
  }
  // The session is recalled but not yet confirmed, so the press leads nowhere.
  expect(leadsTo()).toBe('homeTab')
  // Stopped before the session starts, so that its wait for the next attempt runs on this clock.
  const clock = stopClock()
  app.exchange.faults.loseAnswer('isLogin')
  await act(() => app.session.start())
  expect(leadsTo()).toBe('loginPage')
  // Three seconds later the session is confirmed without another call from the test.
  act(() => clock.advanceTimersByTime(3000))
  await act(answered)
  expect(leadsTo()).toBe('assetsTab')
})
