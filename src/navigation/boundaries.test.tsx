/*
 * Renders the navigator with a page that throws, and checks that the rest of the app stays usable.
 * The failure is met twice: first it is left with Back, then it is repaired with a retry.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import * as eventLog from '@/platform/eventLog'
import { endApp, startApp } from '@/testing/startApp'
import { AboutPage } from './pages/AboutPage'
import { RootNavigator } from './RootNavigator'
import { navigator } from './route/navigator'

jest.mock('@/home/HomeTab', () => ({ HomeTab: () => null }))
jest.mock('./pages/AboutPage', () => ({ AboutPage: jest.fn() }))

it('lets a screen fail alone, and logs which one without its data', async () => {
  await initI18n('en-US')
  const app = await startApp()
  // React reports errors in rendering to the console, and these are expected.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const sent = jest.spyOn(eventLog, 'sendEvent').mockResolvedValue()
  const about = jest.mocked(AboutPage).mockImplementation(() => {
    // The message looks like personal data, while the log may hold only the place and the error's
    // type.
    throw new TypeError('trader@yavro.test is no number')
  })
  render(<RootNavigator />)

  act(() => navigator.navigate('about'))
  fireEvent.press(await screen.findByText('Back'))
  expect(navigator.stack()).toEqual(['homeTab'])
  expect(screen.getByRole('tab', { name: 'Market' })).toBeTruthy()
  expect(sent).toHaveBeenCalledWith('drawing_failed', { place: 'about', error: 'TypeError' })

  act(() => navigator.navigate('about'))
  const retry = await screen.findByText('Try again')
  // The page has to be mended before the press, because the retry draws it again.
  about.mockImplementation(() => <></>)
  fireEvent.press(retry)
  expect(screen.queryByText('Try again')).toBeNull()
  screen.unmount()
  await endApp(app)
})
