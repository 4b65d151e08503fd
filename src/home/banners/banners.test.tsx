/*
 * Checks where a press on a banner leads, when the default drawing appears, and when the pop-up
 * opens, waits and stays closed. One started app is shared by all tests, so each test publishes
 * the banners it needs before it renders. The tests fire the load and error events of the pictures
 * themselves, which lets them choose the order in which pictures come or fail.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { AccessibilityInfo } from 'react-native'
import { banner } from '@/account/content/answers'
import { check } from '@/core/net/answers'
import { networkStatus } from '@/core/net/networkStatus'
import { PopUpStore } from '@/core/PopUpStore'
import { Store } from '@/core/Store'
import { redirect } from '@/navigation/links/redirect'
import { navigator } from '@/navigation/route/navigator'
import { installRouter } from '@/navigation/route/redirectNativePath'
import { shows } from '@/testing/formActs'
import { renderScreen } from '@/testing/renderScreen'
import { stopClock } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'
import { DailyPopUp } from './DailyPopUp'
import { HomeBanner } from './HomeBanner'

let app: Awaited<ReturnType<typeof startApp>>
// The router must be installed before a press, since openBanner hands paths of the app to it. The
// domain set here is the one expected in the row with key '5'.
beforeAll(async () => {
  app = await startApp()
  installRouter(redirect)
  process.env.EXPO_PUBLIC_SINGLE_PAGE_DOMAIN = 'https://pages.test'
})
// The open state lives in a store and outlasts the screen. Left open, it would show the next
// test's pop-up as soon as its pictures had come, even during loading.
afterEach(() => {
  jest.useRealTimers()
  act(() => PopUpStore.setIsOpen(false))
})
afterAll(() => endApp(app))

/**
 * With key '/' and no nativePage, this banner leads nowhere, so a test that needs a target has to
 * name one.
 */
const usual = { platform: 'android,ios', url: 'https://a.test/1.png', key: '/' }
/**
 * Makes one banner for each argument: publish({}) gives a single usual one.
 */
const publish = (...changes: object[]) =>
  act(() =>
    app.launcher.app.doUpdateCarousel(changes.map((change) => check(banner, { ...usual, ...change }))),
  )
/**
 * Node runs setImmediate after the promise callbacks that are ready, so a finished storage read
 * has reached the state by then.
 */
const settle = () => act(() => new Promise((resolve) => setImmediate(resolve)))

// In the first row the app's path wins over a key that has a page of its own. Key '5' ignores the
// name and uses the configured domain, while key '1' takes the name as its address. The last two
// stay at home: one has no web address, the other has the disabled key '/'.
it.each([
  [{ key: '/eventCenter', nativePage: 'about' }, 'about', undefined],
  [{ key: '/eventCenter' }, 'eventPage', undefined],
  [{ key: '/lotteryEvent' }, 'loginPage', undefined],
  [{ key: '5', name: 'https://b.test' }, 'activityDetailPage', 'https://pages.test/actYavro/'],
  [{ key: '1', name: 'https://b.test' }, 'activityDetailPage', 'https://b.test'],
  [{ key: '1', name: 'javascript:alert(1)' }, 'homeTab', undefined],
  [{ name: 'https://b.test' }, 'homeTab', undefined],
])('leads from %j to %s', async (change, name, url) => {
  publish(change)
  const page = renderScreen(<HomeBanner />)
  fireEvent.press(screen.getByLabelText('Promotion 1'))
  await settle()
  expect(page.currentRoute()).toMatchObject({ name, ...(url && { params: { url } }) })
})

it('shows its own banner until a picture has loaded, and when none is for this app or has one', () => {
  publish({ platform: 'ch_ios', url: 'https://a.test/2.png' }, {})
  renderScreen(<HomeBanner />)
  expect(screen.getByText('Small tasks, big rewards')).toBeTruthy()
  // This query throws unless there is exactly one Image, so it also proves that the 'ch_ios'
  // banner was left out.
  fireEvent(screen.UNSAFE_getByType(Image), 'load')
  expect(screen.queryByText('Small tasks, big rewards')).toBeNull()
  fireEvent(screen.UNSAFE_getByType(Image), 'error')
  expect(screen.getByText('Small tasks, big rewards')).toBeTruthy()
  // The reaction in HomeBanner runs only when the value changes, so the connection has to go
  // before its return can empty the missing list.
  for (const isConnected of [false, true]) act(() => networkStatus.setIsConnect(isConnected))
  expect(screen.queryByText('Small tasks, big rewards')).toBeNull()
})

