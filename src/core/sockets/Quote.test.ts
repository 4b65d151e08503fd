/*
 * Runs Quote against a local exchange and checks that prices keep coming, or are reported as not
 * live, through restarts, silence, sleep, lost networks, background and throttling. `held`, `rows`
 * and `charts` read the subscriptions on the server, while `came` records the frames and closes
 * seen by the client. The clock moves only when a test advances it, but the network needs real
 * time, so tests alternate between advancing timers and waiting with `soon`. Each test opens its
 * own `quote`, which the teardown ends.
 */
import { Exchange } from '@exchange/Exchange'
import { beatsOnly } from '@exchange/Faults'
import { observe, when } from 'mobx'
import { answered, passes, soon, stopClock } from '@/testing/soon'
import { watchSockets } from '@/testing/watchSockets'
import { networkStatus } from '../net/networkStatus'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { Quote } from './Quote'

const [btc, eth, sol] = ['BTCUSDT_CC', 'ETHUSDT_CC', 'SOLUSDT_CC'] as const
/**
 * Advancing by this much makes the next connection attempt due after a close.
 */
const reconnect = 3000
const beat = 12000

let exchange: Exchange
let quote: Quote
let came: ReturnType<typeof watchSockets>

/**
 * The default address is worked out at the call, when beforeEach has already started the exchange
 * and its port is known.
 */
const open = (hosts = [`ws://127.0.0.1:${exchange.port}/`]) => {
  quote = new Quote({ key: 'qts', url: hosts })
}
const held = () => exchange.quotes.subscriptions
/**
 * Publishes the BTC instrument alone. A bare setPrice, as some tests use it, changes the price
 * without telling anybody.
 */
const move = (price: number) => {
  exchange.market.setPrice('BTC', price)
  exchange.quotes.publish([exchange.market.instrument(btc)!], Date.now())
}
/**
 * Joins the rows of all connections, so an old one that the server still held would show up as a
 * duplicate.
 */
const rows = () => held().flatMap((client) => client.rows)
const charts = () => held().flatMap((client) => client.charts)
const showPage = (isAway: boolean) => Storage.setCurrentPage(isAway ? 'aboutPage' : 'marketTab')

beforeEach(async () => {
  stopClock()
  came = watchSockets()
  exchange = await Exchange.start({ seed: 3 })
})
afterEach(async () => {
  quote.end()
  // These two settings outlive a test. The current page and the page-change flag are not put back
  // here, so tests that depend on them set them first.
  Storage.setIsInBackground(false)
  Storage.setSocketMessageSkipCountNumber(0)
  await exchange.stop()
  jest.useRealTimers()
})

it('goes on after a restart of the exchange', async () => {
  open()
  quote.subscribe(btc, 'list')
  quote.chartSubscribe(eth)
  await soon(() => quote.data && quote.quote)
  const { port } = exchange
  await exchange.stop()
  await soon(() => came.closes === 1)
  jest.advanceTimersByTime(reconnect)
  await soon(() => came.closes === 2) // There was nobody yet.
  // Takes the old port, because the quote keeps the address that it was opened with.
  exchange = await Exchange.start({ port, seed: 4 })
  const before = quote.data
  jest.advanceTimersByTime(reconnect)
  await soon(() => quote.data !== before)
  expect(held()).toEqual([{ rows: [btc], charts: [eth] }])
})

// Nothing listens on the first address, so prices can only come from the second one, after the
// pause.
it('goes on to the next host where one refuses', async () => {
  open(['ws://127.0.0.1:1/', `ws://127.0.0.1:${exchange.port}`])
  quote.subscribe(btc, 'list')
  await soon(() => came.closes)
  jest.advanceTimersByTime(reconnect)
  await soon(() => quote.data)
})

it('signs its address with the phrase that the build is given', async () => {
  const { env } = process
  const phrase = env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE
  env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE = 'another phrase'
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE = phrase
})

// All calls run before the socket can open. The first round subscribes and lets go, the second
// only subscribes, so each product must end with one subscription, neither lost nor doubled.
it('ends subscribed when a product was left and opened again while connecting', async () => {
  open()
  for (let time = 0; time < 2; time += 1) {
    quote.subscribe(btc, 'page')
    quote.chartSubscribe(btc)
    if (time === 0) {
      quote.unsubscribe('page')
      quote.chartUnsubscribe(btc)
    }
  }
  await soon(() => came.frames.length > 2)
  expect(held()).toEqual([{ rows: [btc], charts: [btc] }])
})

