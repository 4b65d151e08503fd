/*
 * Tests the content that needs no sign-in: coins with their rates and logos, news, posts, calendar
 * and feature switches. Each test gets a new exchange and a new `App` that sends its requests
 * there, while the key-value store is shared and has its coin list removed before each test.
 * Through `faults` the exchange refuses, delays or holds answers, which lets the tests set the
 * order in which they arrive. No test calls the stores behind `App` directly.
 */
import { Exchange } from '@exchange/Exchange'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Storage } from '@/core/Storage'
import { keyValueStore } from '@/platform/keyValueStore'
import { passes } from '@/testing/soon'
import { App } from './App'

let exchange: Exchange
let app: App
beforeAll(() => Storage.storage(keyValueStore))
beforeEach(async () => {
  exchange = await Exchange.start({ seed: 1 })
  process.env.EXPO_PUBLIC_LOGO_DOMAIN = exchange.url
  Core.Req.setDomain(exchange.url)
  // A coin list stored by an earlier test would otherwise be found by `start` and hide a failed
  // load.
  await keyValueStore.removeItem('_currency_')
  app = new App(Core.Req)
})
afterEach(() => exchange.stop())

/** Sends two requests; the response to the first arrives last. */
async function overtaken(first: () => Promise<unknown>, second: () => Promise<unknown>) {
  // The exchange holds the first answer back for 100 ms. The pause of 20 ms lets that request
  // reach it before the delay is lifted for the second, whose answer therefore comes first.
  exchange.faults.delay = 100
  const late = first()
  await new Promise((resolve) => setTimeout(resolve, 20))
  exchange.faults.delay = 0
  await second()
  await late
}

describe('coins', () => {
  it('loads the list, rates and the logos that the app cannot draw', async () => {
    expect(app.rates.USDT).toEqual({}) // Screens look coins up in it from the start.
    expect(await app.start()).toEqual({ status: 'ok', msg: '貨幣列表更新缓存成功' })
    expect(app.currency.obj).toMatchObject({ USDT: { scale: 4 }, CNY: { fiatTender: true } })
    await passes(() => expect(Object.keys(app.currency.logo)).toEqual(['HBAR']))
    await passes(() => expect(app.rates.CNY!.USDT).toBeCloseTo(7.12))
    app.updateLogoType('HBAR', 'SVG')
    expect(app.currency.logo.HBAR).toMatchObject({ type: 'SVG', source: expect.stringContaining('<svg') })
  })

  it('shows the stored list while the server is down', async () => {
    await app.start()
    exchange.faults.refuse('/api/home/currency/list')
    // A new `App` has nothing in memory, so with the server refusing, its list can come only from
    // storage. `start` reports the error, yet the app counts as initialised.
    const next = new App(Core.Req)
    expect((await next.start()).status).toBe('error')
    expect([next.init, next.currency.obj.USDT?.scale]).toEqual([true, 4])
  })

  it('lets no stored list replace a newer one that came first', async () => {
    await Storage.setItem('_currency_', JSON.stringify([{ code: 'USDT', scale: 1 }]))
    const read = jest.spyOn(Storage, 'getItem')
    // Read before the mock is set up, so that the mock can return the old list, with scale 1.
    const stored = await Storage.getItem('_currency_')
    // While `start` waits for storage, a newer list arrives from the server. Refusing the list
    // from then on matters: a second load would restore scale 4 and hide an overwrite by the
    // stored one.
    read.mockImplementationOnce(async () => {
      await app.updateCurrency()
      exchange.faults.refuse('/api/home/currency/list')
      return stored
    })
    await app.start()
    expect(app.currency.obj.USDT?.scale).toBe(4)
    read.mockRestore()
  })

  it('asks for the list and the rates until they have come', async () => {
    const paths = ['/api/home/currency/list', '/api/home/currency/rates']
    for (const path of paths) exchange.faults.refuse(path)
    expect((await app.start()).status).toBe('error')
    for (const path of paths) exchange.faults.allow(path)
    // The app is not called again: the return of the connection alone must bring the list and the
    // rates.
    networkStatus.setIsConnect(false)
    networkStatus.setIsConnect(true)
    await passes(() => expect(app.currency.obj.USDT?.scale).toBe(4))
    await passes(() => expect(app.rates.CNY!.USDT).toBeCloseTo(7.12))
  })

  it('shows each logo when it has come, whatever the others do', async () => {
    // This logo's answer stays open during the check, so HBAR would never show if logos were
    // awaited together.
    const never = exchange.faults.hold('/vmicon/NEVER')
    app.fetchCoinLogo([{ code: 'NEVER' }, { code: 'HBAR' }])
    await passes(() => expect(app.currency.logo.HBAR).toBeDefined())
    never.release()
  })

  it('recovers from a broken stored list at the next try', async () => {
    await Storage.setItem('_currency_', '{"broken', 3600000)
    // The server is up, so the error comes from the unreadable text in storage. The second call
    // succeeds with no cleaning up in between.
    expect((await app.start()).status).toBe('error')
    expect((await app.start()).status).toBe('ok')
  })
})

