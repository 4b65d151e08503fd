/*
 * Checks what the perpetual part shows and does while the account's money, settings or prices are
 * unknown, late or contradicted. Balances and settings reach it by answers and by frames of a
 * private channel, so the tests lose, hold or refuse one of these at the simulated exchange and
 * move a stopped clock to let retries and polling happen. The app is opened once; before each test
 * the exchange's account is reset, and after it the user is signed out, so each sign-in begins
 * without knowledge of the account.
 */
import 'react-native-worklets'
import BigNumber from 'bignumber.js'
import { autorun } from 'mobx'
import Toast from 'react-native-toast-message'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, soon, stopClock } from '@/testing/soon'
import { expectOrder } from './engine/expectOrder'

const [btc, eth] = ['BTC-USDT', 'ETH-USDT'] as const
const { OPEN } = PERPETURL.EDIT_MODE_TYPES
const { CROSS, ISOLATE } = PERPETURL.MARGIN_TYPES
const [money, settings] = ['account/sumFound', 'leverage/find/all']

let app: OpenApp
const perpetual = () => app.launcher.perpetual
const desk = () => app.exchange.perpetual
const account = () => desk().account(app.user)
const deal = (code: string = btc) => perpetual().deal[code]!
const balance = (code?: string) => Number(deal(code).balance)
const use = (code: string) => perpetual().setConfigData({ code, editMode: OPEN })
/**
 * Counts from the opening of the app, so a test has to compare with an earlier count.
 */
const requests = (path: string) =>
  jest.mocked(app.exchange.faults.delivers).mock.calls.filter(([request]) => request.includes(path)).length

/**
 * Answers are awaited on both sides of the step: first those already under way, then those to
 * requests that the timers sent.
 */
async function wait(seconds: number) {
  await answered()
  await jest.advanceTimersByTimeAsync(seconds * 1000)
  await answered()
}

/** The exchange takes no login to the private channel any more, as after a sign-in on another device. */
async function silenceChannel() {
  // The changed token makes a new login to the channel fail, but an open socket would stay
  // subscribed. Dropping the sockets forces that login.
  app.user.token = 'that of another device'
  app.exchange.messages.dropSockets()
  await soon(() => !app.exchange.messages.subscriptions.length)
  await wait(4)
}

const buy = (code: string, contracts: number, side: 1 | 2 = 1) =>
  desk().open(account(), desk().contract(code), { side, volume: new BigNumber(contracts), attached: [] })

beforeAll(async () => {
  stopClock()
  app = await openApp({ isSignedIn: false, page: 'perpetualPage' })
  jest.spyOn(app.exchange.faults, 'delivers')
  await wait(1)
}, 30_000)
afterAll(() => app.end())

beforeEach(async () => {
  Object.assign(account(), { isAccepted: true, holdings: [], tickets: [] })
  for (const code of [btc, eth]) account().set(desk().contract(code), { leverage: 20, marginType: ISOLATE })
  // Pays only the difference, so the balance is 5000 again whatever a test left: at 4990 it pays
  // 10.
  account().pay(new BigNumber(5000).minus(account().balance))
})
afterEach(async () => {
  app.session.logout()
  await wait(1)
})

async function signIn() {
  await app.signIn()
  await wait(1)
}

describe('the account', () => {
  it('is there for the next contract too, before the next answer', async () => {
    use(btc)
    await signIn()
    const held = app.exchange.faults.hold(money)
    use(eth)
    // Read while the answer is still held, so the 5000 can only be what was known from the first
    // contract.
    const known = balance(eth)
    held.release()
    expect(known).toBe(5000)
  })

  it('is asked for again after a lost answer', async () => {
    use(btc)
    app.exchange.faults.loseAnswer(money)
    await signIn()
    expect([perpetual().hasFunds, deal().hasAssets]).toEqual([false, false])
    deal().updateRealTimeMarketPrice({ marketPrice: 90_000 })
    // An unknown balance must not act like a balance of 0, which would leave no amount to enter.
    expect(deal().rangeAmount.max).toBeGreaterThan(0)
    await wait(3)
    expect([perpetual().hasFunds, balance()]).toEqual([true, 5000])
  })

  it('keeps the figures of a frame when an answer from before comes later', async () => {
    use(btc)
    await signIn()
    const held = app.exchange.faults.hold(money)
    perpetual().updateAssets()
    await held.arrived
    buy(btc, 500)
    // The new balance has come by a frame, as the only answer asked for is still held. That older
    // answer says 5000 and must not show even for a moment, which is why each value is recorded.
    await soon(() => balance() < 5000)
    const seen: number[] = []
    const end = autorun(() => seen.push(balance()))
    held.release()
    await wait(1)
    end()
    expect(seen).not.toContain(5000)
  })
})