it('replaces a connection that has gone silent', async () => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  const { frames } = exchange.faults
  // The server stays connected but sends nothing, not even answers to heartbeats.
  exchange.faults.frames = () => []
  const closed = jest.spyOn(WebSocket.prototype, 'close')
  // The first of these periods has had its answer.
  jest.advanceTimersByTime(2 * beat)
  expect(closed).not.toHaveBeenCalled()
  jest.advanceTimersByTime(beat)
  expect(closed).toHaveBeenCalledTimes(1)
  // Restored before the next attempt, or the new connection would be as silent as the old one.
  exchange.faults.frames = frames
  const before = came.frames.length
  jest.advanceTimersByTime(reconnect)
  await soon(() => came.frames.length > before)
  await soon(() => held().length === 1 && rows().length === 1)
})

it('takes a quiet market for live, with a heartbeat every 12 seconds and no subscription', async () => {
  showPage(false)
  const sent = jest.spyOn(WebSocket.prototype, 'send')
  open()
  quote.subscribe(btc, 'list')
  quote.chartSubscribe(eth)
  await soon(() => quote.data && quote.quote && came.frames.length === 3)
  // Forgets the subscriptions sent so far, so that the final count covers the quiet minute alone.
  sent.mockClear()
  for (let second = 1; second <= 60; second += 1) {
    const before = came.frames.length
    jest.advanceTimersByTime(1000)
    // The answer needs real time to arrive. Without this wait the clock would run on, and a
    // healthy connection would look silent.
    if (second % 12 === 0) await soon(() => came.frames.length > before)
    expect(quote.isLive).toBe(true)
  }
  // Sixty seconds at one beat in twelve make five sends; a sixth would be a needless subscription.
  expect(sent.mock.calls).toEqual(Array(5).fill(['{"cmid":3000}']))
})

it('has no live prices on a connection that has been silent for 24 seconds', async () => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.isLive)
  exchange.faults.frames = () => []
  jest.advanceTimersByTime(24_000)
  expect(quote.isLive).toBe(true)
  jest.advanceTimersByTime(1000)
  expect(quote.isLive).toBe(false)
})

it('has live prices on a line that is two seconds late all the time', async () => {
  showPage(false)
  open()
  quote.chartSubscribe(btc)
  await soon(() => quote.isLive)
  const late: { text: string; due: number }[] = []
  // Holds each text for two seconds and lets it go with the first later text that finds it due.
  // With a move every 250 ms, a frame comes about eight steps late. All wait equally long, so the
  // due ones are at the front of the queue and can be cut off by their count.
  exchange.faults.frames = (text) => {
    const now = performance.now()
    late.push({ text, due: now + 2000 })
    const due = late.filter((frame) => frame.due <= now)
    late.splice(0, due.length)
    return due.map((frame) => frame.text)
  }
  for (let step = 1; step <= 40; step += 1) {
    jest.advanceTimersByTime(250)
    expect(quote.isLive).toBe(true)
    await answered()
    move(87_000 + step)
    await answered()
  }
})

it('has no live prices after the device has slept, and connects anew as soon as the app is back', async () => {
  showPage(false)
  open()
  quote.chartSubscribe(btc)
  await soon(() => quote.isLive)
  // On a live connection this must change nothing; the same call after the sleep has to connect.
  quote.reconnect()
  expect(quote.isLive).toBe(true)
  // Moves the date without running any timer, as when a device sleeps. isLive must therefore
  // compare times and cannot wait for a timer to clear it.
  jest.setSystemTime(Date.now() + 60_000)
  expect(quote.isLive).toBe(false)
  const connections = jest.spyOn(exchange.quotes, 'take')
  quote.reconnect()
  await soon(() => connections.mock.calls.length && quote.isLive)
})

it.each([
  ['they have come', () => move(91_234)],
  ['three seconds have passed', () => jest.advanceTimersByTime(3000)],
])('has no live prices after a reconnect until %s', async (_when, go) => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  const { frames } = exchange.faults
  exchange.faults.frames = beatsOnly
  networkStatus.setIsConnect(false)
  const before = came.frames.length
  networkStatus.setIsConnect(true)
  // Something has arrived on the new connection, so it is open, yet that alone must not make the
  // prices live.
  await soon(() => came.frames.length > before)
  expect(quote.isLive).toBe(false)
  exchange.faults.frames = frames
  // In the second case no price is published: the three seconds alone have to be enough.
  go()
  await soon(() => quote.isLive)
})

