/*
 * Drives a real launcher against a local exchange through a late configuration, a start that fails
 * half-way and a stay in the background. Progress is read from the exchange's own subscription
 * counts, so the tests see which connections are open at the other end, not what the launcher
 * believes. Each test gets a new exchange and a new launcher.
 */
import { Exchange } from '@exchange/Exchange'
import { keyValueStore } from '@/platform/keyValueStore'
import { soon, stopClock } from '@/testing/soon'
import { watchSockets } from '@/testing/watchSockets'
import { Core } from '../Core'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { QuoteSubscription } from '../sockets/QuoteSubscription'
import { launch } from './Launcher'

const initial = '/api/trade/commodity/initial'
let exchange: Exchange

beforeAll(() => Storage.storage(keyValueStore))
beforeEach(async () => {
  exchange = await Exchange.start()
  process.env.EXPO_PUBLIC_DOMAIN = exchange.url
  Core.Req.setDomain(exchange.url)
  launch()
})
afterEach(() => exchange.stop())
// The engines' tickers live as long as the app, which here is longer than the test.
afterAll(async () => {
  // A ticker that asks for its next frame now gets none; the pause lets frames already requested
  // run out.
  globalThis.requestAnimationFrame = () => 0
  await new Promise((resolve) => setTimeout(resolve, 50))
})

/**
 * Quote connections first, then message connections: with both stages up that is margin, spot and
 * perpetual quotes plus one messager, "3,1".
 */
const connections = () => [exchange.quotes.subscriptions.length, exchange.messages.subscriptions.length]

it('waits for a late configuration with the user signed in, and opens four connections in two stages', async () => {
  exchange.faults.refuse(initial, { text: '<!doctype html>Back soon' })
  const logout = jest.spyOn(Core.Launcher.user, 'logout')
  QuoteSubscription.subscribeMargin()
  Store.setLoading(true)
  QuoteSubscription.subscribeSpotPerp()
  // With no configuration the second stage throws, and its catch takes the overlay away before
  // trying again.
  await soon(() => !Store.loading)
  exchange.faults.refuse(initial, { text: '{"code":200,"data":{}}' })
  const asked = jest.spyOn(Core.Req, 'connect')
  await soon(() => asked.mock.calls.length > 1)
  exchange.faults.allow(initial)
  await soon(() => connections().join() === '3,1')
  expect(logout).not.toHaveBeenCalled()
})

it('leaves no connection behind when a start fails half-way', async () => {
  // The domain list has no second entry, so the spot quote socket is made first and spreading the
  // missing swap hosts then throws.
  const common = {
    code: 200,
    names: [],
    group: [],
    zones: [],
    quoteDomainList: [[`ws://127.0.0.1:${exchange.port}`]],
  }
  exchange.faults.refuse(initial, { text: JSON.stringify(common) })
  QuoteSubscription.subscribeMargin()
  await soon(() => connections()[0] === 1)
  const attempts = jest.spyOn(Core.Launcher, 'appStart')
  QuoteSubscription.subscribeSpotPerp()
  // Every failed attempt schedules another through appStart, so several have opened a socket by
  // now; only the margin one may remain.
  await soon(() => attempts.mock.calls.length > 2)
  await soon(() => connections()[0] === 1)
})

it('pauses in the background and comes back', async () => {
  const came = watchSockets()
  QuoteSubscription.subscribeMargin()
  await soon(() => connections()[0] === 1)
  await QuoteSubscription.subscribeSpotPerp()
  await soon(() => connections().join() === '3,1')
  stopClock()
  // close() shuts the second-stage sockets only when all three exist, hence the wait for "3,1"
  // before it.
  Core.Launcher.close()
  expect(Storage.getIsInBackground()).toBe(true)
  await soon(() => connections().join() === '1,0')
  exchange.quotes.dropSockets()
  // Three closed by close(), and the margin socket, which stays open in the background, dropped by
  // the exchange.
  await soon(() => came.closes === 4)
  // The clock stands still: no other attempt is due.
  Core.Launcher.reStart()
  expect(Storage.getIsInBackground()).toBe(false)
  await soon(() => connections().join() === '3,1')
  jest.useRealTimers()
})
