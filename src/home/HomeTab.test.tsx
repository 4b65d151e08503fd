/*
 * Tests the home tab and its header, with the page's content replaced by nothing. They cover the
 * time limit on loading, the invitation page after a social sign-up, the page name around the side
 * menu, sheets that close on navigation, and what the header shows as sessions end or are
 * restored. Time stands still unless a test moves it, so waits are exact. Global stores are
 * changed directly to bring about each situation.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { UserDetail } from '@/account/user/answers'
import { ThirdParty } from '@/auth/social/ThirdParty'
import { PageView } from '@/core/PageView'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'
import { navigator } from '@/navigation/route/navigator'
import { renderScreen } from '@/testing/renderScreen'
import { answered, stopClock } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { HomeTab } from './HomeTab'
import { HomeHeader } from './header/HomeHeader'

// The market list controls the loading state; these tests do that themselves.
jest.mock('./HomePage', () => ({ HomePage: () => null }))
jest.mock('@/core/device/pushNotifications', () => ({ fcmInit() {} }))

let app: Awaited<ReturnType<typeof startApp>>
/**
 * Replaced so that no real subscription starts; the first test counts its calls.
 */
const startEngines = jest.spyOn(QuoteSubscription, 'subscribeSpotPerp').mockResolvedValue()
beforeEach(async () => {
  app = await startApp()
  // The clock stops only after the app has started.
  stopClock()
})
afterEach(async () => {
  // Answers still under way must settle before the real timers return and the app ends.
  await act(answered)
  jest.useRealTimers()
  await endApp(app)
})

const pass = (time: number) => act(() => jest.advanceTimersByTime(time))

it('ends a loading that takes too long, and starts the other engines once', async () => {
  Store.setLoading(true)
  const first = renderScreen(<HomeTab />, { route: 'homeTab' })
  await act(answered)
  const { carousel, newsList, tweets, calenderList } = app.launcher.app
  for (const list of [carousel, newsList, tweets, calenderList]) expect(list?.length).toBeGreaterThan(0)
  // The limit is 12,000 ms: at 11,999 nothing has started, and one more millisecond ends the
  // loading and starts the engines.
  pass(11_999)
  expect(startEngines).not.toHaveBeenCalled()
  pass(1)
  expect([Store.loading, PageView.page]).toEqual([false, 'systemBar'])
  // Neither another round of loading nor a second mount may start the engines again.
  act(() => Store.setLoading(true))
  act(() => Store.setLoading(false))
  first.unmount()
  renderScreen(<HomeTab />)
  expect(startEngines).toHaveBeenCalledTimes(1)
})

it('asks a new social user for an invitation code, once', () => {
  const page = renderScreen(<HomeTab />)
  act(() => navigator.navigate('loginPage'))
  // The login alone doesn't open the invitation page. That waits until the sign-in is also marked
  // as coming from a third party.
  ThirdParty.setIsNewRegister(true)
  act(() => Store.setLogin(true))
  expect(page.currentRoute()?.name).toBe('loginPage')
  // As the end of a social sign-in does.
  act(() => {
    ThirdParty.setIsFrom3Party(true)
    navigator.goBack()
  })
  expect(page.currentRoute()?.name).toBe('addReferralPage')
  act(() => navigator.goBack())
  expect(page.currentRoute()?.name).toBe('homeTab')

  act(() => Store.setLogin(false))
  // Signing out clears both marks, so the next login isn't taken for a new social user.
  expect([ThirdParty.isFrom3Party, ThirdParty.isNewRegister]).toEqual([false, false])
  expect(page.currentRoute()?.name).toBe('homeTab')
})

it('gives the page its name back after the side menu, also with two headers', () => {
  const headers = (
    <>
      <HomeHeader />
      <HomeHeader />
    </>
  )
  renderScreen(headers, { route: 'assetsTab' })
  const pages = [PageView.page]
  // Both headers react to the drawer. If one of them took 'showDrawer' for the page's own name,
  // the last entry would be wrong.
  for (const move of [navigator.openDrawer, navigator.closeDrawer]) {
    act(() => move('Drawer'))
    pages.push(PageView.page)
  }
  expect(pages).toEqual(['assetsTab', 'showDrawer', 'assetsTab'])
})

it('closes the settings when a link opens a screen', () => {
  renderScreen(<HomeHeader />, { route: 'homeTab' })
  fireEvent.press(screen.getByLabelText('Settings'))
  screen.getByText('Color Theme')
  act(() => navigator.navigate('about'))
  // Hidden elements are included because the new screen covers the old one. Without them a sheet
  // left open underneath would go unnoticed.
  expect(screen.queryByText('Color Theme', { includeHiddenElements: true })).toBeNull()
})

it('shows nothing of the last user after an expired session', async () => {
  await app.session.login(trader)
  await act(answered)
  const avatar = 'https://pictures.test/ana.png'
  act(() => app.session.user!.assign({ avatar, unread: 1 } as UserDetail))
  renderScreen(<HomeHeader />, { route: 'homeTab' })
  // Two signs of the user: the avatar picture and the mark for unread messages. Both must go as
  // soon as the login ends, even though nobody signed out by hand.
  const shown = () => [
    screen.UNSAFE_queryAllByProps({ uri: avatar }).length > 0,
    !!screen.queryByLabelText('Unread messages'),
  ]
  expect(shown()).toEqual([true, true])
  act(() => Store.setLogin(false))
  expect(shown()).toEqual([false, false])
})

it('closes the sheet of a setting when a link opens a screen, but not when a load ends', () => {
  renderScreen(<HomeHeader />, { route: 'homeTab' })
  fireEvent.press(screen.getByLabelText('Settings'))
  fireEvent.press(screen.getByText('Color Theme'))
  // Changes the page name without any navigation, as the end of a load does. The sheet has to
  // survive this and close only on the real move that follows.
  act(() => PageView.setPage('systemBar'))
  screen.getByText('Select Color Theme')
  act(() => navigator.navigate('about'))
  expect(screen.queryByText('Select Color Theme')).toBeNull()
})

it('asks nobody to log in while the last session is being confirmed, and a guest after a failure', async () => {
  // With this status stored, the recalled session still awaits its confirmation. Until then there
  // is no login button, and pressing the account leads nowhere.
  await Storage.setItem('_user_status', 'true')
  await app.session.recallSession()
  const page = renderScreen(<HomeHeader />, { route: 'homeTab' })
  expect(screen.queryByText('Login/Register')).toBeNull()
  fireEvent.press(screen.getByLabelText('Account'))
  expect(page.currentRoute()?.name).toBe('homeTab')

  // Once the confirmation fails the user may log in, although restoring goes on in the background.
  // When the request is allowed again, a further attempt within 3 seconds completes it.
  app.exchange.faults.refuse('/api/user/isLogin')
  await act(() => app.session.start())
  fireEvent.press(screen.getByRole('button', { name: 'Login/Register' }))
  expect([page.currentRoute()?.name, app.session.isRestoring]).toEqual(['loginPage', true])
  app.exchange.faults.allow('/api/user/isLogin')
  pass(3000)
  await act(answered)
  expect(app.session.isRestoring).toBe(false)
})
