import { isObservableMap } from 'mobx'

declare const restoreNetwork: () => void
type Modules = typeof import('@/testing/openApp') & typeof import('@/testing/soon')

/** What a press of the user sends, which nobody may repeat, and the coins' logos. */
const spared = /^(POST|DELETE) (?!.*(isLogin|harge|tradeList|index\.htm))|vmicon/
/** Names of what counts or times requests: it differs from run to run. */
const bookkeeping =
  /domain|^pool$|^now$|countdown|applied|turn|time|stamp|raw$|^req$|client|socket|life|options|failure|pause|loads|merged|asked|shown|cancel|uuid|token|^key$|hash|isCurrent|isOvertaken|isWantedAgain|running|wait|update|load|sync|retry/i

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
    if (seen.has(value)) return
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

/** Starts the app, signs the trader in, lets a minute pass, and says what the stores hold. */
async function openFor(losesFirst: boolean) {
  // The global store keeps the products, so each start needs modules of its own, and these the real clock.
  jest.useRealTimers()
  jest.resetModules()
  const { openApp, answered, stopClock }: Modules = {
    ...require('@/testing/soon'),
    ...require('@/testing/openApp'),
  }
  restoreNetwork()
  stopClock()
  let isOver = false
  const clock = (async () => {
    while (!isOver) {
      await answered()
      await jest.advanceTimersByTimeAsync(500)
    }
  })()
  const app = await openApp({
    prepare: ({ faults }) => {
      if (losesFirst) faults.losesFirst = (path) => !spared.test(path)
    },
  })
  isOver = true
  await clock
  for (let second = 0; second < 60; second += 1) {
    await answered()
    await jest.advanceTimersByTimeAsync(1000)
  }
  await answered()
  const { launcher } = app
  const { RemoteConfig } = require('../config/RemoteConfig')
  const held = holdings({ launcher, RemoteConfig })
  await app.end()
  return held
}

it('holds a minute later what it holds when no first answer is lost', async () => {
  const sound = await openFor(false)
  const faulty = await openFor(true)
  expect(Object.keys(sound).length).toBeGreaterThan(1000)
  const differing = Object.keys({ ...sound, ...faulty }).filter(
    (path) => !Object.is(sound[path], faulty[path]),
  )
  // Of a list, the first row that differs is enough.
  const listed = new Map(differing.reverse().map((path) => [path.replace(/\.\d+\b/g, '.#'), path]))
  expect([...listed.values()].map((path) => `${path}: ${faulty[path]}, not ${sound[path]}`)).toEqual([])
}, 180_000)