it('has no live prices until the card of a product that is opened has come', async () => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.isLive)
  quote.chartSubscribe(eth)
  expect(quote.isLive).toBe(false)
  // A figure on the screen that depends on it must come back, too.
  await when(() => quote.isLive)
  expect(quote.quote).toContain(eth)
  // ETH already has its card. SOL is let go before its card comes, and a card that nobody awaits
  // any longer must not keep the prices from being live.
  quote.chartSubscribe(sol)
  quote.chartUnsubscribe(sol)
  expect(quote.isLive).toBe(true)
})

it('gives up a connection with its network, and connects at once when that comes back', async () => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  networkStatus.setIsConnect(false)
  expect(quote.isLive).toBe(false)
  // Set but not published, so the new price can only come with the first rows of the new
  // connection.
  exchange.market.setPrice('BTC', 91_234)
  networkStatus.setIsConnect(true)
  // The clock stands still: no other attempt is due.
  await soon(() => quote.isLive)
  expect(quote.data).toContain('91234')
})

it('gives up an attempt that the host never answers', () => {
  const attempts: { readyState: number }[] = []
  const { WebSocket } = globalThis
  // Stands in for a host that neither accepts nor refuses: readyState stays at 0, connecting,
  // until close() sets it to 3, closed.
  Reflect.set(
    globalThis,
    'WebSocket',
    class {
      static OPEN = 1
      readyState = 0
      constructor() {
        attempts.push(this)
      }
      close() {
        this.readyState = 3
      }
    },
  )
  open()
  // Ten seconds until the attempt is given up, then the usual pause. The first socket is closed by
  // then and the second is still connecting, hence 3 and 0.
  jest.advanceTimersByTime(10000 + reconnect)
  globalThis.WebSocket = WebSocket
  expect(attempts.map(({ readyState }) => readyState)).toEqual([3, 0])
})

it('keeps a healthy connection whose frames nobody needs', async () => {
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  // Prices are not needed in the background, but the answers to heartbeats must still count as
  // signs of life over these five beats.
  Storage.setIsInBackground(true)
  const connections = jest.spyOn(exchange.quotes, 'take')
  for (let count = 0; count < 5; count += 1) {
    const before = came.frames.length
    jest.advanceTimersByTime(beat)
    await soon(() => came.frames.length > before)
  }
  jest.advanceTimersByTime(reconnect)
  expect(connections).not.toHaveBeenCalled()
})

it('counts the holders of a product, and takes two products at most', async () => {
  open()
  // BTC gets three holders and ETH one, and SOL is turned away as a third product. Letting go of
  // SOL then does nothing, BTC is left with one holder and ETH with none, so only BTC remains.
  for (const code of [btc, btc, btc, eth, sol]) quote.chartSubscribe(code)
  await soon(() => charts().length === 2)
  for (const code of [sol, btc, btc, eth]) quote.chartUnsubscribe(code)
  await soon(() => charts().length === 1)
  expect(charts()).toEqual([btc])
  quote.chartUnsubscribe(btc)
  await soon(() => charts().length === 0)
})

it('keeps rows for as long as anybody holds them', async () => {
  open()
  quote.subscribe(btc, 'home')
  quote.subscribe(btc, 'market')
  quote.unsubscribe('home')
  quote.chartSubscribe(eth) // The server has obeyed everything before this.
  await soon(() => charts().length)
  expect(rows()).toEqual([btc])
  quote.unsubscribe('market')
  await soon(() => rows().length === 0)
})

it('brings the rows of two engines at once, and goes on with those of the other when one lets go', async () => {
  open()
  quote.subscribe(btc, 'home')
  quote.subscribe(eth, 'position')
  await soon(() => rows().length === 2 && quote.isLive)
  // Letting go of one list must not make the rows of the other wait for new prices, so isLive is
  // checked at once.
  quote.unsubscribe('position')
  expect(quote.isLive).toBe(true)
  await soon(() => rows().length === 1)
  expect(rows()).toEqual([btc])
})

it('keeps reading after malformed frames', async () => {
  open()
  const nonsense = [
    '',
    '<html>',
    'null',
    '7',
    '[]',
    '{"cmid":3001}',
    '{"cmid":3001,"data":{"a":1}}',
    '{"data":"x"}',
  ]
  // Puts all eight bad texts before every real one, so even the first row has to get past them.
  exchange.faults.frames = (text) => [...nonsense, text]
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  expect(quote.data).toMatch(/^BTCUSDT_CC,/)
})

it('takes the first card of a product, also while a new page makes it drop frames', async () => {
  Storage.setIsPageChange(true)
  open()
  quote.chartSubscribe(eth)
  await soon(() => quote.quote)
  // Reads the flag as well, to show that the card came while the page change was still going on.
  expect([quote.quote, Storage.getIsPageChange()]).toEqual([expect.stringContaining(eth), true])
})