describe('leverage and margin type', () => {
  const shown = (code?: string) => [deal(code).risk.leverage, deal(code).marginType]

  it("keep the user's change when an answer from before comes later", async () => {
    use(btc)
    await signIn()
    const held = app.exchange.faults.hold(settings)
    perpetual().updateMarginLeverage()
    // The clock stands still, so it has to move before the request can go out and arrive.
    await jest.advanceTimersByTimeAsync(200)
    await held.arrived
    await perpetual().setMarginType(CROSS)
    await perpetual().setLeverage(50)
    const seen: unknown[] = []
    const end = autorun(() => seen.push(shown().join(' ')))
    held.release()
    await wait(1)
    end()
    // One single value means that the held answer, with leverage 20 and isolated margin, never
    // came through, not even briefly.
    expect(new Set(seen)).toEqual(new Set([`50 ${CROSS}`]))
  })

  it('are within a minute what another device has made of them, and at once for who comes back', async () => {
    use(btc)
    await signIn()
    // Holding the timer keeps the settings polled, so 61 seconds cover one round of a minute.
    const release = perpetual().holdTimer()
    account().set(desk().contract(btc), { leverage: 50, marginType: CROSS })
    await wait(61)
    release()
    expect(shown()).toEqual([50, CROSS])

    account().set(desk().contract(btc), { leverage: 20, marginType: ISOLATE })
    await wait(61)
    // Takes the timer and lets it go at once. That alone has to fetch the settings, without
    // waiting for the next minute.
    perpetual().holdTimer()()
    await wait(1)
    expect(shown()).toEqual([20, ISOLATE])
  })

  it('are unknown after a change without an answer, until they are told', async () => {
    use(btc)
    await signIn()
    app.exchange.faults.loseAnswer('leverage/update')
    // Holding the settings keeps the app in doubt long enough to see hasSettings false. The
    // exchange did make the change, so the answer then brings 50.
    const held = app.exchange.faults.hold(settings)
    await expect(perpetual().setLeverage(50)).rejects.toBeDefined()
    expect(perpetual().hasSettings).toBe(false)
    held.release()
    await wait(1)
    expect([perpetual().hasSettings, ...shown()]).toEqual([true, 50, ISOLATE])
  })

  it('are asked for again after a change without an answer: the exchange may still make it later', async () => {
    use(btc)
    await signIn()
    app.exchange.faults.loseAnswer('updateMarginType')
    await expect(perpetual().setMarginType(CROSS)).rejects.toBeDefined()
    // Puts the old setting back, as if the exchange had not made the change yet. The first look
    // finds isolated margin; the switch to cross below stands for the late change, which only a
    // further look can find.
    account().set(desk().contract(btc), { leverage: 20, marginType: ISOLATE })
    await wait(1)
    expect(shown()).toEqual([20, ISOLATE])
    account().set(desk().contract(btc), { leverage: 20, marginType: CROSS })
    await wait(15)
    expect(shown()).toEqual([20, CROSS])
  })

  it('of contracts that a good answer leaves out stay as they are, without a further request', async () => {
    account().set(desk().contract(btc), { leverage: 50, marginType: CROSS })
    await signIn()
    // A good answer that says nothing usable: one contract has null for both values and the other
    // is left out. Neither may be reset, and neither counts as a failure that calls for a retry.
    const answer = [{ symbol: 'btc-usdt', leverageLevel: null, marginType: null }]
    app.exchange.faults.refuse(settings, { text: JSON.stringify({ code: 200, data: answer }) }, 1)
    perpetual().updateMarginLeverage()
    await wait(1)
    const before = requests(settings)
    await wait(30)
    expect([requests(settings) - before, shown(), shown(eth)]).toEqual([0, [50, CROSS], [20, ISOLATE]])
  })

  // An empty list is knowledge, not a failure. The contract gets leverage 1 and isolated margin as
  // real settings, though the exchange's account has 20, where a failed request would leave them
  // unknown.
  it('are those of a new account when the first good answer has none', async () => {
    app.exchange.faults.refuse(settings, { text: '{"code":200,"data":[]}' })
    await signIn()
    await wait(30)
    app.exchange.faults.allow(settings)
    expect([perpetual().hasSettings, shown(), perpetual().total[btc]?.marginType]).toEqual([
      true,
      [1, ISOLATE],
      ISOLATE,
    ])
  })
})

