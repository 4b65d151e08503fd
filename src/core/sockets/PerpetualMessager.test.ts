/*
 * Runs PerpetualMessager against a local exchange and checks what reaches the app: balances,
 * account events, mark prices and gap counts. signIn fills the Store, to which the messager
 * reacts; `held` shows what the server has subscribed, `sent` what it sends and `came` what has
 * arrived. Timers wait until a test advances them, so `soon` waits for the network and
 * advanceTimersByTime for the clock. Each test calls open(), since the teardown ends `messager`.
 */
import { Exchange } from '@exchange/Exchange'
import { reaction } from 'mobx'
import { soon, stopClock } from '@/testing/soon'
import { watchSockets } from '@/testing/watchSockets'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { PerpetualMessager } from './PerpetualMessager'
import { PrivateFilter } from './PrivateFilter'

const [btc, eth] = ['BTC-USDT', 'ETH-USDT'] as const
let exchange: Exchange
let messager: PerpetualMessager
/** The events and channels of the frames that the exchange has sent. */
let sent: string[]
let came: ReturnType<typeof watchSockets>

const held = () => exchange.messages.subscriptions[0]
/**
 * The new token makes the messager open the account, and Store.login is already true by then. A
 * second call while signed in changes the token only.
 */
const signIn = () => {
  const [user] = exchange.users.all
  exchange.users.signIn(exchange.users.session(undefined), user!)
  Store.setLogin(true)
  Store.setToken(user!.token)
  return user!
}
const open = () => {
  messager = new PerpetualMessager({ key: 'messager', url: [`ws://127.0.0.1:${exchange.port}/`] })
}

beforeEach(async () => {
  stopClock()
  exchange = await Exchange.start()
  sent = []
  came = watchSockets()
  // The exchange sends what this hook returns, here the text unchanged. Answers carry an event;
  // pushed records are known by their channel.
  exchange.faults.frames = (text) => {
    const { event, params } = JSON.parse(text)
    sent.push(event ?? params.channel)
    return [text]
  }
})
afterEach(async () => {
  // Comes first, so that the messager's reactions are gone before login and token are cleared.
  messager.end()
  Store.setLogin(false)
  Store.setToken(null)
  await exchange.stop()
  jest.useRealTimers()
})

it('opens the account when somebody signs in, again with the next token, and closes it', async () => {
  open()
  const user = signIn()
  await soon(() => held()?.channels.length === 2)
  expect(held()).toMatchObject({ user: user.id, channels: ['userAsset', 'position'] })
  expect(sent.filter((event) => event !== 'heart')).toEqual(['login', 'subscribe', 'subscribe'])

  signIn()
  await soon(() => sent.filter((event) => event === 'login').length === 2)
  Store.setLogin(false)
  await soon(() => held()?.channels.length === 0)
})

it('shows every account event, however much the figures are held back', async () => {
  Storage.setCurrentPage('perpetualPage')
  Storage.setSocketMessageSkipCountNumber(1)
  open()
  const user = signIn()
  await soon(() => held()?.channels.length === 2)
  const events: unknown[] = []
  const end = reaction(
    () => messager.position,
    (position) => events.push(...position!.data),
  )
  const fills = Array.from({ length: 8 }, (_, code) => ({ type: 'MATCHED', code }))
  for (const fill of fills) exchange.messages.tell(user, 'position', { types: [fill] })
  await soon(() => events.length === fills.length)
  expect(events).toEqual(fills)
  end()
})

it('holds back mark prices of each contract in turn, also when two alternate', () => {
  Storage.setCurrentPage('perpetualPage')
  Storage.setSocketMessageSkipCountNumber(1)
  open()
  const filter = new PrivateFilter(() => true)
  const frame = (symbol: string) => JSON.stringify({ params: { channel: 'flagprice' }, data: { symbol } })
  // Each contract is counted by itself: its first and third frames pass, its second is held. One
  // count for both would let frames 1, 3 and 5 through, which are all BTC, and ETH would never
  // show.
  expect([btc, eth, btc, eth, btc, eth].filter((code) => filter.passes(frame(code)))).toEqual([
    btc,
    eth,
    btc,
    eth,
  ])
})