it('drops every second quote of each stream, and no trade or change of a book', async () => {
  Storage.setCurrentPage('spotPage')
  Storage.setIsPageChange(false)
  open()
  quote.subscribe(btc, 'page')
  quote.chartSubscribe(btc)
  await soon(() => quote.data && quote.quote)
  // Set only after the first frames, so that the six moves below are counted from a settled state.
  Storage.setSocketMessageSkipCountNumber(1)
  const counts = { data: 0, quote: 0, depth: 0, turnover: 0 }
  for (const kind of ['data', 'quote', 'depth', 'turnover'] as const)
    observe(quote, kind, () => {
      counts[kind] += 1
    })
  for (let step = 1; step <= 6; step += 1) move(87000 + step)
  // The quotes of 87001, 87003 and 87005 pass, which leaves 87006 held back until the pause that
  // follows. Depth and turnover have to arrive in full, six times each.
  await passes(() => expect(counts).toEqual({ data: 3, quote: 3, depth: 6, turnover: 6 }))
  // The price stands still: the last one must not be the one that is missing.
  jest.advanceTimersByTime(2000)
  expect([quote.data, quote.quote]).toEqual([
    expect.stringContaining('87006'),
    expect.stringContaining('87006'),
  ])
})

const leaveApp = (isAway: boolean) => {
  Storage.setIsInBackground(isAway)
  Store.setAppState(isAway ? 'background' : 'active')
}

it.each([
  ['the app was in the background', leaveApp],
  ['another page was open', showPage],
])('gets a price that moved while %s and then stands still', async (_when, leave) => {
  Storage.setIsPageChange(false)
  leave(false)
  open()
  quote.subscribe(btc, 'list')
  quote.chartSubscribe(btc)
  await soon(() => quote.data && quote.quote)
  // The first frames pass on any page.
  for (let price = 86000; price < 86013; price += 1) move(price)
  await soon(() => quote.data?.includes('86012'))
  leave(true)
  const before = came.frames.length
  move(87001)
  await soon(() => came.frames.length >= before + 2)
  expect(quote.data).not.toContain('87001')
  // Nothing is published after the return, so the missed price has to be fetched anew.
  leave(false)
  await soon(() => quote.data?.includes('87001') && quote.quote?.includes('87001'))
})

it('gets a price that moved while a new page was being drawn', async () => {
  showPage(false)
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  Storage.setIsPageChange(true)
  const before = came.frames.length
  move(87001)
  await soon(() => came.frames.length > before)
  // The page-change flag is still set, so the price has to come through after the delay and not
  // because the page is done.
  jest.advanceTimersByTime(2000)
  await soon(() => quote.data?.includes('87001'))
  Storage.setIsPageChange(false)
})

it('loses no product while it holds every second frame back', async () => {
  showPage(false)
  Storage.setIsPageChange(false)
  open()
  quote.subscribe(`${btc},${eth}`, 'list')
  await soon(() => quote.data)
  Storage.setSocketMessageSkipCountNumber(1)
  const prices: Record<string, string> = {}
  // Collects the last price seen for each product. Rows are parted by ";" and fields by ",", with
  // the code first and the price third.
  observe(quote, 'data', ({ newValue }) => {
    for (const row of newValue!.split(';')) prices[row.split(',')[0]!] = row.split(',')[2]!
  })
  // The first frame passes, ETH is held back and the second BTC frame passes. If that frame merely
  // replaced the held one, the ETH price would be lost.
  for (const [coin, code, price] of [
    ['BTC', btc, 87001],
    ['ETH', eth, 2901],
    ['BTC', btc, 87002],
  ] as const) {
    exchange.market.setPrice(coin, price)
    exchange.quotes.publish([exchange.market.instrument(code)!], Date.now())
  }
  await passes(() => expect(prices).toEqual({ [btc]: '87002.0', [eth]: '2901.00' }))
})

it('loses no held price when another list brings its first rows', async () => {
  showPage(false)
  Storage.setIsPageChange(false)
  open()
  quote.subscribe(btc, 'list')
  await soon(() => quote.data)
  Storage.setSocketMessageSkipCountNumber(1)
  const before = came.frames.length
  move(87001)
  move(87002)
  await soon(() => came.frames.length === before + 2)
  // 87001 has passed and 87002 is held. The clock is not advanced from here on, so only the first
  // rows of ETH can bring the held price along.
  expect(quote.data).toContain('87001')
  quote.subscribe(eth, 'drawer')
  await soon(() => quote.data?.includes(eth))
  expect(quote.data).toContain('87002')
})
