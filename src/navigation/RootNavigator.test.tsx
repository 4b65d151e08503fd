/*
 * Mounts the whole navigator around one app that is started once for the file, moves through it
 * with the shared navigator and reads the results from the stack, the stores and the labels on
 * screen. The timers are fake, so each move is followed by a jump of the clock that lets
 * transitions and delayed work finish. Store and navigator are shared by the tests, which is why
 * demo mode is reset after each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import * as eventLog from '@/platform/eventLog'
import { startApp } from '@/testing/startApp'
import { leaveDemo } from './leaveDemo'
import { RootNavigator } from './RootNavigator'
import { navigator } from './route/navigator'
import type { RouteName } from './route/routeNames'

// The test runner has no sensor, and the module queries one on import.
jest.mock('@/platform/biometrics', () => ({
  biometrics: { sensor: async () => ({ available: false, kind: 'None' }) },
}))
jest.mock('@/platform/cookies', () => ({ readCookies: async () => ({}) }))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
// With nothing on the home screen, the labels found there come from the bars around it.
jest.mock('@/home/HomeTab', () => ({ HomeTab: () => null }))

let app: Awaited<ReturnType<typeof startApp>>
/**
 * Keeps events from being sent and records them for the test that counts screens.
 */
const sent = jest.spyOn(eventLog, 'sendEvent').mockResolvedValue()
beforeAll(async () => {
  await initI18n('en-US')
  app = await startApp()
})
beforeEach(() => {
  // Must come before the render, or the timeouts that the navigator sets once it is ready would
  // run on the real clock.
  jest.useFakeTimers()
  // Its response would arrive after the test has ended and cause a warning.
  jest.spyOn(app.launcher.app, 'updateCarousel').mockResolvedValue()
  render(<RootNavigator />)
  // Drops what was sent while mounting, so that a test sees the events of its own moves.
  sent.mockClear()
})
afterEach(() => {
  act(() => Store.setIsDemo(false))
  jest.useRealTimers()
})
afterAll(() => app.exchange.stop())

/**
 * The default of 500 ms outlasts the 300 ms that RootNavigator waits before it logs a screen.
 */
const pass = (time = 500) => act(() => jest.advanceTimersByTime(time))
const go = (...routes: RouteName[]) => {
  for (const route of routes) {
    act(() => navigator.navigate(route))
    pass()
  }
}
const back = () => {
  act(() => navigator.goBack())
  pass()
}

it('returns to a screen that is open, tells the sockets where it is and logs each change of screen', () => {
  // The second 'spotPage' is already on top and changes nothing. The last 'marketTab' goes back to
  // the open one and closes the spot page, so four moves leave two screens and three events.
  go('marketTab', 'spotPage', 'spotPage', 'marketTab')
  expect([navigator.stack(), PageView.page]).toEqual([['homeTab', 'marketTab'], 'marketTab'])
  expect(sent.mock.calls.map(([, facts]) => facts?.screen_name)).toEqual([
    'marketTab',
    'spotPage',
    'marketTab',
  ])
})

it('closes an open drawer before the screen under it, and by every way out of the drawer', () => {
  go('marketTab')
  for (const drawer of ['Drawer', 'TradeDrawer'] as const) {
    act(() => navigator.openDrawer(drawer))
    pass()
    expect(navigator.isDrawerOpen()).toBe(true)
    back()
    expect([navigator.isDrawerOpen(), navigator.stack()]).toEqual([false, ['homeTab', 'marketTab']])
    act(() => navigator.toggleDrawer(drawer))
    pass()
    // Going to another screen has to close the drawer too, not just the Back action above.
    go('about')
    expect([navigator.isDrawerOpen(), navigator.stack()?.at(-1)]).toEqual([false, 'about'])
    // Leaves 'about', so that the second drawer starts from the same stack.
    back()
  }
})

it("closes the user's menu when the session expires", () => {
  act(() => Store.setLogin(true))
  act(() => navigator.openDrawer('Drawer'))
  pass()
  expect(navigator.isDrawerOpen()).toBe(true)
  act(() => Store.setLogin(false))
  pass()
  expect(navigator.isDrawerOpen()).toBe(false)
})

it.each<[RouteName, string[]]>([
  ['homeTab', ['Market', 'Trade', 'Assets']],
  ['spotPage', ['Position', 'Alerts', 'Buy', 'Sell']],
  ['optionsPage', ['Position', 'Up', 'Down']],
  ['about', []],
])('shows under %s %j', (route, labels) => {
  go(route)
  // The filter keeps the order of this list, so the labels in the table follow it. Searching for
  // all nine also proves that the other bars' labels are absent.
  const all = ['Market', 'Trade', 'Assets', 'Position', 'Alerts', 'Buy', 'Sell', 'Up', 'Down']
  expect(all.filter((label) => screen.queryByLabelText(label))).toEqual(labels)
})

it('ends demo mode after a swipe only when no product page is left to turn real', () => {
  act(() => Store.setIsDemo(true))
  go('productPage')
  // Called directly in place of a swipe. The product page stays in the stack, so demo mode must
  // survive.
  leaveDemo()
  pass(1000)
  expect(Store.isDemo).toBe(true)
  // This time the page closes after the call and before the clock has run on, so the stack that
  // counts is the later one.
  leaveDemo()
  back()
  pass(1000)
  expect(Store.isDemo).toBe(false)
})

it('asks a stranger to sign in before it shows positions', () => {
  go('spotPage')
  fireEvent.press(screen.getByLabelText('Position'))
  pass()
  expect(navigator.stack()?.at(-1)).toBe('loginPage')
})