describe('the figures of a position', () => {
  const figures = () => {
    const { profitLoss, cost, retrunOnEquity, marginRatio } = perpetual().position.data[0]!
    // A figure that can't be worked out is not finite, so each one becomes true when known and
    // false when not.
    return [profitLoss, cost, retrunOnEquity, marginRatio].map(Number.isFinite)
  }
  const forgetPrices = () => perpetual().total[btc]!.setConfig({ flagPrice: undefined })

  // With cross margin the ratio depends on the money of the whole account, which the first test
  // withholds.
  beforeEach(() => account().set(desk().contract(btc), { leverage: 20, marginType: CROSS }))

  it('need the money of the account for the margin ratio', async () => {
    buy(btc, 100)
    app.exchange.faults.refuse(money)
    await signIn()
    app.exchange.faults.allow(money)
    expect(figures()).toEqual([true, true, true, false])
    await wait(3)
    expect(figures()).toEqual([true, true, true, true])
  })

  it('need the mark price', async () => {
    buy(btc, 100)
    await signIn()
    forgetPrices()
    expect(figures()).toEqual([false, false, false, false])
    use(btc)
    await answered()
    expect(figures()).toEqual([true, true, true, true])
  })

  it('count 0 for a contract that is no longer listed, and hold up no other', async () => {
    buy(btc, 100)
    buy(eth, 100)
    await signIn()
    const { total } = perpetual()
    const item = total[eth]!
    delete total[eth]
    // A new array with the same records, so that the rows are made again now that the contract is
    // gone.
    perpetual().position.setRawData('changed', [...perpetual().position.rawData])
    const { amount, profitLoss } = perpetual().position.data[1]!
    // The absolute value turns -0 into 0, which toEqual tells apart.
    expect([amount, profitLoss].map(Math.abs)).toEqual([0, 0])
    expect(figures()).toEqual([true, true, true, true])
    // The app is shared, so later tests need the contract back.
    total[eth] = item
  })
})

describe('while the private channel is refused', () => {
  const told = () => jest.mocked(Toast.show).mock.calls.map(([{ text1 }]) => text1)
  async function order() {
    use(btc)
    await wait(2)
    deal().setAmount(0.1)
    // Set up before the order goes out, and called after it to check what was accepted.
    const handleAccepted = expectOrder(perpetual(), btc)
    await deal().setOrder([])
    handleAccepted()
  }

  beforeEach(async () => {
    jest.spyOn(Toast, 'show').mockClear()
    // The sign-in needs the channel, so it is silenced only afterwards. From then on, changes can
    // be found by requests alone.
    await signIn()
    await silenceChannel()
  })

  it('finds within a minute what was done elsewhere', async () => {
    buy(btc, 100)
    app.exchange.market.setPrice('BTC', 91_000)
    await wait(61)
    expect(perpetual().position.data).toHaveLength(1)
    // Rounding mode 1 cuts towards zero: the balance shows four decimals and is not rounded up.
    expect([balance(), deal().flagPriceNum]).toEqual([
      account().free.dp(4, 1).toNumber(),
      Number(desk().contract(btc).mark),
    ])
  })

  it('tells of an accepted order once the lists show it', async () => {
    await order()
    await wait(1)
    // The lists already show the position, but the message still waits: an event could have told
    // it first.
    expect([perpetual().position.data.length, balance() < 5000, told()]).toEqual([1, true, []])
    await wait(3)
    expect(told()).toEqual(['Order submitted successfully'])
  })

  it('tells nothing of an accepted order that is not there', async () => {
    // The exchange says yes but places nothing. An accepted request is thus no proof, and without
    // the order in the lists no success may be claimed.
    app.exchange.faults.refuse('POST /swap/future/order', { text: '{"code":200}' }, 1)
    await order()
    await wait(5)
    expect(told()).toEqual([])
  })
})

it('says once that an order is placed when an event has told it', async () => {
  jest.spyOn(Toast, 'show').mockClear()
  use(btc)
  await signIn()
  deal().setAmount(0.1)
  const handleAccepted = expectOrder(perpetual(), btc)
  await deal().setOrder([])
  handleAccepted()
  // Longer than the 4 seconds after which the message comes without the channel, so a second
  // message from that path would be counted.
  await wait(6)
  expect(jest.mocked(Toast.show)).toHaveBeenCalledTimes(1)
})
