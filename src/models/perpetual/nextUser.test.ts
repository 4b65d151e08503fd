/*
 * Checks that nothing private outlives a sign-out or reaches the next user, while public data
 * keeps flowing. The tests hold back answers or slip in socket frames at the simulated exchange,
 * change the user meanwhile, and then let the old data arrive. The first user has a balance of
 * 5000, leverage 100 and cross margin, all unlike the signed-out values 0, 1 and isolated, so
 * leftovers can be told apart.
 */
import { autorun } from 'mobx'
import { api } from '@/core/net/api/api'
import { LoginEnded } from '@/core/net/currentLogin'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, passes, soon } from '@/testing/soon'

const code = 'BTC-USDT'
const { CROSS, ISOLATE } = PERPETURL.MARGIN_TYPES
const other = { account: 'other@yavro.test', password: 'Other-2026' }

let app: OpenApp
const perpetual = () => app.launcher.perpetual
const balance = () => perpetual().funds.accounts.USDT.accb
const setting = () => {
  const { risk, marginType } = perpetual().deal[code]!
  return [risk.leverage, marginType]
}

beforeAll(async () => {
  app = await openApp({ isSignedIn: false, page: 'perpetualPage' })
  const { users, perpetual: desk } = app.exchange
  users.create(other.password).email = other.account
  desk.setMarginType(desk.account(app.user), desk.contract(code), CROSS)
  desk.setLeverage(desk.account(app.user), desk.contract(code), 100)
})
afterAll(() => app.end())

beforeEach(async () => {
  await app.signIn()
  // A test may start only when the user's own figures are in. Otherwise a later check for their
  // absence could pass without anything having been forgotten.
  await passes(() => expect([balance(), ...setting()]).toEqual([5000, 100, CROSS]))
  await answered()
})

it('forgets balance, leverage and margin type at the sign-out, also when their answers come after it', async () => {
  const held = ['sumFound', 'leverage/find/all'].map((path) => app.exchange.faults.hold(path))
  perpetual().setConfigData({})
  // Both requests have to reach the exchange before the sign-out, or they would not be answers to
  // the old user.
  await Promise.all(held.map(({ arrived }) => arrived))
  app.session.logout()
  for (const { release } of held) release()
  await answered()
  expect([balance(), ...setting()]).toEqual([0, 1, ISOLATE])
  // The deal falls back to isolated margin, but the contract's own setting has to be unknown
  // again, not merely a default.
  expect(perpetual().total[code]?.marginType).toBeUndefined()
})

it('lets no late answer replace the settings of the next user', async () => {
  const held = app.exchange.faults.hold('leverage/find/all')
  perpetual().setConfigData({})
  await held.arrived
  app.session.logout()
  await app.session.login(other)
  // The margin type is undefined after the sign-out, so a value here is the next user's.
  await soon(() => perpetual().total[code]?.marginType)
  const own = setting()
  held.release()
  await answered()
  expect(setting()).toEqual(own)
  // Without this the test would also pass if the old user's 100 had been there before and after
  // the release.
  expect(own[0]).not.toBe(100)
})

// Each row names the moment, the event whose frame the old data precedes, and what happens after
// the sign-out.
it.each([
  ['after the sign-out', 'unsubscribe', async () => {}],
  ['after the next sign-in', 'login', () => app.session.login(other)],
])('drops an account frame that arrives %s', async (_, event, goOn) => {
  const { faults } = app.exchange
  const late = { params: { channel: 'userAsset' }, data: { types: { accounts: { USDT: { accb: '777' } } } } }
  // The marker travels right behind the late frame. Once its unique price shows, the late frame
  // has been handled too, and the check needn't guess how long to wait.
  const marker = { params: { channel: 'flagprice' }, data: { symbol: code, flagPrice: String(Date.now()) } }
  const throttle = jest.spyOn(Storage, 'getSocketMessageSkipCountNumber').mockReturnValue(0)
  const seen: number[] = []
  // Records each balance on the way, so even a 777 that is replaced at once would be noticed.
  const end = autorun(() => seen.push(balance()))
  // The frame was on its way when the exchange heard of the change.
  faults.frames = (text) =>
    text.includes(`"event":"${event}"`) ? [JSON.stringify(late), JSON.stringify(marker), text] : [text]
  app.session.logout()
  await goOn()
  await soon(() => perpetual().deal[code]!.flagPrice === marker.data.flagPrice)
  faults.frames = (text) => [text]
  throttle.mockRestore()
  end()
  expect(seen).not.toContain(777)
})

// The single refusal hits the request made at sign-in, so the right values can only come from a
// repeated one.
it('asks again for leverage and margin type, which orders use whatever the form shows', async () => {
  app.session.logout()
  app.exchange.faults.refuse('leverage/find/all', { status: 502 }, 1)
  await app.signIn()
  await passes(() => expect(setting()).toEqual([100, CROSS]), 4500)
})

// With the logout refused, the exchange would still answer for this user. The request therefore
// has to fail on the device itself, with LoginEnded.
it('delivers nothing while the server still treats a signed-out device as its user', async () => {
  app.exchange.faults.refuse('logout', { status: 502 }, 1)
  await app.session.unRegFcmTokenAndLogout()
  expect(Store.login).toBe(false)
  await expect(api.perpetual.usd.fetchSumFunds()).rejects.toBeInstanceOf(LoginEnded)
})

it('still delivers public data', async () => {
  const contracts = api.perpetual.common.fetchListAll()
  app.session.logout()
  expect((await contracts).data.length).toBeGreaterThan(0)
})