describe('feeds', () => {
  it('pages news to the end, newest first', async () => {
    // The first round asks for the current page, the later ones for the next. The fourth asks
    // beyond the end and must change nothing: 10 + 10 + 3 items make 23, and the page stays 3.
    for (let page = 1; page <= 4; page += 1)
      await app.updateNewsList({ page: app.newsPage + (page > 1 ? 1 : 0), lang: 'en' })
    expect([app.newsList?.length, app.newsPage]).toEqual([23, 3])
    const dates = app.newsList!.map(({ date }) => date)
    expect(dates).toEqual([...dates].sort().reverse())
    expect((await app.getNewsDetail(app.newsList![0]!.id))?.news?.content).toContain('<p>')
  })

  it('adds no page of the old language to the news of the new one', async () => {
    await app.updateNewsList({ lang: 'en' })
    await overtaken(
      () => app.updateNewsList({ page: 2, lang: 'en' }),
      () => app.updateNewsList({ lang: 'zh' }),
    )
    // One page of the new language. The late English page would have made it 20.
    expect(app.newsList).toHaveLength(10)
  })

  it('pages the posts of a category', async () => {
    await app.updateTwitterList()
    const { listIds, authorIds } = app.twitterCategories['crypto-en']!
    const query = { listId: listIds.join(','), authorId: authorIds.join(',') }
    // As with the news, page 4 lies beyond the end and leaves the page number at 3.
    for (const page of [1, 2, 3, 4]) await app.updateTwitterListContents({ page, ...query })
    expect([app.tweets?.length, app.twitterPage]).toEqual([24, 3])
    expect(app.tweets![0]).toMatchObject({ listId: listIds[0] })
  })

  it('takes posts without the lists of their authors', async () => {
    // This answer has posts but no authors or lists, and must still be accepted.
    exchange.faults.refuse('/twitter/v1/member', { text: '{"code":200,"tweets":[{"id":"1"}],"total":1}' })
    await app.updateTwitterListContents()
    expect(app.tweets).toMatchObject([{ id: '1' }])
  })

  it('shows the events of the day asked for last', async () => {
    await overtaken(
      () => app.updateCalendar('20260501'),
      () => app.updateCalendar('20260502'),
    )
    expect(app.calendar.date).toBe('20260502')
    const shown = app.calenderList
    expect((await app.updateCalendar('20260502'))?.news?.newsData).toEqual(shown)
    // Asking for both days again shows whose events were on screen: those of the 2nd match, those
    // of the 1st don't.
    expect((await app.updateCalendar('20260501'))?.news?.newsData).not.toEqual(shown)
  })
})

it('knows where a feature is on', () => {
  // 'yes' is not `true`, so the feature stays off in production. The first check runs before
  // `setEnv` and finds no environment at all.
  app.supportEnv('swap', { test: true, prod: 'yes' })
  expect(app.checkEnv('swap')).toBe(false)
  app.setEnv('TEST')
  expect([app.checkEnv('swap'), app.checkEnv('other')]).toEqual([true, false])
  app.setEnv('PROD')
  expect(app.checkEnv('swap')).toBe(false)
})