it('shows the last balance late rather than never, but not to the next user, nor after the connection', async () => {
  Storage.setCurrentPage('perpetualPage')
  Storage.setSocketMessageSkipCountNumber(1)
  open()
  const user = signIn()
  await soon(() => held()?.channels.length === 2)
  const tell = async (...balances: number[]) => {
    const before = came.frames.length
    for (const balance of balances) exchange.messages.tell(user, 'userAsset', { balance })
    await soon(() => came.frames.length >= before + balances.length)
  }
  const seen = () => {
    const { balance } = messager.userAsset
    jest.advanceTimersByTime(2000)
    return [balance, messager.userAsset.balance]
  }
  await tell(1, 2)
  expect(seen()).toEqual([1, 2])

  // Balance 3 passes and 4 is held. The five frames awaited answer two unsubscribes, one login and
  // two subscribes; the accepted login replaces isLoginCurrent, so the held 4 no longer matches
  // and is not taken.
  await tell(3, 4)
  const before = came.frames.length
  Store.setLogin(false)
  signIn()
  await soon(() => came.frames.length >= before + 5)
  expect(seen()).toEqual([3, 3])

  // Here 6 is the held one, and onclose makes the filter forget it.
  await tell(5, 6)
  messager.close()
  expect(seen()).toEqual([5, 5])
})

it('counts a balance that it dropped in the background as a gap, so that it is loaded again', async () => {
  Store.setAppState('active')
  open()
  const user = signIn()
  await soon(() => held()?.channels.length === 2)
  const leave = () => {
    Storage.setIsInBackground(true)
    Store.setAppState('background')
  }
  const gapsOnReturn = () => {
    Storage.setIsInBackground(false)
    Store.setAppState('active')
    return messager.gaps
  }
  leave()
  expect(gapsOnReturn()).toBe(0)
  leave()
  // In the background not even the warm-up frames pass, so this first balance is dropped and noted
  // as missed. The first round trip dropped nothing and therefore counted no gap.
  exchange.messages.tell(user, 'userAsset', { balance: 1 })
  await soon(() => came.frames.some((text) => text.includes('balance')))
  expect(gapsOnReturn()).toBe(1)
})

it('opens the account again after a refused login', async () => {
  const user = signIn()
  const { token } = user
  // Changes the token on the exchange only, so the one in the Store is refused until it is put
  // back below.
  user.token = 'not yet known'
  open()
  await soon(() => sent.filter((event) => event === 'subscribe').length === 2)
  user.token = token
  // The retry is scheduled only when the refusal has been read. Advancing the clock before that
  // would leave it waiting.
  await soon(() => jest.getTimerCount() > 1)
  sent = []
  jest.advanceTimersByTime(1000)
  await soon(() => sent.filter((event) => event === 'subscribe').length === 2)
  expect(held()?.user).toBe(user.id)

  // A reconnect subscribes just what accountChannels holds. The refusal emptied that set, so this
  // also proves that the retry filled it again.
  exchange.messages.dropSockets()
  await soon(() => !held())
  jest.advanceTimersByTime(3000)
  await soon(() => held()?.channels.length === 2)
})

it('keeps mark prices for whoever still needs them, also on a new connection', async () => {
  open()
  messager.subscribe(btc, 'page')
  messager.subscribe(`${btc},${eth}`, 'list')
  // BTC still has "list" as a holder, so nothing is unsubscribed, and the new connection asks for
  // both codes.
  messager.unsubscribe(btc, 'page')
  await soon(() => held()?.symbols.length === 2)
  exchange.messages.dropSockets()
  await soon(() => !held())
  jest.advanceTimersByTime(3000)
  await soon(() => held()?.symbols.length === 2)
  signIn()
  await soon(() => held()?.channels.length === 2)
  Store.setLogin(false)
  await soon(() => held()?.channels.length === 0)
  expect(held()?.symbols).toHaveLength(2)
  messager.unsubscribe(`${btc},${eth}`, 'list')
  await soon(() => held()?.symbols.length === 0)
})
