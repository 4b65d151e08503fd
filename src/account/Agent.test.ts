/*
 * Tests the referral store of a signed-in user against an exchange that runs for the test. Before
 * each test the app starts and the trader logs in, which gives the session its agent; afterwards
 * mocks are restored and the app is ended. Answers are spoilt through the exchange's `faults`, so
 * the requests and the checks on their answers are the real ones. One test makes an `Agent` of its
 * own, because its very first requests have to fail.
 */
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { Agent } from './Agent'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await endApp(app)
})

it('knows the commission and moves it to the wallet', async () => {
  const agent = app.session.agent!
  // The constructor starts both loads without waiting for them, so the figures have to be polled
  // for.
  await passes(() => expect(agent).toMatchObject({ invites: 27, balance: 320.5, refer: 'YV100001' }))
  await agent.withdrawCommission({ currency: 'USDT', amount: '20.5' })
  // A withdrawal doesn't reload the balance by itself. After this call it is 320.5 - 20.5 = 300.
  await agent.getAssets()
  expect(agent.balance).toBe(300)
  const query = { rows: 20, dateGe: '2019-12-29', dateLe: '2030-01-01', type: 1, currency: 'USDT' }
  // 27 invited users at 20 rows a page leave 7 for page 2.
  expect((await agent.getTeamList({ page: 2, ...query })).data.list).toHaveLength(7)
  await agent.setTradeRatio({ descendant: 200001, ratio: 0.2 })
})

it('lets a record overwrite only its figures', () => {
  const agent = app.session.agent!
  // `refer` holds a string, so null may replace it; `dispose` is a function, so its entry is
  // dropped. The next call shows that a member that has become null still takes a figure.
  agent.assign({ refer: null, dispose: 'gone' } as never)
  agent.assign({ refer: 'X' })
  expect([agent.refer, typeof agent.dispose]).toEqual(['X', 'function'])
})

it('knows neither figures nor balance until they have come', async () => {
  const { faults } = app.exchange
  const paths = ['agent/v1/home', 'agent/v1/asset/wallets']
  for (const path of paths) faults.refuse(path)
  const agent = new Agent(Core.Req)
  await expect(agent.account()).rejects.toBeDefined()
  expect([agent.areFiguresKnown, agent.commission.value]).toEqual([false, undefined])
  for (const path of paths) faults.allow(path)
  // Losing and regaining the connection makes the loaders ask again, with no further call on the
  // agent.
  networkStatus.setIsConnect(false)
  networkStatus.setIsConnect(true)
  await passes(() => expect([agent.areFiguresKnown, agent.commission.value]).toEqual([true, 320.5]))
  agent.dispose()
})

// An empty or null list means a balance of 0, but a USDT wallet that can't be read must not pass
// for 0: the last known balance stays.
it.each([
  ['no wallet', [], 0],
  ['no list', null, 0],
  ['a wallet that cannot be read', [{ currency: 'USDT', balance: null }], 320.5],
])('takes an answer with %s for a balance of %p', async (_, data, balance) => {
  const agent = app.session.agent!
  // The first load has to be over, or it could meet the spoilt answer meant for `getAssets` below.
  await passes(() => expect(agent.balance).toBe(320.5))
  app.exchange.faults.refuse('asset/wallets', { text: JSON.stringify({ code: 200, data }) }, 1)
  await agent.getAssets()
  expect([agent.balance, agent.commission.value]).toEqual([balance, balance])
})

it('offers coins for fiat money and the way to pay', async () => {
  const payment = app.session.payment!
  await passes(() => expect(payment.target).toContain('USDT'))
  const { data } = await payment.loadConfig('USDT', 'CNY')
  expect(data.map(({ serve }) => serve)).toEqual(['OTC365', 'BANXA'])
  const order = { type: data[0]!.code, srcCurrency: 'CNY', currency: 'USDT', money: '717' }
  // The POST plays the user paying at the address that the order returned. The credit is then read
  // from the exchange's own wallet, not from the app.
  await fetch((await payment.pushChippayPayment(order)).redirectURL, { method: 'POST' })
  expect(app.exchange.users.all[0]!.spot.free('USDT').toNumber()).toBeCloseTo(25100)
})
