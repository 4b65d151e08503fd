/*
 * Runs Announcements against a fake req that notes each URL and answers from a table, under fake
 * timers, so that repeated loads can be counted by path. Each test gets a new instance and changes
 * the table to steer what the next requests bring.
 */
import type { ConnectOptions, Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { Announcements } from './Announcements'

const answers: Record<string, unknown> = {}
let asked: string[]
let feeds: Announcements
const req = {
  connect: async ({ url }: ConnectOptions) => {
    asked.push(url)
    // A path whose answer a test has set to undefined fails like a lost request.
    if (!answers[url]) throw {}
    return answers[url]
  },
} as Req
const [bannerPath, noticePath] = ['/api/index.htm', '/api/discover/index.htm']
const poolPath = '/api/quizPool/v2/poolInfo'

beforeEach(async () => {
  jest.useFakeTimers({ now: 1_800_000_000_000 })
  Storage.storage(keyValueStore)
  // The tests before may have stored these lists, and a kept copy would show up in tests that
  // expect none.
  for (const key of ['carousel', 'notice']) await keyValueStore.removeItem(key)
  Store.setAppState('active')
  asked = []
  answers[bannerPath] = { banners: [{ sort: 2 }, { sort: 1 }] }
  answers[noticePath] = { notices: [{ id: 1, title: 'A', content: 'Long' }] }
  answers[poolPath] = { data: { poolPrize: 7 } }
  feeds = new Announcements(req)
})
afterEach(() => jest.useRealTimers())

/**
 * The async variant also lets promises settle between timers, which a follow-up needs because it
 * is set only after the load before it has ended.
 */
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000)
const count = (path: string) => asked.filter((url) => url === path).length

it('asks six times in a row, and again as often', async () => {
  // One call loads once and then five times at three seconds' distance, so 6 after 15 seconds. The
  // sixth load refills the counter instead of going on, so a second call brings 12.
  for (const total of [6, 12]) {
    await feeds.updateCarousel()
    await seconds(30)
    expect(count(bannerPath)).toBe(total)
  }
  expect(feeds.carousel).toEqual([{ sort: 1 }, { sort: 2 }])
  expect(feeds.binaryPrizePoolInfo.data?.poolPrize).toBe(7)
})

it('pauses in the background', async () => {
  await feeds.updateNotices()
  Store.setAppState('background')
  await seconds(30)
  expect(count(noticePath)).toBe(1)
})

it('shows kept notices at once, with the texts it still has', async () => {
  await feeds.updateNotices(false, true)
  expect(await Storage.getItem('notice')).not.toContain('Long')
  answers[noticePath] = undefined
  // This refresh fails, and as the list is already known, the stored copy without texts must not
  // replace it.
  await feeds.updateNotices(true, true)
  expect(feeds.notices[0]!.content).toBe('Long')
  const next = new Announcements(req)
  await next.updateNotices(true, true)
  expect(next.notices).toMatchObject([{ id: 1, title: 'A', content: '' }])
})

it.each(['carousel', 'notice'])('loads the %s list although its copy is broken', async (key) => {
  await Storage.setItem(key, '{"broken')
  await (key === 'notice' ? feeds.updateNotices(true) : feeds.updateCarousel(true))
  expect([feeds.carousel.length, feeds.notices.length]).toEqual(key === 'notice' ? [0, 1] : [2, 0])
})

it('shows the banners without the prize, which it asks for less and less often', async () => {
  answers[poolPath] = undefined
  await feeds.updateCarousel(false, true)
  expect(feeds.carousel).toHaveLength(2)
  await seconds(60)
  // The first request and four repeats fit into the minute, since the pauses grow.
  expect(count(poolPath)).toBe(5)
  answers[poolPath] = { data: { poolPrize: 7 } }
  await seconds(60)
  expect([count(bannerPath), feeds.binaryPrizePoolInfo.data?.poolPrize]).toEqual([1, 7])
})

it('asks for the notices until they have come, and keeps them when a refresh fails', async () => {
  const { [noticePath]: answer } = answers
  answers[noticePath] = undefined
  await feeds.updateNotices()
  expect(feeds.noticeFeed.loader.isKnown).toBe(false)
  answers[noticePath] = answer
  // Nothing calls the feed here: the loader's own retry fetches the list.
  await seconds(3)
  expect(feeds.notices).toHaveLength(1)
  answers[noticePath] = undefined
  await feeds.updateNotices()
  expect(feeds.notices).toHaveLength(1)
})