it('turns no page by itself for somebody who listens to a screen reader', async () => {
  publish({}, { url: 'https://a.test/2.png' })
  const firstBanners = () => screen.getAllByLabelText('Promotion 1', { includeHiddenElements: true })
  renderScreen(<HomeBanner />)
  await settle()
  // Pages that turn have a copy of the first behind the last.
  expect(firstBanners()).toHaveLength(2)
  screen.unmount()
  // Holds for one call only; later calls get the usual answer again.
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(true)
  renderScreen(<HomeBanner />)
  await settle()
  expect(firstBanners()).toHaveLength(1)
})

describe('the pop-up', () => {
  const isShown = () => shows('Join')
  const popUp = { popUpUrl: 'https://a.test/p.png' }
  const picture = (name: string) =>
    screen.UNSAFE_getAllByType(Image).find(({ props }) => props.source.uri.endsWith(name))!

  it('waits for the end of the loading, and never lies over another screen', async () => {
    publish({})
    renderScreen(<DailyPopUp />)
    act(() => navigator.navigate('about'))
    // Nothing is awaited while another screen is in front, so the picture's load event can be
    // fired only after the return.
    publish(popUp)
    expect(isShown()).toBe(false)
    act(() => Store.setLoading(true))
    act(() => navigator.goBack())
    fireEvent(picture('p.png'), 'load')
    expect(isShown()).toBe(false)
    act(() => Store.setLoading(false))
    await settle()
    expect(isShown()).toBe(true)
  })

  it('stays closed, also over a restart, until the day ends in UTC+8', async () => {
    stopClock().setSystemTime(new Date('2026-05-01T23:58:00+08:00'))
    publish(popUp)
    const first = renderScreen(<DailyPopUp />)
    fireEvent(picture('p.png'), 'load')
    fireEvent.press(screen.getByLabelText('Close'))
    await settle()
    first.unmount()
    // The new screen starts without a closing day in its state and must get it from storage.
    renderScreen(<DailyPopUp />)
    await settle()
    expect(isShown()).toBe(false)
    jest.setSystemTime(new Date('2026-05-02T00:00:01+08:00'))
    // A new time alone renders nothing. Leaving and returning makes useBanner compare the stored
    // day with the new one.
    act(() => navigator.navigate('about'))
    act(() => navigator.goBack())
    fireEvent(picture('p.png'), 'load')
    expect(isShown()).toBe(true)
  })

  it('opens with the pictures that come, and not at all without one', () => {
    publish(popUp, { popUpUrl: 'https://a.test/q.png' })
    renderScreen(<DailyPopUp />)
    fireEvent(picture('p.png'), 'error')
    expect(isShown()).toBe(false)
    fireEvent(picture('q.png'), 'load')
    expect(isShown()).toBe(true)
    expect(screen.getAllByLabelText(/^Promotion/)).toHaveLength(1)

    act(() => navigator.navigate('about'))
    act(() => navigator.goBack())
    fireEvent(picture('p.png'), 'error')
    // Leaving made the hook forget that p.png failed, so it was awaited and failed again. With it
    // as the only banner now, no picture is left to show.
    publish(popUp)
    expect(isShown()).toBe(false)
  })

  it('waits no longer than 5 seconds for a picture that neither comes nor fails', () => {
    stopClock()
    publish(popUp, { popUpUrl: 'https://a.test/q.png' })
    renderScreen(<DailyPopUp />)
    // This load doesn't restart the timer, because p.png is still awaited. The wait therefore ends
    // 4999 + 1 = 5000 milliseconds after it began.
    fireEvent(picture('q.png'), 'load')
    act(() => jest.advanceTimersByTime(4999))
    expect(isShown()).toBe(false)
    act(() => jest.advanceTimersByTime(1))
    expect(isShown()).toBe(true)
    expect(screen.getAllByLabelText(/^Promotion/)).toHaveLength(1)
  })
})
