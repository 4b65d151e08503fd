/*
 * Tests the notice screens against a started app whose shared notice list is filled by hand.
 * Loading is replaced by a spy, so a test decides when notices arrive and can count the requests.
 * The last cases put the real load back to see it fail and recover.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { Notice } from '@/account/content/answers'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered, stopClock } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'
import { AnnouncementDetail } from './AnnouncementDetail'
import { AnnouncementPage } from './AnnouncementPage'
import { AnnouncementTicker } from './AnnouncementTicker'

let app: Awaited<ReturnType<typeof startApp>>
let load: jest.SpyInstance
beforeEach(async () => {
  app = await startApp()
  load = jest.spyOn(app.launcher.app, 'updateNotices').mockResolvedValue()
  jest.spyOn(app.launcher.app, 'updateCarousel').mockResolvedValue()
})
afterEach(() => {
  jest.useRealTimers()
  return endApp(app)
})

/**
 * Time equals the id, so a higher id is a newer notice. By default it has no body and isn't
 * pinned.
 */
const notice = (id: number, more: Partial<Notice> = {}): Notice => ({
  id,
  title: `Title ${id}`,
  content: '',
  time: id,
  type: 3,
  ...more,
})
const publish = (...notices: Notice[]) => act(() => app.launcher.app.doUpdateNotices(notices))
const titles = () => screen.queryAllByText(/^Title/).map(({ props }) => props.children)

it.each([
  ['a record without its body', { data: notice(7) }],
  ['the id of a link', { id: '7' }],
])('fills in a notice that was opened with %s', (_, params) => {
  renderScreen(<AnnouncementDetail {...routeProps('announcementDetail', params)} />)
  // Notice 6 comes first with another body, so that taking just the first entry would fail.
  publish(notice(6, { content: 'Other' }), notice(7, { content: '<p>Body</p>' }))
  expect([titles(), !!screen.queryByText('Body')]).toEqual([['Title 7'], true])
})

it('keeps the body that it was opened with while the list has none', () => {
  publish(notice(7))
  renderScreen(
    <AnnouncementDetail {...routeProps('announcementDetail', { data: notice(7, { content: 'Body' }) })} />,
  )
  expect(screen.getByText('Body')).toBeTruthy()
})

it('lists pinned notices first, with a tab for each known type', async () => {
  publish(notice(1, { top: true }), notice(2, { type: 5 }), notice(3, { type: 99 }))
  renderScreen(<AnnouncementPage />)
  await act(async () => {})
  // 1 is pinned, and 3 is newer than 2. The tabs are all, type 3 and type 5; type 99 gets none.
  expect([titles(), screen.getAllByRole('tab').length]).toEqual([['Title 1', 'Title 3', 'Title 2'], 3])
  fireEvent.press(screen.getByRole('tab', { name: 'Margin' }))
  expect(titles()).toEqual(['Title 2'])
  // Now only type 3 is left, so the tab at position 2 is gone and the page falls back to all
  // notices.
  publish(notice(1), notice(4))
  expect(titles()).toEqual(['Title 4', 'Title 1'])
})

it('asks until a notice is pinned, ten times at most', async () => {
  stopClock()
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
  const first = renderScreen(<AnnouncementTicker />)
  await pass(3000)
  publish(notice(1), notice(2, { top: true, type: 5 }))
  await pass(9000)
  // Ticks at 1500 and 3000 find nothing pinned. The one at 4500 still loads, then sees the pinned
  // notice and stops: three calls.
  expect([load.mock.calls.length, titles(), !!screen.queryByText('[Futures]')]).toEqual([
    3,
    ['Title 2'],
    true,
  ])
  first.unmount()
  publish()
  renderScreen(<AnnouncementTicker />)
  await pass(60_000)
  // The counter outlives the unmount, so the second ticker has seven of the ten ticks left,
  // however long it waits.
  expect(load).toHaveBeenCalledTimes(10)
})

it.each([
  ['the list', <AnnouncementPage key="list" />],
  ['a notice', <AnnouncementDetail key="notice" {...routeProps('announcementDetail', { id: '9000' })} />],
])('offers another try where %s could not be loaded', async (_, page) => {
  load.mockRestore()
  app.exchange.faults.refuse('/api/discover')
  renderScreen(page)
  await act(answered)
  expect(screen.queryByText(/No Available Data/)).toBeNull()
  app.exchange.faults.allow('/api/discover')
  fireEvent.press(screen.getByText('Try again'))
  await act(answered)
  expect(screen.getAllByText(/SOL\/USDT/)[0]).toBeVisible()
})
