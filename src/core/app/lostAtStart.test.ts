import { giveTrades } from '@exchange/desks/giveTrades'
import { isObservableMap } from 'mobx'
import { isAct } from '@/testing/isAct'

declare const restoreNetwork: () => void
type Modules = typeof import('@/testing/openApp') & typeof import('@/testing/soon')

// Captured before the clock is a fake one: the network runs in real time.
const { setTimeout: wait } = globalThis

/** Names of what counts or times requests: it differs from run to run. */
const bookkeeping =
  /domain|^pool$|^now$|countdown|applied|turn$|time|stamp|^raw$|^req$|client|socket|life|options|failure|pause|loads|merged|asked|shown|cancel|uuid|token|^key$|hash|isCurrent|isOvertaken|isWantedAgain|throttle|warmUp|running|wait|update|load|sync|retry/i

/** Every figure, text and switch that the stores hold, by its path. */
function holdings(root: object) {
  const found: Record<string, unknown> = {}
  const seen = new Set<unknown>()
  const visit = (value: unknown, path: string) => {
    if (typeof value === 'function' || typeof value === 'symbol') return
    if (typeof value !== 'object' || value === null) {
      found[path] = value
      return
    }
    // Plain records may be shared by two stores in one run, and copied in the next.
    const isStore = ![Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value))
    if (isStore && seen.has(value)) return
    seen.add(value)
    const entries =
      value instanceof Map || isObservableMap(value)
        ? [...(value as Map<string, unknown>)]
        : value instanceof Set
          ? [['size', value.size]]
          : Object.entries(value)
    for (const [name, inner] of entries as [string, unknown][])
      if (!bookkeeping.test(String(name))) visit(inner, `${path}.${name}`)
  }
  visit(root, '')
  return found
}

type Exchange = import('@exchange/Exchange').Exchange
/** Changes the exchange before it is asked. The returned function is called every half second of the app's time. */
type Setting = (exchange: Exchange) => () => void

const none: Setting = () => () => {}
const lost: Setting = ({ faults }) => {
  faults.losesFirst = (path) => !isAct(path)
  return () => {}
}
/** Each first answer is up to three seconds late, and the last of them comes first. */
const late: Setting = ({ faults }) => {
  const asked = new Set<string>()
  const held: (() => void)[] = []
  const deliver = faults.delivers.bind(faults)
  faults.delivers = async (path) => {
    if (!isAct(path) && !asked.has(path)) {
      asked.add(path)
      await new Promise<void>((resolve) => held.unshift(resolve))
    }
    return deliver(path)
  }
  let step = 0
  return () => {
    step += 1
    if (step % 6 === 0) for (const release of held.splice(0)) release()
  }
}

/** After the sign-in no answer comes for twelve seconds. */
const outage: Setting = ({ faults }) => {
  const deliver = faults.delivers.bind(faults)
  let stepsLeft = 0
  faults.delivers = async (path) => {
    if (!path.includes('login_check')) return stepsLeft <= 0 && deliver(path)
    stepsLeft = 24
    return deliver(path)
  }
  return () => {
    stepsLeft -= 1
  }
}

/** Who signs in has neither money nor an identity check, and has never saved a setting. */
const newcomer: Setting = ({ faults, users }) => {
  const [trader] = users.all
  const user = users.create('Trade-2026')
  ;[user.email, trader!.email] = [trader!.email, 'other@yavro.test']
  faults.refuse('setting/detail', { text: '{"code":200,"message":"success"}' })
  faults.refuse('v1/asset/wallets', { text: '{"code":200,"data":[]}' })
  return () => {}
}

/** The last run has left the trader's session. */
function leaveSession({ users }: Exchange) {
  const session = users.session(undefined)
  users.signIn(session, users.all[0]!)
  users.session = () => session
  require('../Storage').Storage.setItem('_user_status', 'true')
}

type Who = 'the trader' | 'a guest' | 'the returning trader'

/** Starts the app, signs the trader in, lets a minute pass, and says what the stores hold. */
async function openFor(setting: Setting, who: Who = 'the trader') {
  // The global store keeps the products, so each start needs modules of its own, and these the real clock.
  jest.useRealTimers()
  jest.resetModules()
  const { openApp, answered, stopClock }: Modules = {
    ...require('@/testing/soon'),
    ...require('@/testing/openApp'),
  }
  restoreNetwork()
  stopClock()
  await require('@/platform/keyValueStore').keyValueStore.removeItem('_currency_')
  let isOver = false
  let goOn = () => {}
  const clock = (async () => {
    while (!isOver) {
      if (setting === late) await new Promise((resolve) => wait(resolve, 30))
      else await answered()
      await jest.advanceTimersByTimeAsync(500)
      goOn()
    }
  })()
  const app = await openApp({
    isSignedIn: who === 'the trader',
    prepare: (exchange) => {
      giveTrades(exchange, exchange.users.all[0]!)
      if (who === 'the returning trader') leaveSession(exchange)
      goOn = setting(exchange)
    },
  })
  isOver = true
  await clock
  for (let second = 0; second < 60; second += 1) {
    if (setting === late && second < 30) await new Promise((resolve) => wait(resolve, 30))
    else await answered()
    goOn()
    goOn()
    await jest.advanceTimersByTimeAsync(1000)
  }
  await answered()
  const { launcher } = app
  const { RemoteConfig } = require('../config/RemoteConfig')
  const held = holdings({ launcher, RemoteConfig })
  await app.end()
  return held
}

it.each([
  ['the trader', 'every first answer is lost', lost],
  ['the trader', 'every first answer is late', late],
  ['the trader', 'the network fails after the sign-in', outage],
  ['the returning trader', 'every first answer is lost', lost],
  ['the returning trader', 'every first answer is late', late],
  ['a guest', 'every first answer is lost', lost],
  ['a guest', 'every first answer is late', late],
] as const)(
  'holds the same for %s a minute later when %s',
  async (who, _harm, setting) => {
    const sound = await openFor(none, who)
    const faulty = await openFor(setting, who)
    expect(Object.keys(sound).length).toBeGreaterThan(1000)
    const differing = Object.keys({ ...sound, ...faulty }).filter(
      (path) => !Object.is(sound[path], faulty[path]),
    )
    // Of a list, the first row that differs is enough.
    const listed = new Map(differing.reverse().map((path) => [path.replace(/\.\d+\b/g, '.#'), path]))
    expect([...listed.values()].map((path) => `${path}: ${faulty[path]}, not ${sound[path]}`)).toEqual([])
  },
  180_000,
)

it('knows as much about a user without any records', async () => {
  const [usual, bare] = [await openFor(none), await openFor(newcomer)]
  const known = (held: typeof usual) =>
    Object.keys(held).filter((path) => /\.isKnown$/.test(path) && held[path])
  expect(known(usual).length).toBeGreaterThan(20)
  expect(known(usual).filter((path) => !bare[path])).toEqual([])
}, 180_000)
