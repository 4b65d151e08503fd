/*
 * Drives the feed tabs and the two detail pages against one app that is opened before the first
 * test and ended after the last. openFeed renders the tabs, switches the language and presses one
 * tab by its index; the tests then refuse chosen requests through the app's exchange and compare
 * what is on screen. The app and its stores outlive each test, so a refused path has to be allowed
 * again or refused for a limited number of requests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { Image, View } from 'react-native'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered, stopClock } from '@/testing/soon'
import { FeedTabs } from './FeedTabs'
import { NewDetail } from './NewDetail'
import { TwitterDetail } from './TwitterDetail'

let app: OpenApp
beforeAll(async () => {
  // This mock answers through a promise and ignores callbacks, so a picture that waits for its
  // success callback, as in Post, takes no space here.
  jest.spyOn(Image, 'getSize').mockImplementation(async () => ({ width: 3, height: 2 }))
  app = await openApp()
})
afterAll(() => app.end())
afterEach(() => jest.useRealTimers())

async function openFeed(language: string, index: number) {
  const page = renderScreen(<FeedTabs />)
  // The language is set before the tabs are looked up, because it decides how many there are and
  // so what an index means.
  await act(() => Lang.setLanguage(language))
  fireEvent.press(screen.getAllByRole('tab')[index]!)
  await act(answered)
  return page
}

// Neither route gets parameters, so both pages have to cope without an id or a post.
it.each([
  <NewDetail key="news" {...routeProps('newsDetailPage')} />,
  <TwitterDetail key="post" {...routeProps('twitterDetailPage')} />,
])('shows the title bar alone when a link names no $key', (page) => {
  renderScreen(page)
  expect(screen.getByLabelText('Back')).toBeTruthy()
})

it.each([
  ['pt-BR', 1],
  ['zh-CN', 3],
  ['en-US', 2],
])('offers in %s %d feeds', async (language, count) => {
  await openFeed(language, 0)
  expect(screen.getAllByRole('tab')).toHaveLength(count)
})

it('asks less and less often for a page that fails while the end is in view', async () => {
  // The clock stops before the feed opens, so that timers started while it loads also obey
  // advanceTimersByTime.
  stopClock()
  const path = 'newsList.htm'
  const place = jest.spyOn(View.prototype, 'measureInWindow')
  // Every view measures as a point at the top left of the window, which keeps the end of the list
  // in view.
  place.mockImplementation((tell) => tell(0, 0, 0, 0))
  const connect = jest.spyOn(Core.Req, 'connect')
  const asked = () => connect.mock.calls.filter(([{ url }]) => url.endsWith(path)).length
  const rows = () => screen.queryAllByText(/^\d{4}-\d\d-\d\d/).length
  // Steps by single seconds and lets answers arrive in between. One long jump would not give a
  // failed request the chance to start its next wait.
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      act(() => jest.advanceTimersByTime(1000))
      await act(answered)
    }
  }
  await openFeed('en-US', 0)
  app.exchange.faults.refuse(path)
  const before = asked()
  await pass(30)
  // Four requests in thirty seconds show that the waits grow, and the ten rows that had loaded are
  // still there.
  expect([asked() - before, rows()]).toEqual([4, 10])
  app.exchange.faults.allow(path)
  fireEvent.press(screen.getByText('Try again'))
  await pass(10)
  expect(rows()).toBe(23)
  place.mockRestore()
})

it('loads the ticked categories when the pop-up closes, and opens a post without its link', async () => {
  const page = await openFeed('en-US', 1)
  fireEvent.press(screen.getByText('Category (1)'))
  fireEvent.press(screen.getByText('Financial-en'))
  await act(answered)
  // Ticking a category alone must not load it; its posts appear only after the press on the
  // backdrop closes the pop-up.
  expect(screen.queryAllByText('Macro Wire')).toEqual([])

  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
  await act(answered)
  fireEvent.press(screen.getAllByText('Macro Wire')[0]!)
  // TweetRow cuts the text from the link onwards, so the text handed on ends with the full stop
  // and the space that stood before the link.
  expect(page.currentRoute()).toMatchObject({
    name: 'twitterDetailPage',
    params: { data: { username: 'Macro Wire', text: expect.stringMatching(/\. $/) } },
  })
})

it('shows no events of another day under the chosen date', async () => {
  await openFeed('zh-CN', 2)
  const events = () => screen.queryAllByText('前值')
  const dateButton = () => screen.getByText(/^\d\d-\d\d \(.\)$/)
  const yesterday = dayjs().subtract(1, 'day')
  const chooseYesterday = async () => {
    fireEvent.press(dateButton())
    fireEvent(screen.getAllByRole('radio')[0]!, 'dateChange', yesterday.format('YYYY-MM-DD'))
    fireEvent.press(screen.getByText('确认'))
    await act(answered)
  }
  expect(events()).toHaveLength(6)

  // One refusal is enough: the date moves to yesterday while the store still holds today's events,
  // and these must not show under it.
  app.exchange.faults.refuse('calendar', { status: 500 }, 1)
  await chooseYesterday()
  expect(dateButton()).toHaveTextContent(yesterday.format('MM-DD (dd)'))
  expect(events()).toHaveLength(0)

  // Confirming the date that is already selected repeats the load, because the last one failed.
  await chooseYesterday()
  expect(events()).toHaveLength(6)
})
